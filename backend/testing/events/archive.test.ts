/*
 * Lets a test shop run for days or weeks and checks who ends up archived, what ends with that and
 * what comes back. Helpers prepare programs, products and last days, either inside `service.run`,
 * which works on the store directly, or through a page's `call`, where the rights of its account
 * count. A test then moves the clock with `days`, so that the backend does what has fallen due,
 * and compares `archived()` with the names it expects. The order of purchases, last days and
 * passing time decides the outcome, so the steps of a test can't be swapped freely.
 */
import { expect, test } from 'vitest'
import { kindWord } from '@/records/assigning'
import { dayAfter, dayIn, taskDate } from '@/records/planning'
import { withEndTask } from '@/records/programs'
import { book } from '@backend/areas/agenda/bookings/booking'
import { accountFor } from '@backend/areas/billing/subscriptions/customers'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { sellProduct } from '@backend/areas/checkout/products'
import { placeProgram } from '@backend/areas/assigning/programs'
import { dayMs } from '@backend/engine'
import { addAccount, type TestPage } from '..'
import { itemOfCoach, programOf } from '../programs'
import { refused } from '../refused'
import { addClass, addGroup, days, eva, give, moveTo, shop } from './world'

const zone = 'America/Mexico_City'
const now = () => shop.backend.service.clock.now()
const today = () => dayIn(zone, now())
const records = () => shop.backend.service.records
const idOf = (name: string) => shop.clientOf(name)._id
const inDays = (count: number) => new Date(now().getTime() + count * dayMs)

/**
 * Names come in the order in which the store lists its clients, and the expected lists must follow
 * it. The client addressed as max is stored as “=max”.
 */
const archived = () =>
  records()
    .Clients.find({ 'subscriptionData.archived': true })
    .map(({ personalData }) => personalData.name)

const addClients = (...names: string[]) =>
  shop.backend.service.run((context) => {
    for (const name of names) {
      addAccount(context, name, 'client')
      addClient(context, context.store.Professionals.get('ann')!, {
        personalData: { name, surname: 'Ro', email: `${name}@x.test` },
        subscriptionData: { collaboratorId: [] },
        tags: [],
      })
    }
  })

/** A program of three weeks, which archives its client a week later. */
const addChallenge = () =>
  shop.backend.service.run((context) => {
    // Given today, the program covers 21 days and archives about day 28. Something done on day 23
    // falls between its end and the archiving.
    const end = { type: 'archiveClient', title: 'Archive', days: '7' } as const
    const item = { ...itemOfCoach(context.now), team: 'ann', owner: 'ann' }
    context.store.Programs.insert({ _id: 'challenge', ...item, ...programOf(3, [], end) })
  })

const addProgram = (_id: string, weeks: number) =>
  shop.backend.service.run(({ store, now }) =>
    store.Programs.insert({ _id, ...itemOfCoach(now), team: 'ann', ...programOf(weeks, []) }),
  )

/**
 * The default day is worked out at each call, so a program placed after `days(5)` starts on that
 * later day. No purchase is involved, which matters where bought programs are treated differently.
 */
const follows = (name: string, programId: string, day = today()) =>
  shop.backend.service.run((context) => placeProgram(context, programId, [idOf(name)], day))

/** The client buys a product that comes with this. */
const buysProduct = (name: string, product: string, ...automations: object[]) =>
  shop.backend.service.run((context) => {
    const { Addons } = context.store
    const about = { _id: product, name: product, automations: automations as never }
    // The first buyer creates the product. Later calls with the same name reuse it and ignore the
    // automations they pass.
    if (!Addons.get(product)) Addons.insert({ ...Addons.findOne({ name: 'Check' })!, ...about })
    sellProduct(context, shop.clientOf(name), Addons.get(product)!, { payment_method: 'pm_test_pays' })
  })

const archivesAfter = (days: string) => ({ type: 'archiveClient', days })
const brings = (programId: string) => ({ type: 'workoutProgram', programId, startDate: 'buyDayP' })

/** Takes these rights from Ann's collaborator, who still looks after all her clients. */
const takeRights = () =>
  shop.backend.service.run(({ store }) => {
    const colab = { editUserInfo: false, accessPlanAndProducts: false }
    store.Professionals.update('ann', { 'preferences.colab': colab })
    // Reaches the clients that exist at this moment, so a test must add its own clients first.
    for (const { _id } of store.Clients.find({}))
      store.Clients.update(_id, { 'subscriptionData.collaboratorId': ['col'] })
  })

const everybody = () => records().Clients.find({ 'subscriptionData.professionalId': 'ann' })
const challenge = { _id: 'challenge' } as never

/**
 * Each way gives the challenge to Ann's clients through the page it receives, so that the rights
 * of that page's account apply.
 */
const ways: Record<string, (page: TestPage) => Promise<unknown>> = {
  async 'to one client after the other'(page) {
    for (const { _id } of everybody())
      await page.call('addProgramToClient', challenge, _id, undefined, taskDate(zone, 'workout', today()), 0)
  },
  'to many at once': (page) =>
    page.call('assignMassiveEvents', {
      typeEvent: kindWord('program', 'en'),
      event: challenge,
      selectedClients: everybody(),
      filterTags: { tags: [], andOr: 'or' },
      dateObject: taskDate(zone, 'workout', today()),
    } as never),
  async 'in a group'(page) {
    // The collaborator is named in the group because one test lets that account give the program
    // here.
    await addGroup({ collaboratorId: ['col'] })
    const { _id: groupId } = records().CommunityGroups.findOne({})!
    const link = { programId: 'challenge', startDate: today(), addToCalendar: true }
    await page.call('addProgramToGroup', { groupId, ...link })
  },
}

// Three ways and two givers make six cases.
test.each(Object.keys(ways).flatMap((way) => ['ann', 'col'].map((giver) => [way, giver] as const)))(
  'a program that archives, given %s by %s, archives only those who have nothing to lose',
  async (way, giver) => {
    const { backend, buy } = shop
    await addClients('voucher', 'booking', 'nothing')
    // This card pays once, so the renewal within the next 32 days fails and leaves ida with an
    // open payment.
    await buy('ida', 'Silver', 'pm_test_pays_once')
    await days(32)
    await buy('eva', 'Silver')
    await backend.service.run(({ store }) =>
      store.SubscriptionPlans.update(shop.planId('Silver'), { trialPeriod: 30 }),
    )
    // The trial was added after eva's purchase, so she has a plan without one, while tom's starts
    // with 30 days of trial.
    await buy('tom', 'Silver')
    await give('voucher', { name: 'Ten', sessions: 10 })
    await addClass('yoga', 35)
    await backend.service.run((context) => book(context, [{ _id: 'yoga' }], [idOf('booking')]))
    await addChallenge()
    if (giver === 'col') await takeRights()
    await ways[way]!(await backend.open(giver))

    await days(20)
    const later = [{ type: 'initiatePlan', startDate: 'dayMonth', dayStart: '15' }] as never
    await backend.service.run(({ store }) =>
      store.SubscriptionPlans.update(shop.planId('Gold'), { automations: later }),
    )
    // Max has no plan when the program is given and buys on day 20, before the archiving about day
    // 28. What counts is what he has by then, not what he had at the start.
    await buy('max', 'Gold')
    await days(20)
    expect(archived()).toEqual(['nothing'])
    // Not being archived isn't enough: eva's plan must also go on renewing, and the booked place
    // must still be held.
    expect(eva().subscriptionData).toMatchObject({ status: 'active', cancel_at_period_end: false })
    expect(records().LiveSessions.get('yoga')!.participants).toEqual([idOf('booking')])
  },
)

// Each row holds the change for the title, the way in which the program is given and the call that
// makes the change.
test.each<[string, string, () => Promise<unknown>]>([
  [
    'taken back',
    'to many at once',
    () =>
      shop.ann.call('removeClientCalEvents', {
        ...{ type: 'program', libraryEventId: 'challenge', date: today() },
        ...{ clientsId: everybody().map(({ _id }) => _id), inverseSearch: false, selectedTags: [] },
      } as never),
  ],
  [
    'changed for all not to archive any more',
    'to many at once',
    () => {
      const { name, description, program, weeksCounter } = records().Programs.get('challenge')!
      // The program is sent back as it was read, without its end task, so nothing else about it
      // changes.
      const changed = { name, description, weeksCounter, program: withEndTask(program, undefined) }
      return shop.ann.call('updateProgram', changed, 'challenge', true)
    },
  ],
  [
    'cancelled in its group',
    'in a group',
    () => {
      const { _id: groupId } = records().CommunityGroups.findOne({})!
      return shop.ann.call('removeProgramFromGroup', { groupId, programId: 'challenge' })
    },
  ],
])('a program that is over and then %s archives nobody', async (_, way, change) => {
  await addChallenge()
  await ways[way]!(shop.ann)
  // Day 23 lies after the 21 days of the program and before its archiving about day 28. The twenty
  // days that follow go well past that.
  await days(23)
  // Shows that the program has reached all four clients. Otherwise the empty list at the end could
  // also mean that nobody was given it.
  expect(await shop.ann.call('countClientsAssignedByProgram', 'challenge')).toBe(4)
  await change()
  await days(20)
  expect(archived()).toEqual([])
})

test('whoever may not end a plan or a debt can’t archive its client, and reads which right is missing', async () => {
  const { backend, buy } = shop
  await buy('eva', 'Silver')
  await buy('ida', 'Silver', 'pm_test_pays_once')
  await days(32)
  await takeRights()
  // Gives back one of the two rights, so that `accessPlanAndProducts` is the one reported as
  // missing.
  await backend.service.run(({ store }) =>
    store.Professionals.update('ann', { 'preferences.colab.editUserInfo': true }),
  )
  const col = await backend.open('col')
  for (const name of ['eva', 'ida']) {
    const clientId = idOf(name)
    expect(await col.call('askBeforeArchiving', { clientId })).toEqual({ missing: ['accessPlanAndProducts'] })
    await refused(col.call('archiveClient', { clientId }), 'not-allowed')
    // A last day leads to archiving as well, so setting one is refused for the same clients.
    await refused(col.call('updateClientAccount', { _id: clientId, archivedAt: inDays(9) }), 'not-allowed')
  }
  // Tom has neither a plan nor a debt, which shows that the refusals come from those and not from
  // the account as such.
  await col.call('archiveClient', { clientId: idOf('tom') })
  expect(archived()).toEqual(['tom'])
})

test('a client who is brought back has his places again, and his professional reads which are taken', async () => {
  const { backend, ann, buy } = shop
  await buy('eva', 'Silver')
  // Yoga has room for her and one more, the single place in spin goes to tom, and boxing is
  // deleted. One booking of three can therefore be given back.
  for (const [id, limit] of [
    ['yoga', '2'],
    ['spin', '1'],
    ['boxing', '1'],
  ] as const)
    await addClass(id, 9, { title: id, limit })
  const clientId = idOf('eva')
  await backend.service.run((context) => {
    for (const _id of ['yoga', 'spin', 'boxing']) book(context, [{ _id }], [clientId])
  })
  const { ends } = await ann.call('askBeforeArchiving', { clientId })
  expect(ends).toMatchObject({ plan: { name: 'Silver' }, bookings: [{}, {}, {}] })
  await ann.call('archiveClient', { clientId })
  await backend.service.run((context) => book(context, [{ _id: 'spin' }], [idOf('tom')]))
  await ann.call('deleteMeeting', 'boxing', undefined)

  // The answer tells which bookings couldn't be restored, sorted here because their order doesn't
  // matter. Silver comes back as a plan that is active until its period ends but isn't renewed.
  const lost = await ann.call('removeArchiveClient', { clientId })
  expect(lost).toMatchObject({ paid: { name: 'Silver' } })
  expect(lost.bookings.map(({ title }) => title).sort()).toEqual(['boxing', 'spin'])
  await days(1)
  const booked = records().LiveSessions.find({ participants: clientId, removed: false })
  expect(booked.map(({ _id }) => _id)).toEqual(['yoga'])
  expect(eva().subscriptionData).toMatchObject({ status: 'active', cancel_at_period_end: true })
})

test('a trainer hears that the appointment of a client who is back takes place after all', async () => {
  await addClass('talk', 9, { owner: 'col', title: 'Talk', fromAppointment: 'talks', useVoucher: false })
  const clientId = idOf('eva')
  await shop.backend.service.run((context) => void book(context, [{ _id: 'talk' }], [clientId]))
  // A day passes after each change, which gives its mail time to go out before the next one.
  await days(1)
  await shop.ann.call('archiveClient', { clientId })
  await days(1)
  await shop.ann.call('removeArchiveClient', { clientId })
  await days(1)
  const told = shop.backend.service.hidden.Mails.find({ to: 'col@x.test' })
  // The whole list is compared, so a mail about the booking itself or a repeated one would fail
  // the test.
  expect(told.map(({ subject }) => subject)).toEqual(['Cancelled: Talk', 'You are in charge of “Talk”'])
})

test('in an older folder, only a last day that a person has chosen takes away what a client has', async () => {
  const noon = new Date('2042-03-20T18:00Z')
  const evasId = idOf('eva')
  await give('eva', { name: 'Ten', sessions: 10 })
  await give('tom', { name: 'Ten', sessions: 10 })
  await shop.ann.call('updateClientAccount', { _id: idOf('tom'), archivedAt: noon })
  // Tom's last day is exactly noon, eva's is 18:00:01.234Z. After the restart the even one still
  // archives, though he has sessions left, while the uneven one is taken for a day that no person
  // has chosen and is dropped.
  await shop.ann.call('updateClientAccount', { _id: evasId, archivedAt: new Date(+noon + 1234) })
  await shop.backend.restart()
  await days(20)
  expect(archived()).toEqual(['tom'])
  expect(records().Clients.get(evasId)!.subscriptionData.archivedAt).toBeUndefined()
})

test('whoever buys a program while his trial lasts stays for it, but nobody stays for the program of his trial', async () => {
  await addProgram('taster', 4)
  await addProgram('course', 12)
  // The taster lasts 28 days, far beyond the seventh, but came with the purchase that archives and
  // so must not keep its client.
  for (const name of ['eva', 'tom', 'ida', 'max'])
    await buysProduct(name, 'Trial', archivesAfter('7'), brings('taster'))
  await days(5)
  await buysProduct('eva', 'Course', brings('course'))
  // Placed without a purchase, so it doesn't keep tom.
  await follows('tom', 'course')
  // No automations are passed, but the product exists since eva's purchase and brings the course
  // to max too. Once his invoice is credited in full, the purchase no longer keeps him.
  await buysProduct('max', 'Course')
  const { data } = await shop.ann.call('stripeInvoicesListWithOptionalDateFilters', {})
  // The newest invoice comes first, so this is max's as long as his purchase is the last one
  // before the call.
  const { id: invoiceId, total: amount } = data[0]!
  await shop.ann.call('createCreditNote', { invoiceId, stripeAccount: shop.stripeAccount, amount })
  await days(5)
  expect(archived()).toEqual(['tom', 'ida', '=max'])
})

test('a program counts as bought also if a tag of the product has started it, or the program before it', async () => {
  const next = { type: 'nextProgramStart', id: 'nextidProgram', title: 'Next', cardioText: null } as const
  await addProgram('second', 12)
  await shop.backend.service.run(({ store, now: createdAt }) => {
    store.Programs.insert({
      ...{ _id: 'first', ...itemOfCoach(createdAt), team: 'ann' },
      ...programOf(1, [], { ...next, days: 1, updatedAt: createdAt }),
      nextProgram: { nextProgramId: 'second', startDate: 'daysBeforeProg', daysBefore: 1 },
    })
    const automations = [brings('first')] as never
    const tag = { _id: 'steps', name: 'steps', type: 'client', team: 'ann', owner: 'ann' } as const
    store.Tags.insert({ ...tag, automations, createdAt })
  })
  for (const name of ['eva', 'tom']) await buysProduct(name, 'Trial', archivesAfter('8'))
  // The product sets a tag, the tag brings the first program, and that one leads to the second.
  // The first lasts a week and is over on day 8, so eva stays because the second still counts as
  // bought.
  await buysProduct('eva', 'Steps', { type: 'clientTags', tags: ['steps'], overWriteTags: false })
  await days(9)
  expect(archived()).toEqual(['tom'])
})

test('a program that archives leaves those alone who have another one that goes on after tomorrow', async () => {
  await addChallenge()
  for (const name of ['eva', 'tom', 'ida']) await follows(name, 'challenge')
  await addProgram('longer', 5)
  await follows('eva', 'longer')
  await addProgram('equal', 4)
  // With today as day 0, this covers days 1 to 28 and the longer one days 0 to 34. It outlasts the
  // challenge itself but is too short to keep tom.
  await follows('tom', 'equal', dayAfter(today(), 1))
  await days(30)
  expect(archived()).toEqual(['tom', 'ida'])
})

// On day 10 the program still runs, and deleting its group means that nobody is archived later. On
// day 23 it is over, and all four are.
test.each([
  ['while its program runs', 10, []],
  ['after its program', 23, ['eva', 'tom', 'ida', '=max']],
])('a group that is deleted %s archives only those who had to wait for that', async (_, after, gone) => {
  await addChallenge()
  await ways['in a group']!(shop.ann)
  await days(after)
  await shop.ann.call('removeCommunityGroup', records().CommunityGroups.findOne({})!._id)
  await days(30)
  expect(archived()).toEqual(gone)
})

/** Noon in Mexico City. */
const getsLastDay = (name: string, day: string) =>
  shop.ann.call('updateClientAccount', { _id: idOf(name), archivedAt: new Date(`${day}T18:00Z`) })

const tenSessions = { type: 'sessionsBonus', name: 'Ten', sessions: '10', generatedBy: 'ONETIME' }

/**
 * Invoices come newest first, so a product bought after the plan stands before “Silver”.
 */
const paid = (name: string) =>
  shop.backend.service.run((context) =>
    accountFor(context, shop.clientOf(name))
      .invoices.list({ customer: shop.clientOf(name).subscriptionData.stripeCustomer })
      .filter(({ status }) => status === 'paid')
      .map(({ description }) => description),
  )

test('a last day that was set before a purchase doesn’t take away the sessions or the program that it brings', async () => {
  await addProgram('course', 12)
  // The last days are set before the purchases. Sessions and a program keep their buyers, while
  // ida's product brings nothing and leaves her day in force.
  for (const name of ['eva', 'tom', 'ida']) await getsLastDay(name, '2042-03-16')
  await buysProduct('eva', 'Pack', tenSessions)
  await buysProduct('tom', 'Course', brings('course'))
  await buysProduct('ida', 'Talk')
  await days(10)
  expect(archived()).toEqual(['ida'])
})

test('a plan that was to end with the client’s last day ends, though a product moves that day', async () => {
  const names = ['eva', 'tom', 'ida']
  for (const name of names) await shop.buy(name, 'Silver')
  // Set after Silver was bought, so the plan is already due to end when the products follow. A
  // last day on 5 April lets it run until 10 April, the date in the mails.
  for (const name of names) await getsLastDay(name, '2042-04-05')
  await addProgram('taster', 1)
  await buysProduct('eva', 'Month', archivesAfter('40'))
  await buysProduct('tom', 'Pack', tenSessions)
  await buysProduct('ida', 'Taster', brings('taster'))
  await days(70)
  // Silver appears once for each client, although 70 days leave room for further renewals.
  expect([await paid('eva'), await paid('tom'), await paid('ida')]).toEqual([
    ['Month', 'Silver'],
    ['Pack', 'Silver'],
    ['Taster', 'Silver'],
  ])
  // Tom's sessions have no expiry and keep him, while eva's forty days and ida's program of one
  // week have passed.
  expect(archived()).toEqual(['eva', 'ida'])
  const told = shop.backend.service.hidden.Mails.find({ kind: { $ne: 'paid' } })
  expect(told.map(({ to, subject }) => `${to} ${subject}`)).toEqual(
    names.map((name) => `${name}@x.test Your plan “Silver” ends on Thursday 10 April`),
  )
})

test('with an open payment, a next plan or renewals to come, a purchase changes neither plan nor last day', async () => {
  await shop.buy('eva', 'Silver', 'pm_test_pays_once')
  // Passes before tom and ida buy, so that eva's renewal is the one that has failed.
  await days(32)
  await shop.buy('tom', 'Silver')
  await shop.buy('ida', 'Silver')
  await shop.backend.service.run(({ store }) => {
    const automations = [{ type: 'initiatePlan', startDate: 'nextMondaySP' }] as never
    store.SubscriptionPlans.update(shop.planId('Gold'), { automations })
  })
  // With the automation above, Gold doesn't replace Silver at once but waits as tom's `nextPlan`.
  await shop.buy('tom', 'Gold')
  for (const [name, day] of Object.entries({ eva: '04-20', tom: '04-20', ida: '05-30' }))
    await getsLastDay(name, `2042-${day}`)
  const standing = () =>
    ['eva', 'tom', 'ida'].map((name) => {
      const { status, cancel_at_period_end, nextPlan, archivedAt, archivedByAutomation } =
        shop.clientOf(name).subscriptionData
      return { status, cancel_at_period_end, nextPlan, archivedAt, archivedByAutomation }
    })
  // Taken after the last days are set, so a later difference can come from the products alone.
  const before = standing()
  for (const name of ['eva', 'tom', 'ida']) await buysProduct(name, 'Pack', tenSessions)
  expect(standing()).toEqual(before)
  // Confirms that the three clients really were in the three situations, without which equal
  // states would prove little.
  expect(before).toMatchObject([{ status: 'past_due' }, { nextPlan: { name: 'Gold' } }, { status: 'active' }])
})

test('a product that archives after thirty days does so too when summer time ends meanwhile', async () => {
  await moveTo('Australia/Sydney')
  // Sessions and stay both end after 30 days. When summer time ends in between, 30 calendar days
  // last 721 hours, not 720. Both must be counted alike, or sessions that are left for an hour
  // longer could keep eva.
  const thirtyDays = { ...tenSessions, expirationDays: '30' }
  await buysProduct('eva', 'Month', thirtyDays, archivesAfter('30'))
  await days(31)
  expect(archived()).toEqual(['eva'])
})

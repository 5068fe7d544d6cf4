import { afterEach, beforeEach, expect, test } from 'vitest'
import { isMember } from '@/records/groups'
import { dayIn, zoneOf } from '@/records/planning'
import { blankLanding } from '@/records/publicPage'
import { replaceTask } from '@/records/programs'
import { vouchersOf } from '@/records/vouchers'
import { placeProgram } from '@backend/areas/assigning/programs'
import { makeLead } from '@backend/areas/campaigns/referrals/following'
import { accountByEmail } from '@backend/areas/accounts/logins'
import { book } from '@backend/areas/agenda/bookings/booking'
import { postMessage } from '@backend/areas/chat/posting'
import { giveVoucher } from '@backend/areas/vouchers/giving'
import { dayMs } from '@backend/engine'
import { accountFor } from '@backend/areas/billing/subscriptions/customers'
import { invoicePaid } from '@backend/areas/billing/subscriptions/subscriptions'
import { ledgerOf } from '@backend/outside/payments/local/ledger'
import { payWithNewCard } from '@backend/outside/payments/local/subscriptions'
import { addStaff } from '.'
import { itemOfCoach, programOf } from './programs'
import { openShop } from './shop'
import { beginAt } from './today'

/** What happens in one area, and what people then expect of another. */

beginAt(new Date('2042-03-10T18:00Z'))

let shop: Awaited<ReturnType<typeof openShop>>
beforeEach(async () => void (shop = await openShop()))
afterEach(() => shop.backend.stop())

const eva = () => shop.clientOf('eva')
const days = (count: number) => shop.backend.moveClock({ days: count })

/** Whoever buys the check-up gets this besides. */
const checkBrings = (automation: object) =>
  shop.backend.service.run(({ store }) =>
    store.Addons.update(store.Addons.findOne({ name: 'Check' })!._id, { automations: [automation] as never }),
  )

async function refundLatest() {
  const { ann, stripeAccount } = shop
  const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
  const { id: invoiceId, total: amount } = data[0]!
  await ann.call('createCreditNote', { invoiceId, stripeAccount, amount })
}

async function buyGoldWithSessions(card?: 'pm_test_pays_once') {
  const renew = { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' } as const
  const automations = [{ type: 'sessionsBonus', name: 'Four', sessions: 4, generatedBy: 'SUBPLAN', renew }]
  await shop.backend.service.run(({ store }) =>
    store.SubscriptionPlans.update(shop.planId('Gold'), { automations: automations as never }),
  )
  await shop.buy('eva', 'Gold', card)
}

const rest = () => vouchersOf(eva()).map(({ goToHistory = false }) => goToHistory)

/** On the provider's own page. */
const payLatestInvoice = () =>
  shop.backend.service.run((context) => {
    const ledger = ledgerOf(context, shop.stripeAccount)
    invoicePaid(context, payWithNewCard(ledger, ledger.invoices.list()[0]!))
  })

async function followProgramInTheArchive() {
  const { backend, ann } = shop
  const clientId = eva()._id
  await backend.service.run((context) => {
    const { store, now } = context
    const item = { ...itemOfCoach(now), team: 'ann' }
    const link = { type: 'nextProgramStart', id: 'nextidProgram', title: 'Next', cardioText: null } as const
    store.Programs.insert({
      ...{ _id: 'first', ...item, ...programOf(1, [], { ...link, days: 1, updatedAt: now }) },
      nextProgram: { nextProgramId: 'second', startDate: 'daysBeforeProg', daysBefore: 1 },
    })
    store.Programs.insert({
      ...{ _id: 'second', ...item },
      ...programOf(1, [[1, { type: 'bodyStats', title: 'Weigh' } as never]]),
    })
    placeProgram(context, 'first', [clientId], dayIn(zoneOf(store.Professionals.get('ann')), now))
  })
  await ann.call('archiveClient', { clientId })
  await days(30)
  const before = eva().programs!.length
  await ann.call('removeArchiveClient', { clientId })
  await days(1)
  const [weigh] = backend.service.records.CalEvents.find({ clientId, type: 'bodyStats' })
  return [before, eva().programs!.length, weigh?.date.toISOString().slice(0, 10)]
}

/** One hour a week for this client alone. */
async function holdHours() {
  const { backend, ann } = shop
  const clientId = eva()._id
  await backend.service.run((context) => {
    const { store, now } = context
    const session = { owner: 'ann', title: 'Call', date: '18:30', duration: 30, sessionType: 'online' }
    const call = { type: 'liveSession', title: 'Call', session } as never
    const content = programOf(2, [
      [3, call],
      [10, call],
    ])
    store.Programs.insert({ _id: 'calls', ...itemOfCoach(now), team: 'ann', ...content })
    placeProgram(context, 'calls', [clientId], dayIn('UTC', now))
  })
  const held = () => backend.service.records.LiveSessions.count({ removed: false })
  return { ann, clientId, held }
}

/** Eva's program has two workouts, a run and a call. Ann changes it, for her too. */
async function followProgram() {
  const { backend, ann } = shop
  const clientId = eva()._id
  const legs = { name: 'Legs', description: '', exercises: [] }
  const session = { owner: 'ann', title: 'Call', details: '', date: '18:30', duration: 30, joinURL: '' }
  const stamps = { removed: false, createdAt: new Date(), updatedAt: new Date() }
  const content = programOf(2, [
    [1, { type: 'workout', title: 'Legs', workout: legs }],
    [2, { type: 'workout', title: 'Arms', workout: { ...legs, name: 'Arms' } }],
    [3, { type: 'cardio', title: 'Run', cardioText: '' }],
    [4, { type: 'liveSession', title: 'Call', session: { ...session, sessionType: 'online', ...stamps } }],
  ])
  await backend.service.run((context) => {
    context.store.Programs.insert({ _id: 'strength', ...itemOfCoach(context.now), team: 'ann', ...content })
    placeProgram(
      context,
      'strength',
      [clientId],
      dayIn(zoneOf(context.store.Professionals.get('ann')), context.now),
    )
  })
  const tasks = () =>
    backend.service.records.CalEvents.find({ clientId, removed: false }, { sort: { date: 1 } })
  return {
    ann,
    program: content.program,
    task: (title: string) => tasks().find((task) => task.title === title)!,
    save: (program = content.program) =>
      ann.call('updateProgram', { ...content, program, description: 'Four days a week' }, 'strength', true),
    calendar: () =>
      tasks().map(
        ({ title, date, completed }) => `${date.getUTCDate()} ${title}${completed ? ', done' : ''}`,
      ),
  }
}

/** What Eva has written to him is unread. The answer is for whom it is so afterwards. */
async function replaceCol(...steps: ('give' | 'take')[]) {
  const { backend, ann } = shop
  const clientId = eva()._id
  await backend.service.run((context) => {
    addStaff(context, 'dan', { leader: 'ann' })
    postMessage(context, { from: clientId, to: 'col', content: 'My knee hurts' })
  })
  const given = { _collaborator: 'dan', _clients: [clientId], _profId: 'ann' }
  for (const step of steps)
    await (step === 'take'
      ? ann.call('deassignPt', 'col', clientId)
      : ann.call('assignClientToCollaborator', given))
  return backend.service.records.Conversations.findOne({ clientId })!.unreadBy.toSorted()
}

/** Col writes a note for himself, earns by Eva's plan and is dismissed. Then somebody of this name joins under his address. */
async function joinUnderAddressOfCol(name: string) {
  const { backend, ann, planId, buy } = shop
  const { records } = backend.service
  const client = eva()._id
  const note = { client, name: 'Knee', date: '2042-03-10', noteBody: 'Hurts', files: [], isPublic: false }
  await (await backend.open('col')).call('addOrEditNote', { ...note, type: 'free' })
  await buy('eva', 'Gold')
  await ann.call('professional.deleteCollaboratorV2', {
    _collaboratorIdToDelete: 'col',
    assignToProfessional: true,
  })

  const person = { email: 'col@x.test', name, surname: 'Smith', type: 'collaborator' } as const
  const { url } = await ann.call('addGuest', { _guest: person })
  await (await backend.open()).call('userSignup', person.email, 'secret', 'professional')
  const member = await backend.open(accountByEmail(records, person.email)!._id)
  const about = { preferences: { settings: { language: 'en' } } }
  const _id = await member.call('createCollaborator', about, { _id: url.split('/').at(-1)! }, '', '')
  const clients = await member.call('assignedClientsNumber')
  await ann.call('assignClientToCollaborator', { _collaborator: _id, _clients: [client], _profId: 'ann' })
  const notes = await member.call('notesByClientPaginated', { clientId: client, skip: 0, limit: 10 })
  const range = { startDate: new Date('2042-03-01'), endDate: new Date('2042-04-01') }
  const configInform = { [planId('Gold')]: { colabPrice: '10', numTask: '', numNutriPlan: '' } }
  const pay = await member.call('downloadInfoColl', { ...range, configInform })
  return { clients, notes: notes.total, pay: pay.length }
}

test.each<[event: string, then: string, () => Promise<unknown>, expected: unknown]>([
  [
    'a client is archived on the day on which his next program was to begin',
    'it begins when he is back',
    followProgramInTheArchive,
    [1, 2, '2042-04-09'],
  ],
  [
    'a workout of a program is changed while a client is doing it',
    'what he hands in is the task that he has begun, and no other waits for him',
    async () => {
      const { program, task, save, calendar } = await followProgram()
      const { _id: begun, programTaskId } = task('Legs')
      const workout = { name: 'Legs', description: 'Slowly', exercises: [] }
      await save(
        replaceTask(
          program,
          programTaskId!,
          { type: 'workout', title: 'Quick legs', workout },
          new Date('2042-03-10T18:05Z'),
        ),
      )
      const page = await shop.backend.open('eva')
      await page.call('setWorkoutResults', begun, [], { dateCompleted: '2042-03-10' }, [], null)
      return calendar()
    },
    ['10 Quick legs, done', '11 Arms', '12 Run', '14 Call'],
  ],
  [
    'a program is saved after its coach has moved and deleted tasks of one client',
    'they stay as she has left them',
    async () => {
      const { ann, task, save, calendar } = await followProgram()
      await ann.call('updateEventToClient', { date: new Date('2042-03-15T18:00Z') }, task('Arms')._id)
      await ann.call('removeEventToClient', { _id: task('Run')._id })
      await save()
      return calendar()
    },
    ['10 Legs', '14 Call', '15 Arms'],
  ],
  [
    'a workout is moved beyond the days that clients are shown while one is doing it',
    'its result is taken, and he goes on seeing it',
    async () => {
      const { ann, task, calendar } = await followProgram()
      await ann.call('visibleDaysProgram', '2')
      const { _id } = task('Legs')
      const page = await shop.backend.open('eva')
      await ann.call('updateEventToClient', { date: new Date('2042-03-20T18:00Z') }, _id)
      await page.call('setWorkoutResults', _id, [], { dateCompleted: '2042-03-10' }, [], null)
      const seen = await page.subscribe('calEventOfClient', _id)
      return [calendar().at(-1), seen.state.error, page.records.CalEvents.count({ _id })]
    },
    ['20 Legs, done', undefined, 1],
  ],
  [
    'a client loses a tag while the program that came with it is running, and gets it back',
    'he goes on with that program, and has it once',
    async () => {
      const { ann, backend } = shop
      await followProgram()
      const automation = {
        id: 'x',
        type: 'workoutProgram',
        programId: 'strength',
        startDate: 'buyDayP',
      } as const
      await ann.call('createNewTag', { _tagName: 'club', _automations: [automation] })
      const tagged = (names: string[]) =>
        ann.call('addMultiTagsClient', { _inputTags: names, _clientList: [eva()._id], overWriteTags: true })
      await tagged(['club'])
      await days(1)
      await tagged(['other'])
      await tagged(['club'])
      return [
        eva().programs!.length,
        backend.service.records.CalEvents.count({ title: 'Arms', removed: false }),
      ]
    },
    [1, 1],
  ],
  [
    'a client is out of his group on the day on which its program publishes a workout',
    'he still does the one that stands on his calendar when he is back',
    async () => {
      const { ann, task, calendar } = await followProgram()
      const groupId = await ann.call('addCommunityGroup', {
        ...{ name: 'Club', description: '', collaboratorId: [], tags: [], logic: 'or' },
        ...{ contentOwner: 'all', clientPublications: 'true' },
      })
      const link = { groupId, programId: 'strength', startDate: '2042-03-10', addToCalendar: false }
      await ann.call('addProgramToGroup', link)
      await days(1)
      await ann.call('updateCommunityGroup', { communityGroupId: groupId, communityGroup: { tags: 'all' } })
      const post = shop.backend.service.records.CalEventsCommunity.findOne({ 'workout.name': 'Arms' })!
      const page = await shop.backend.open('eva')
      const { title, date } = task('Arms')
      const begun = await page.call('addEventToClient', {
        ...{
          type: 'workout',
          title,
          date,
          clientId: eva()._id,
          workout: { name: 'Arms', description: '', exercises: [] },
        },
        ...{ calEventCommunityOrigin: post._id },
      } as never)
      return [begun._id === task('Arms')._id, calendar()]
    },
    [true, ['10 Legs', '11 Arms', '12 Run', '14 Call']],
  ],
  [
    'a client is archived',
    'the hours that his program held are free for others',
    async () => {
      const { ann, clientId, held } = await holdHours()
      const before = held()
      await ann.call('archiveClient', { clientId })
      return [before, held()]
    },
    [2, 0],
  ],
  [
    'a client is deleted',
    'the hours that his program held are free for others',
    async () => {
      const { ann, clientId, held } = await holdHours()
      await ann.call('removeClient', { clientId })
      return held()
    },
    0,
  ],
  [
    'a client gets another name and address',
    'his next invoices carry them, and the earlier ones stay as they were',
    async () => {
      await shop.buy('eva', 'Gold')
      const about = { 'personalData.surname': 'Gil', 'personalData.email': 'gil@x.test' }
      await shop.backend.service.run(({ store }) => store.Clients.update(eva()._id, about))
      await days(32)
      return shop.backend.service.run((context) =>
        accountFor(context, eva())
          .invoices.list()
          .map(({ customer_name, customer_email }) => `${customer_name} ${customer_email}`),
      )
    },
    ['eva Gil gil@x.test', 'eva Ro eva@x.test'],
  ],
  [
    'the renewal of a plan is declined, and paid in time',
    'its sessions can be used once it is paid',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await days(32)
      const unpaid = rest()
      await payLatestInvoice()
      return [unpaid, rest()]
    },
    [
      [true, false],
      [false, false],
    ],
  ],
  [
    'the renewal of a plan is declined until it ends, and paid afterwards',
    'its sessions can be used once it is paid',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await days(50)
      const unpaid = rest()
      await payLatestInvoice()
      return [eva().subscriptionData.status, unpaid, rest()]
    },
    ['canceled', [true, false], [false, false]],
  ],
  [
    'a plan is edited after somebody has bought it as his next one, and before it begins',
    'it comes with what he has bought',
    async () => {
      await shop.buy('eva', 'Silver')
      const edit = (sessions: number) =>
        shop.backend.service.run(({ store }) => {
          const voucher = { type: 'sessionsBonus', name: 'Sessions', sessions, generatedBy: 'SUBPLAN' }
          const automations = [voucher, { type: 'initiatePlan', startDate: 'nextMondaySP' }] as never
          store.SubscriptionPlans.update(shop.planId('Gold'), { automations })
        })
      await edit(4)
      await shop.buy('eva', 'Gold')
      await edit(2)
      await days(10)
      return [eva().subscriptionData.plan_name, vouchersOf(eva()).map(({ sessions }) => sessions)]
    },
    ['Gold', [4]],
  ],
  [
    'a product is paid back, first a part of it and then the rest',
    'the sessions that came with it can’t be used any more, and those of another purchase can',
    async () => {
      const { ann, stripeAccount, buy } = shop
      await checkBrings({ type: 'sessionsBonus', name: 'Two', sessions: 2, generatedBy: 'ONETIME' })
      buy('eva', 'Check')
      await days(1)
      buy('eva', 'Check')
      const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
      const refund = async (amount: number) => {
        await ann.call('createCreditNote', { invoiceId: data[0]!.id, stripeAccount, amount })
        return rest()
      }
      return [await refund(500), await refund(1500)]
    },
    [
      [false, false],
      [true, false],
    ],
  ],
  [
    'a lead of the referral campaign buys something',
    'he is a client, can’t be deleted with the other leads, and who brought him has earned the reward',
    async () => {
      const { backend, ann, buy, clientOf } = shop
      const embassadorId = eva()._id
      await ann.call('referalCampaigns.configuration.save', {
        active: true,
        comission: { rewardActive: true, referalReward: 10 },
        notification: { notificationActive: false, enableChat: false, enableEmail: false },
      })
      await backend.service.run((context) => {
        const { _id: campaignId } = context.store.ReferalCampaigns.findOne({ team: 'ann' })!
        for (const lead of ['tom', 'ida'])
          makeLead(context, { team: 'ann', campaignId, embassadorId }, clientOf(lead)._id)
      })
      await buy('tom', 'Gold')
      await buy('ida', 'Check')
      const deleted = await ann.call('referalCampaigns.leads.deleteMassive', [], true, 'ann')
      const { general } = await ann.call('referalCampaigns.embassadors.dashboard', embassadorId)
      return [clientOf('tom').status, deleted, general.totalReward]
    },
    [undefined, 0, 20],
  ],
  [
    'a client buys a month of something that ends with the archive, while he has three months of another',
    'he keeps the three months',
    async () => {
      for (const days of ['90', '30']) {
        await checkBrings({ type: 'archiveClient', days })
        await shop.buy('eva', 'Check')
      }
      await days(40)
      const early = eva().subscriptionData.archived
      await days(60)
      return [early, eva().subscriptionData.archived]
    },
    [undefined, true],
  ],
  [
    'a product that ends with the archive is paid back',
    'the client keeps the plan that he has besides',
    async () => {
      await shop.buy('eva', 'Silver')
      await checkBrings({ type: 'archiveClient', days: '10' })
      await shop.buy('eva', 'Check')
      await refundLatest()
      await days(40)
      return eva().subscriptionData.status
    },
    'active',
  ],
  [
    'a plan gets another name',
    'those who have it, or wait for it, find it under that name',
    async () => {
      const { backend, ann, buy, planId } = shop
      const [gold, silver] = [planId('Gold'), planId('Silver')]
      const later = [{ type: 'initiatePlan', startDate: 'nextDaySP' }]
      const about = { description: '', automations: [] }
      await backend.service.run(({ store }) =>
        store.SubscriptionPlans.update(silver, { automations: later as never }),
      )
      await buy('eva', 'Gold')
      await buy('eva', 'Silver')
      await ann.call('updateSubscriptionPlan', { _id: gold, name: 'Golden', ...about })
      await ann.call('updateSubscriptionPlan', { _id: silver, name: 'Silvery', ...about })
      const { plan_name, nextPlan } = eva().subscriptionData
      return [plan_name, nextPlan?.name]
    },
    ['Golden', 'Silvery'],
  ],
  [
    'the last payment for a plan is for half a month only',
    'the trainer earns half of his pay by it',
    async () => {
      const { backend, ann, buy, planId } = shop
      await buy('eva', 'Silver')
      await backend.service.run(({ store, now }) =>
        store.Clients.update(eva()._id, { 'subscriptionData.archivedAt': new Date(+now + 46 * dayMs) }),
      )
      await days(60)
      const configInform = { [planId('Silver')]: { colabPrice: '10', numTask: '8', numNutriPlan: '' } }
      const range = { startDate: new Date('2042-03-01'), endDate: new Date('2042-05-01') }
      const [row] = await ann.call('downloadInfoColl', { ...range, configInform })
      return [row!.Payments, row!['Team member’s pay'], row!['Tasks agreed']]
    },
    [2, 15, 12],
  ],
  [
    'the renewal of a plan is paid a month late',
    'the business has sold it then, and goes on telling that it was owed before',
    async () => {
      const { backend, ann } = shop
      const day = () => ({ from: backend.service.clock.now(), to: backend.service.clock.now() })
      await buyGoldWithSessions('pm_test_pays_once')
      await days(31)
      const due = day()
      await days(30)
      await payLatestInvoice()
      const figures = [
        await ann.call('getFinanceIndicators', due),
        await ann.call('getFinanceIndicators', day()),
      ]
      return figures.map(({ totalSells, totalRefundsAndUnPaid: owed }) => [totalSells, owed])
    },
    [
      [0, 50],
      [50, 0],
    ],
  ],
  [
    'a client is given to another trainer',
    'what the former one never read waits for the new one',
    () => replaceCol('give', 'take'),
    ['ann', 'dan'],
  ],
  [
    'a trainer is taken off a client, who gets another one later',
    'what the former one never read waits for the new one',
    () => replaceCol('take', 'give'),
    ['ann', 'dan'],
  ],
  [
    'a tag is deleted',
    'nothing names it any more, and nobody sees what was kept for those who had it and another one',
    async () => {
      const { backend, ann } = shop
      for (const name of ['vip', 'yoga']) await ann.call('createNewTag', { _tagName: name })
      const { Tags, CommunityGroups, FilesForClients, VideoSessions } = backend.service.records
      const idOf = (name: string) => Tags.findOne({ name })!._id
      await backend.service.run(({ store, now }) => {
        const item = { ...itemOfCoach(now), team: 'ann' }
        store.Clients.update(eva()._id, { tags: ['yoga'] })
        store.FilesForClients.insert({ _id: 'diet', ...item, visibleAllClients: ['vip'] } as never)
        store.VideoSessions.insert({ _id: 'poses', ...item, visibility: ['vip', 'yoga'] } as never)
        store.CommunityGroups.insert({
          ...{ _id: 'inner', ...item, tags: [idOf('vip'), idOf('yoga')], tagsLogic: 'and' },
        } as never)
      })
      await ann.call('deleteClientTags', { _tagId: idOf('vip'), _profId: 'ann', _type: 'client' })
      return [
        FilesForClients.get('diet')!.visibleAllClients,
        VideoSessions.get('poses')!.visibility,
        isMember(backend.service.records, CommunityGroups.get('inner')!, eva()),
      ]
    },
    [false, ['yoga'], false],
  ],
  [
    'a dismissed trainer comes back by a new invitation',
    'his notes and what he has earned are his again, and his clients are not',
    () => joinUnderAddressOfCol('Col'),
    { clients: 0, notes: 1, pay: 1 },
  ],
  [
    'somebody else gets the address of a dismissed trainer',
    'nothing of the former one is his',
    () => joinUnderAddressOfCol('Dan'),
    { clients: 0, notes: 0, pay: 0 },
  ],
  [
    'a session is deleted after somebody has come to it',
    'only those who have not come get theirs back',
    async () => {
      const { backend, ann } = shop
      const clients = ['eva', 'tom'].map((name) => shop.clientOf(name)._id)
      await backend.service.run((context) => {
        for (const id of clients) giveVoucher(context, id, { name: 'Five', sessions: 5 })
        const date = new Date(context.now.getTime() + dayMs)
        context.store.LiveSessions.insert({
          ...{
            _id: 'yoga',
            title: 'Yoga',
            owner: 'ann',
            team: 'ann',
            removed: false,
            createdAt: context.now,
          },
          ...{ date, duration: 60, allDay: false, sessionType: 'face2face', public: true, useVoucher: true },
          ...{ participants: [], participantsLog: [], clientsQueue: [] },
        })
        book(context, [{ _id: 'yoga' }], clients)
      })
      await days(2)
      const [clientId] = clients as [string]
      const participants = [{ clientId, assistance: true }]
      await ann.call('assistanceSessionBooked', { _sessionId: 'yoga', participants, clientId })
      await ann.call('deleteMeetingMasive', ['yoga'])
      return ['eva', 'tom'].map((name) => vouchersOf(shop.clientOf(name))[0]!.consumedSessions)
    },
    [1, 0],
  ],
  [
    'a professional chooses another time zone',
    'his offers keep their hours',
    async () => {
      const { backend, ann } = shop
      await backend.service.run(({ store, now }) =>
        store.Appointments.insert({
          _id: 'talk',
          owner: 'ann',
          team: 'ann',
          removed: false,
          createdAt: now,
        } as never),
      )
      await ann.call('updateProfessionalProfile', {
        ...{ professionalId: 'ann', name: 'Ann', surname: 'Smith', businessLocation: 'online' },
        customTimeZone: { isManual: true, timeZone: 'Europe/Madrid' },
      })
      return backend.service.records.Appointments.get('talk')!.timeZone
    },
    'America/Mexico_City',
  ],
  [
    'a professional gives his business another name',
    'his public page has it too, unless its headline is his own',
    async () => {
      const { backend, ann } = shop
      const about = { professionalId: 'ann', name: 'Ann', surname: 'Smith', businessLocation: 'online' }
      const headline = () => backend.service.records.Professionals.get('ann')!.landingInfo!.h1
      await ann.call('updateProfessionalProfile', { ...about, business: 'Studio' })
      const write = (h1: string) =>
        backend.service.run(({ store }) =>
          store.Professionals.update('ann', { landingInfo: blankLanding(h1) }),
        )
      await write('Studio')
      await ann.call('updateProfessionalProfile', { ...about, business: 'Gym' })
      const renamed = headline()
      await write('Get strong')
      await ann.call('updateProfessionalProfile', { ...about, business: 'Dojo' })
      return [renamed, headline()]
    },
    ['Gym', 'Get strong'],
  ],
])('when %s, %s', async (_event, _then, happens, expected) => {
  expect(await happens()).toEqual(expected)
})

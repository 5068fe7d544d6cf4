/*
 * Runs the checkout from end to end against a test backend and a local payment provider. Before
 * each test a fresh backend is filled with ann and rob, who sell, noa, who has no payment account,
 * and eva, a client of ann's. A test saves a card, which gives it a setup to hand to a buying
 * call, and then compares three places: the stored client records, the mails and the provider's
 * own charges. Renewals, trials and reminders are reached by moving the backend's clock, so the
 * order of purchases and clock moves within a test matters.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { callerOf } from '@/records'
import { clockIn } from '@/records/figures/dates'
import type { Automation } from '@/records/sales'
import type { NewCoupon } from '@/records/sales/provider'
import type { TestCard } from '@/records/sales/testCards'
import { voucherEntry, vouchersOf } from '@/records/vouchers'
import { claimRecords } from '@backend/areas/accounts/firstVisit'
import { book } from '@backend/areas/agenda/bookings/booking'
import { invoicePaid } from '@backend/areas/billing/subscriptions/subscriptions'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { dayMs, type Context } from '@backend/engine'
import { paymentAccountOf, type PaymentAccount } from '@backend/outside/payments'
import { openAccount } from '@backend/outside/payments/local/accounts'
import { localPaymentPages } from '@backend/outside/payments/local/pages'
import { addAccount, addStaff, givePassword, startTestBackend, type TestPage } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { refused } from '@backend/testing/refused'

/**
 * Both are replaced before each test, so nothing that a test stores reaches the next one. The
 * visitor is a page without a login.
 */
let backend: Awaited<ReturnType<typeof startTestBackend>>
let visitor: TestPage

/**
 * The message text doubles as a marker: welcomes() counts the stored messages with exactly this
 * content, to tell how often a purchase has set off its automations.
 */
const welcome: Automation[] = [{ type: 'iniChat', message: 'Welcome' }]

/**
 * Ids are put together from the team and the name, which gives annGold, annSilver, annCheck and
 * the same three for rob. The tests rely on these ids and on the prices set here.
 */
function fill(context: Context): void {
  const { store, now } = context
  for (const name of ['ann', 'rob', 'noa'])
    addStaff(context, name, {
      personalData: { name, surname: 'Smith', email: `${name}@x.test`, subdomain: name },
    })
  // noa is left out on purpose: the tests need one professional to whom nobody can pay, and who
  // can still connect an account.
  for (const team of ['ann', 'rob']) {
    const account = connectTestAccount(context, team)
    const taxStripeId = account.taxRates()[0]!.id
    const usual = { team, owner: team, description: '', currency: 'eur', taxName: '', taxStripeId }
    const offer = { ...usual, automations: welcome, removed: false, createdAt: now, updatedAt: now }
    // The price of a product is stored as text in whole euros, while a plan's is a number. A
    // purchase of Check shows up at the provider as 5000.
    store.Addons.insert({ ...offer, _id: `${team}Check`, name: 'Check', price: '50' })
    // Gold is charged at once, whereas Silver begins with seven free days. A test that expects an
    // immediate charge has to buy Gold or take the trial off Silver first.
    for (const [name, price, trialPeriod] of [
      ['Gold', 30, false],
      ['Silver', 20, 7],
    ] as const) {
      const product = account.products.create({ name })
      // The provider counts in cents and our records in euros, so Gold's 30 becomes 3000 here.
      // Charges read back in the tests are in cents too.
      const stripePlan = account.prices.create({
        product,
        unit_amount: price * 100,
        currency: 'eur',
        interval_count: 1,
      })
      store.SubscriptionPlans.insert({
        ...offer,
        _id: team + name,
        name,
        price,
        frecuency: '1',
        trialPeriod,
        stripePlan,
      })
    }
  }
  // The only tag that exists. The first test names it in its address next to one that is not
  // stored.
  store.Tags.insert({
    type: 'client',
    name: 'gold',
    team: 'ann',
    owner: 'ann',
    automations: [],
    createdAt: now,
  })
  // Eva has both a login and a client record with ann, but no plan. She therefore already takes up
  // one of ann's places, which the tests about vacancies count on.
  addAccount(context, 'eva', 'client')
  const personalData = { name: 'Eva', surname: 'Ro', email: 'eva@x.test' }
  addClient(context, store.Professionals.get('ann')!, { personalData, subscriptionData: {}, tags: [] })
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  visitor = await backend.open()
})
afterEach(() => backend.stop())

const form = {
  name: 'Nina',
  surname: 'Berg',
  email: 'nina@x.test',
  password: 'secret',
  birthdate: '1990-05-31',
}

/**
 * Runs the given function on the seller's payment account inside the backend, and hands back its
 * result. The seller must have an account, so this cannot be used for noa before she has connected
 * one.
 */
const atProvider = <T>(look: (account: PaymentAccount) => T, seller = 'ann') =>
  backend.service.run((context) => look(paymentAccountOf(context, context.store.Professionals.get(seller)!)!))
/**
 * Gives status and amount as one text, newest first and with failed attempts included. A declined
 * and then a successful payment for Gold read as 'succeeded 3000', 'failed 3000'.
 */
const charged = (seller?: string) =>
  atProvider(({ charges }) => charges.list().map(({ status, amount }) => `${status} ${amount}`), seller)
/**
 * A coupon counts for one payment unless the test says otherwise, because the given fields are
 * spread after the default.
 */
const addCoupon = (coupon: Omit<NewCoupon, 'duration'> & Partial<NewCoupon>) =>
  atProvider(({ coupons }) => coupons.create({ duration: 'once', ...coupon }))

const lastMail = () => backend.service.hidden.Mails.all().at(-1)!
/**
 * Finds the records with every professional, so somebody who buys from two has two of them. planOf
 * takes the first one and throws if there is none.
 */
const recordsOf = (name: string) => backend.service.records.Clients.find({ 'personalData.name': name })
const planOf = (name: string) => recordsOf(name)[0]!.subscriptionData
const welcomes = () => backend.service.records.Messages.count({ content: 'Welcome' })

/**
 * Does what the browser does before a purchase: it asks for an intent with one professional and
 * keeps its id, which is the part of the client secret before '_secret'. The card's name decides
 * how later payments go. Each call makes a new setup, and tests that need the same one twice must
 * hold on to the result.
 */
async function saved(page: TestPage, payment_method: TestCard = 'pm_test_pays', profId = 'ann') {
  const { client_secret } = await page.call('createPaymentIntent', { profId })
  return { setupIntent: { id: client_secret.split('_secret')[0]!, payment_method } }
}

/**
 * Buys from ann with a newly saved card. The form goes along even when Eva is logged in, and the
 * tests still find the plan on the record named Eva, not on one for Nina. Fields in sent replace
 * those of the form.
 */
async function buyPlan(page: TestPage, _id: string, card?: TestCard, sent: Partial<typeof form> = {}) {
  return page.call('createSubscriptionIntent', { _id }, 'ann', { ...form, ...sent }, await saved(page, card))
}

/**
 * Serves the provider's pages over HTTP, so that a test can open and pay an invoice as a client
 * would in a browser. An invoice paid there is reported to invoicePaid. Whoever opens the pages
 * has to close them.
 */
async function openProviderPages() {
  const pages = createServer(localPaymentPages(backend.service, { invoice: invoicePaid, checkout() {} }))
  // Port 0 lets the system choose a free port. It is known only once the server listens, hence the
  // wait here and the reading of the port at each request.
  await new Promise<void>((listening) => pages.listen(0, 'localhost', listening))
  const open = async (address: string, method = 'GET') => {
    const { port } = pages.address() as AddressInfo
    // Only the path of the address is kept, since the host in the provider's links is not the one
    // this server listens on. A POST to an invoice's path pays it.
    return (await fetch(`http://localhost:${port}${new URL(address).pathname}`, { method })).text()
  }
  return { open, close: () => pages.close() }
}

test('a visitor pays the stored price less his coupon, once, and has his account, plan, tag and welcome', async () => {
  await addCoupon({ id: 'FIVE', amount_off: 500, currency: 'eur' })
  // The encoded brackets spell tags[0] and tags[1]. Of the two only gold is a stored tag of ann's,
  // so the record must end up with that one alone.
  const originURL = 'http://localhost/checkout-form/ann?product=annGold&tags%5B0%5D=gold&tags%5B1%5D=made-up'
  // The page sends a price of 1, which must not count: the stored 30 less the coupon's 5 gives the
  // 2500 expected below.
  const cheap = { _id: 'annGold', price: 1 }
  const setup = await saved(visitor)
  const pay = () =>
    visitor.call('createSubscriptionIntent', cheap, 'ann', { ...form, originURL }, setup, 'FIVE', 1)

  // Both calls carry the same setup and run at the same time, like a double click. Both must
  // report success, yet there may be only one charge, one record and one welcome.
  expect(await Promise.all([pay(), pay()])).toEqual(['active', 'active'])
  expect(await charged()).toEqual(['succeeded 2500'])
  expect(recordsOf('Nina')).toMatchObject([
    {
      tags: ['gold'],
      subscriptionData: { status: 'active', planActive: true, plan_name: 'Gold', plan_price: 30 },
    },
  ])
  expect(welcomes()).toBe(1)
  expect(await visitor.call('clientPasswordCheck', form.email, 'ann', 'secret')).toBe(true)
  await refused(buyPlan(visitor, 'annGold'), 'plan-already-running')
  // This reuses the setup that has already paid for the plan, and is refused for that. The product
  // call takes its form last, after the coupon, where the plan call takes it before the setup.
  const buyOther = visitor.call(
    'createInvoiceAddonIntent',
    { _id: 'annCheck' },
    'ann',
    setup,
    undefined,
    undefined,
    form,
  )
  await refused(buyOther, 'card-not-saved')
})

test('a declined card leaves an account without a plan, and only its owner can try again', async () => {
  expect(await buyPlan(visitor, 'annGold', 'pm_test_declined')).toBe('incomplete')
  expect([planOf('Nina').planActive, welcomes()]).toEqual([false, 0])
  // The declined attempt has already made the account, so from here on the password in the form is
  // compared with the one given then. Otherwise anybody who knows the address could go on in its
  // owner's name.
  await refused(buyPlan(visitor, 'annGold', 'pm_test_pays', { password: 'guessed' }), 'wrong-password')
  expect(await buyPlan(visitor, 'annGold')).toBe('active')
  expect(recordsOf('Nina')).toHaveLength(1)
  // Gives the abandoned first attempt time to lapse. Its end must not be taken for the end of the
  // plan that was paid afterwards.
  await backend.moveClock({ days: 2 })
  expect(planOf('Nina').status).toBe('active')
})

test('an archived client who pays is brought back, and is charged only if there is a place for him', async () => {
  const eva = await backend.open('eva')
  const allow = (most: number) =>
    backend.service.run(({ store }) =>
      store.Professionals.update('ann', { 'paymentsData.maxActiveClients': most }),
    )
  await (await backend.open('ann')).call('archiveClient', { clientId: recordsOf('Eva')[0]!._id })
  // With no place at all an archived client is refused before anything is charged. The next limit,
  // 1, leaves room for just Eva, who takes up none while archived.
  await allow(0)
  await refused(buyPlan(eva, 'annGold'), 'no-vacancies')
  await allow(1)
  await buyPlan(eva, 'annGold', 'pm_test_declined')
  // A free place is not enough: she comes back with the payment, not with the attempt. Once back,
  // the mark is gone from the record rather than false.
  expect(planOf('Eva').archived).toBe(true)
  await buyPlan(eva, 'annGold')
  expect([planOf('Eva').status, planOf('Eva').archived]).toEqual(['active', undefined])
})

test('somebody whom the professional has added pays only with the key that was mailed to him', async () => {
  const personalData = { name: 'Nina', surname: 'B.', email: form.email }
  await backend.service.run((context) => {
    const subscriptionData = { plan_name: 'Añadido', pendingInvitation: true }
    addClient(context, context.store.Professionals.get('ann')!, { personalData, subscriptionData, tags: [] })
  })
  // The record was made by ann, so knowing its address proves nothing. The purchase is refused
  // until the page has shown the key that was mailed there.
  await refused(buyPlan(visitor, 'annGold'), 'not-allowed')
  await visitor.call('mailSignUpLink', form.email, 'ann', { tags: [] })
  // The key is what follows the # in the mailed link. After it is shown, later calls from the same
  // page count as coming from the invited person, and the declined card in between does not use it
  // up.
  await visitor.call('showSignUpKey', /#(\S+)/.exec(lastMail().text)![1]!)
  expect(await buyPlan(visitor, 'annGold', 'pm_test_declined')).toBe('incomplete')
  expect(await buyPlan(visitor, 'annGold')).toBe('active')
  // The invited record itself is filled in from the form, 'B.' becoming 'Berg', instead of a
  // second one being made beside it.
  expect(recordsOf('Nina')).toMatchObject([{ personalData: { surname: 'Berg' } }])
  expect(planOf('Nina').pendingInvitation).toBeUndefined()
  // Other than in the first test, where the visitor made his own account, the password typed at
  // this checkout does not work as a login.
  expect(await visitor.call('clientPasswordCheck', form.email, 'ann', 'secret')).toBe(false)
})

test('a payment link follows its client to his corrected address, and whoever has the former one signs up by himself', async () => {
  const clientId = await backend.service.run((context) => {
    const personalData = { name: 'Tom', surname: 'Li', email: 'typo@x.test', injuries: 'A bad knee' }
    const subscriptionData = { plan_name: 'Añadido', pendingInvitation: true }
    return addClient(context, context.store.Professionals.get('ann')!, {
      personalData,
      subscriptionData,
      tags: [],
    })
  })
  const ann = await backend.open('ann')
  await ann.call('sendPlanToActiveGuest', clientId, 'annGold')
  // This key went to the mistyped address, so its holder may be a stranger. It is read before the
  // address is corrected, as that sends a newer mail.
  const [, key] = /#(\S+)/.exec(lastMail().text)!
  await ann.call('updateClientAccount', { _id: clientId, email: 'tom@x.test' }, false, null, null)
  // Kept now, because the purchase below sends further mails and lastMail() would no longer find
  // it.
  const toTom = lastMail()
  expect(toTom.to).toBe('tom@x.test')

  await visitor.call('showSignUpKey', key!)
  expect(await buyPlan(visitor, 'annGold', 'pm_test_pays', { email: 'typo@x.test' })).toBe('active')
  // The holder of the former key gets a record of his own as Nina. Tom's, with the note about his
  // knee, is neither handed over nor changed.
  expect([planOf('Nina').status, planOf('Tom').status]).toEqual(['active', 'activeGuest'])
  await visitor.call('resetPassword', /nueva-clave#(\S+)/.exec(toTom.text)![1]!, 'his own password')
  expect(planOf('Tom').pendingInvitation).toBeUndefined()
})

test('nothing is sold, and no account made, with what is another’s, unsaved, unfit or full', async () => {
  await addCoupon({ id: 'DOLLAR', amount_off: 500, currency: 'usd' })
  await addCoupon({ id: 'THRICE', percent_off: 10, duration: 'repeating', duration_in_months: 3 })
  // This call takes the coupon as an object with an id, while the plan call takes the bare code.
  // Without a code the argument stays undefined.
  const buy = async (_id: string, setup: Awaited<ReturnType<typeof saved>>, id?: string) =>
    visitor.call('createInvoiceAddonIntent', { _id }, 'ann', setup, id ? { id } : undefined, undefined, form)

  // rob's product is asked for from ann: the item has to belong to the professional who is named
  // as the seller.
  await refused(buy('robCheck', await saved(visitor)), 'not-found')
  await (await backend.open('ann')).call('updateRemovedPlanField', 'annSilver')
  await refused(buyPlan(visitor, 'annSilver'), 'not-found')
  // A card is saved with one professional's account and is of no use to another's.
  await refused(buy('annCheck', await saved(visitor, 'pm_test_pays', 'rob')), 'card-not-saved')
  await refused(buy('annCheck', await saved(visitor, 'pm_test_refused')), 'card-not-saved')
  // DOLLAR is in another currency than the euro price, THRICE runs over three months while a
  // product is paid once, and UNKNOWN does not exist.
  for (const code of ['DOLLAR', 'THRICE', 'UNKNOWN']) {
    await refused(buy('annCheck', await saved(visitor), code), 'invalid-coupon')
  }
  await refused(buyPlan(await backend.open('rob'), 'annGold'), 'only-clients-buy')
  // THRICE was made in ann's account only, so with rob it is unknown.
  await refused(visitor.call('checkStripePromoCode', 'THRICE', 'rob'), 'invalid-coupon')
  await refused(visitor.call('createPaymentIntent', { profId: 'noa' }), 'no-payment-account')
  await backend.service.run(({ store }) =>
    store.Professionals.update('ann', { 'paymentsData.maxActiveClients': 1 }),
  )
  // Eva already fills the single place, so a newcomer is turned away.
  await refused(buy('annCheck', await saved(visitor)), 'no-vacancies')
  // All refusals together must have left no trace: neither a charge nor a login under the buyer's
  // address.
  expect([await charged(), backend.service.records.Users.count({ 'emails.address': form.email })]).toEqual([
    [],
    0,
  ])
})

test('only what costs nothing with a coupon is sold without a card, and only products', async () => {
  await addCoupon({ id: 'GIFT', percent_off: 100 })
  await addCoupon({ id: 'HALF', percent_off: 50 })
  const eva = await backend.open('eva')
  const { setupIntent } = await saved(eva)
  // An empty payment method stands for a buyer who went through checkout without entering a card.
  const setup = { setupIntent: { ...setupIntent, payment_method: '' } }
  const buy = (id: string) => eva.call('createInvoiceAddonIntent', { _id: 'annCheck' }, 'ann', setup, { id })
  // HALF leaves 25 of the 50 euros to pay and so needs a card. GIFT leaves nothing, but a plan is
  // refused with it all the same, as it goes on to cost something after the first payment.
  await refused(buy('HALF'), 'card-not-saved')
  await refused(
    eva.call('createSubscriptionIntent', { _id: 'annSilver' }, 'ann', undefined, setup, 'GIFT'),
    'card-not-saved',
  )
  // The entries are awaited from left to right, so the charges and welcomes are read after the
  // purchase. Other tests here lean on the same order.
  expect([await buy('GIFT'), await charged(), welcomes()]).toEqual(['paid', [], 1])
})

test('a client who buys from another professional pays that one, and becomes his client too', async () => {
  const eva = await backend.open('eva')
  const setup = await saved(eva, 'pm_test_pays', 'rob')
  expect(await eva.call('createInvoiceAddonIntent', { _id: 'robCheck' }, 'rob', setup)).toBe('paid')
  expect([await charged('rob'), await charged('ann')]).toEqual([['succeeded 5000'], []])
  expect(recordsOf('Eva').map(({ subscriptionData }) => subscriptionData.professionalId)).toEqual([
    'ann',
    'rob',
  ])
})

// The second row clears the joining date, as in records that lack it. The choice between two
// professionals must come out the same without it. The first column only completes the title.
test.each([
  ['', {}],
  [' since before that was stored', { 'subscriptionData.joinedAt': undefined }],
])(
  'a client who signs up with another professional, and whose card is declined, stays with the one whom she has%s',
  async (_since, older) => {
    await givePassword(backend, 'eva', 'her own secret')
    await backend.service.run(({ store }) =>
      store.Clients.update(store.Clients.findOne({ userId: 'eva' })!._id, older),
    )
    // Puts the purchase clearly after the day she joined ann, so the two records can be told apart
    // by time.
    await backend.moveClock({ minutes: 1 })
    const hers = { ...form, email: 'eva@x.test', password: 'her own secret' }
    const buy = async (card: TestCard) =>
      visitor.call(
        'createSubscriptionIntent',
        { _id: 'robGold' },
        'rob',
        hers,
        await saved(visitor, card, 'rob'),
      )
    // callerOf picks the one record under which Eva is seen when she has several. A declined card
    // with rob already makes a record there, but must not move her to it.
    const seller = () => callerOf(backend.service.records, 'eva').client!.subscriptionData.professionalId
    expect([await buy('pm_test_declined'), seller()]).toEqual(['incomplete', 'ann'])
    expect([await buy('pm_test_pays'), seller()]).toEqual(['active', 'rob'])
  },
)

test.each(['robGold', 'robCheck'])(
  'a client who has not followed another professional’s invitation, and buys %s there, sees that one',
  async (_id) => {
    await backend.service.run((context) => {
      const { Professionals, Users } = context.store
      const personalData = { name: 'Eva', surname: 'Ro', email: 'eva@x.test' }
      const subscriptionData = { pendingInvitation: true }
      addClient(context, Professionals.get('rob')!, { personalData, subscriptionData, tags: [] })
      // Ties rob's invited record to her login, while the invitation itself stays open. Only a
      // payment, and not this tie, may make rob the one she sees.
      claimRecords(context, Users.get('eva')!)
    })
    const eva = await backend.open('eva')
    const buy = async (card: TestCard) => {
      const setup = await saved(eva, card, 'rob')
      if (_id === 'robCheck') await eva.call('createInvoiceAddonIntent', { _id }, 'rob', setup)
      else await eva.call('createSubscriptionIntent', { _id }, 'rob', undefined, setup)
      return callerOf(backend.service.records, 'eva').client!.subscriptionData.professionalId
    }
    expect([await buy('pm_test_declined'), await buy('pm_test_pays')]).toEqual(['ann', 'rob'])
  },
)

test('a client of two professionals sees the one whom he has paid last, whatever a declined card has begun', async () => {
  const eva = await backend.open('eva')
  const seller = () => callerOf(backend.service.records, 'eva').client!.subscriptionData.professionalId
  const buyProduct = async (team: 'ann' | 'rob', card?: TestCard) =>
    eva.call('createInvoiceAddonIntent', { _id: `${team}Check` }, team, await saved(eva, card, team))
  await backend.moveClock({ days: 1 })
  // The declined attempt is made later than everything with ann, so going by the newest record or
  // attempt would wrongly show rob. Only successful purchases may count.
  await buyProduct('rob', 'pm_test_declined')
  expect(seller()).toBe('ann')
  await buyProduct('rob')
  await backend.moveClock({ days: 1 })
  await buyProduct('ann', 'pm_test_declined')
  await buyPlan(eva, 'annGold', 'pm_test_declined')
  expect(seller()).toBe('rob')
  await buyPlan(eva, 'annGold')
  expect(seller()).toBe('ann')
  await backend.moveClock({ days: 1 })
  await buyProduct('rob')
  expect(seller()).toBe('rob')
  // About a month after Gold was bought it renews once, which makes two charges of 3000. That
  // renewal is later than the last purchase from rob, yet she still sees him: renewals do not
  // count as a choice.
  await backend.moveClock({ days: 40 })
  const renewals = (await charged()).filter((charge) => charge === 'succeeded 3000')
  expect([renewals.length, seller()]).toEqual([2, 'rob'])
})

test('a client’s record names the product that was bought last, until a plan is bought', async () => {
  const eva = await backend.open('eva')
  const buyProduct = async (card?: TestCard) =>
    eva.call('createInvoiceAddonIntent', { _id: 'annCheck' }, 'ann', await saved(eva, card))
  await buyProduct('pm_test_declined')
  // Only a successful purchase of a product is noted. Buying a plan clears the note again, as the
  // last line checks.
  expect(planOf('Eva').joinedWith).toBeUndefined()
  await buyProduct()
  expect(planOf('Eva').joinedWith).toBe('annCheck')
  await buyPlan(eva, 'annGold')
  expect(planOf('Eva').joinedWith).toBeUndefined()
})

test('a login buys nothing under an address that the seller has invited, until its mailed link was followed', async () => {
  await backend.service.run((context) => {
    // Gives her login a password of its own. Having a login under the address is still no proof
    // that the invitation in rob's mail has reached her.
    context.backendOnly.Logins.update('eva', { password: 'a hash' })
    const personalData = { name: 'Eva', surname: 'R.', email: 'eva@x.test' }
    const subscriptionData = { pendingInvitation: true }
    addClient(context, context.store.Professionals.get('rob')!, { personalData, subscriptionData, tags: [] })
  })
  const eva = await backend.open('eva')
  const buy = async () => {
    const setup = await saved(eva, 'pm_test_pays', 'rob')
    return eva.call('createInvoiceAddonIntent', { _id: 'robCheck' }, 'rob', setup)
  }
  await refused(buy(), 'invitation-first')
  // Stands for following the mailed link. It joins the invited record to her login, so she ends
  // with two records, one per professional, and not a third.
  await backend.service.run((context) => claimRecords(context, context.store.Users.get('eva')!))
  expect(await buy()).toBe('paid')
  expect(recordsOf('Eva')).toHaveLength(2)
})

test('a plan renews by the clock, and ends with its period once its client has cancelled it', async () => {
  const eva = await backend.open('eva')
  expect(await buyPlan(eva, 'annSilver')).toBe('trialing')
  expect(await charged()).toEqual([])
  // The free week ends on day 7 and the first paid month about day 37, so two charges of 2000 have
  // been made by day 45.
  await backend.moveClock({ days: 45 })
  const asked = { _subscriptionId: planOf('Eva').stripeSubscription!, canceledBy: 'Client' }
  await refused((await backend.open('rob')).call('stripeCancelSubscription', asked), 'not-found')
  await eva.call('stripeCancelSubscription', asked)
  // Read before the clock moves, since the end of the plan has to match the period that was
  // already paid for when she cancelled.
  const { current_period_end } = planOf('Eva')
  expect(planOf('Eva')).toMatchObject({ status: 'active', cancel_at_period_end: true, canceledBy: 'Client' })
  await backend.moveClock({ days: 60 })
  expect(planOf('Eva')).toMatchObject({ status: 'canceled', planActive: false, ended_at: current_period_end })
  expect([await charged(), welcomes()]).toEqual([['succeeded 2000', 'succeeded 2000'], 1])
})

test('a renewal that fails shows on the client, and ends the plan after the last attempt', async () => {
  // This card pays the first invoice and fails from then on. A month later the renewal is owed,
  // and 16 more days are enough for the attempts to run out.
  await buyPlan(await backend.open('eva'), 'annGold', 'pm_test_pays_once')
  await backend.moveClock({ days: 32 })
  expect(planOf('Eva').status).toBe('past_due')
  await backend.moveClock({ days: 16 })
  expect(planOf('Eva').status).toBe('canceled')
})

test('what is owed can still be paid when the plan has ended, and starts nothing again', async () => {
  const eva = await backend.open('eva')
  await buyPlan(eva, 'annGold', 'pm_test_pays_once')
  await backend.moveClock({ days: 60 })
  const pages = await openProviderPages()
  // The newest invoice is the unpaid renewal. Its id and address are taken now, because the
  // purchase below puts another invoice at the front of the list.
  const { id, hosted_invoice_url } = await atProvider(({ invoices }) => invoices.list()[0]!)
  expect(await pages.open(hosted_invoice_url)).toContain('<button>')
  // Leaves a new, unpaid plan on the record. Paying the old invoice afterwards settles that debt
  // only, and must neither start this plan nor revive the ended one.
  await buyPlan(eva, 'annGold', 'pm_test_declined')
  await pages.open(hosted_invoice_url, 'POST')
  pages.close()
  expect(await atProvider(({ invoices }) => invoices.get(id)!.status)).toBe('paid')
  expect(planOf('Eva')).toMatchObject({ status: 'incomplete', planActive: false })
})

test('of two plans that are bought in two windows at once, only one is charged', async () => {
  const eva = await backend.open('eva')
  // Both cards are saved before either plan is bought, as in two open windows. What counts is when
  // the setup was made: the second is refused after the first purchase, while one saved later is a
  // deliberate change of plan and goes through.
  const setups = [await saved(eva), await saved(eva)] as const
  await backend.moveClock({ minutes: 1 })
  const buy = (_id: string, setup: (typeof setups)[0]) =>
    eva.call('createSubscriptionIntent', { _id }, 'ann', undefined, setup)
  expect(await buy('annGold', setups[0])).toBe('active')
  await refused(buy('annSilver', setups[1]), 'plan-bought-meanwhile')
  expect([planOf('Eva').plan_name, await charged()]).toEqual(['Gold', ['succeeded 3000']])
  expect(await buy('annSilver', await saved(eva))).toBe('trialing')
})

test('whoever owes a payment gets no free trial in its place', async () => {
  const eva = await backend.open('eva')
  await buyPlan(eva, 'annGold', 'pm_test_pays_once')
  await backend.moveClock({ days: 32 })
  // Silver would normally start as trialing. With Gold's renewal unpaid it has to be charged at
  // once, or changing plans would be a way to put off paying.
  expect(await buyPlan(eva, 'annSilver')).toBe('active')
})

test('a new plan replaces the old one unless it is declined, and a deleted client pays no more', async () => {
  const eva = await backend.open('eva')
  await buyPlan(eva, 'annSilver')
  expect(await buyPlan(eva, 'annGold', 'pm_test_declined')).toBe('incomplete')
  expect(planOf('Eva')).toMatchObject({ plan_name: 'Silver', status: 'trialing' })
  await buyPlan(eva, 'annGold')
  const states = () => atProvider(({ subscriptions }) => subscriptions.list().map(({ status }) => status))
  // Newest first: the paid Gold, the declined Gold and Silver. The old plan ends only when its
  // replacement is paid, as the lines above show.
  expect(await states()).toEqual(['active', 'canceled', 'canceled'])
  await (await backend.open('ann')).call('removeClient', { clientId: recordsOf('Eva')[0]!._id })
  expect(await states()).toEqual(['canceled', 'canceled', 'canceled'])
})

test('whoever owes a payment is led to its invoice: a first one only if he has not tried another card', async () => {
  const eva = await backend.open('eva')
  const sam = { name: 'Sam', email: 'sam@x.test' }
  // Sam's first invoice stays unpaid, but he then pays with another card, so he must get no
  // reminder about it. Eva leaves hers open and should get one.
  await buyPlan(visitor, 'annGold', 'pm_test_declined', sam)
  await buyPlan(visitor, 'annGold', 'pm_test_pays_once', sam)
  await buyPlan(eva, 'annGold', 'pm_test_declined')
  const { data } = await eva.call('returnHostedInvoiceUrl', planOf('Eva').stripeCustomer!)
  await refused(eva.call('returnHostedInvoiceUrl', planOf('Sam').stripeCustomer!), 'not-found')

  // These kinds are sent in the course of ordinary purchases. Without them the list holds just the
  // mails about money that is owed.
  const others = ['confirmClient', 'message', 'paid']
  const mailed = () => backend.service.hidden.Mails.find({ kind: { $nin: others } }).map(({ to }) => to)
  expect(mailed()).toEqual([])
  await backend.moveClock({ hours: 1 })
  expect(mailed()).toEqual(['eva@x.test'])
  expect(lastMail().text).toContain(data[0]!.hosted_invoice_url)
  await backend.moveClock({ days: 32 })
  // Eva's plan never began, as she and Ann are told a day later.
  expect(mailed()).toEqual(['eva@x.test', 'eva@x.test', 'ann@x.test', 'sam@x.test'])
})

describe('a free trial', () => {
  const ten = voucherEntry({ name: 'Ten', sessions: '10' }, 'SUBPLAN', new Date())
  const vouchers = () => vouchersOf(recordsOf('Eva')[0]).length
  let eva: TestPage

  // Runs after the outer setup, so the backend is already filled. Both plans now have a free week
  // and a voucher for ten sessions, and these automations replace the welcome.
  beforeEach(async () => {
    eva = await backend.open('eva')
    await backend.service.run(({ store }) => {
      store.SubscriptionPlans.update('annSilver', { automations: [ten] })
      store.SubscriptionPlans.update('annGold', { automations: [ten], trialPeriod: 7 })
    })
  })

  test('is had once with a professional, and its voucher goes when another plan takes its place', async () => {
    // Opens a new page each time, to read the offer as it is sent to her now. Once she has had a
    // trial with ann, the other plan must not promise one either.
    const promised = async () => {
      const page = await backend.open('eva')
      await page.subscribe('subscriptionPlansById', 'annGold')
      return page.records.SubscriptionPlans.get('annGold')!.trialPeriod
    }
    expect(await promised()).toBe(7)
    expect(await buyPlan(eva, 'annSilver')).toBe('trialing')
    expect(await promised()).toBeUndefined()
    expect(await buyPlan(eva, 'annGold', 'pm_test_declined')).toBe('incomplete')
    expect([planOf('Eva').plan_name, vouchers()]).toEqual(['Silver', 1])
    // The count stays at 1 although Gold brings its own voucher, because the one from the unpaid
    // trial is taken away.
    expect([await buyPlan(eva, 'annGold'), vouchers()]).toEqual(['active', 1])
    // What is paid for stays.
    expect([await buyPlan(eva, 'annSilver'), vouchers()]).toEqual(['active', 2])
    expect(await charged()).toEqual(['succeeded 2000', 'succeeded 3000', 'failed 3000'])
  })

  describe('whose voucher has paid for two sessions', () => {
    // Numbers of participants in the two sessions, the one within the trial first.
    const booked = () =>
      ['during', 'after'].map((id) => backend.service.records.LiveSessions.get(id)!.participants.length)

    // Books one session for day 2 and one for day 9. The trial ends on day 7, so a test that moves
    // the clock by 8 days stands between them: the first has taken place and the second can still
    // be cancelled.
    async function tryAndBook(card?: TestCard): Promise<void> {
      await buyPlan(eva, 'annSilver', card)
      await backend.service.run((context) => {
        for (const [_id, days] of [
          ['during', 2],
          ['after', 9],
        ] as const) {
          context.store.LiveSessions.insert({
            ...{ _id, title: 'Yoga', owner: 'ann', team: 'ann', removed: false, createdAt: context.now },
            ...{ date: new Date(+context.now + days * dayMs), duration: 60, allDay: false },
            ...{ sessionType: 'face2face', public: true, useVoucher: true },
            ...{ participants: [], participantsLog: [], clientsQueue: [] },
          })
          book(context, [{ _id }], [recordsOf('Eva')[0]!._id])
        }
      })
    }

    test('leaves neither it nor the places to come when it ends without a payment', async () => {
      await tryAndBook()
      const { stripeSubscription: _subscriptionId } = planOf('Eva')
      await eva.call('stripeCancelSubscription', { _subscriptionId: _subscriptionId!, canceledBy: 'Client' })
      await backend.moveClock({ days: 8 })
      // No voucher is left and the later place is free again, but the session already held keeps
      // its participant.
      expect([vouchers(), booked()]).toEqual([0, [1, 0]])
    })

    test('gives no further session while its first payment fails, and the rest of them once it is made', async () => {
      // The trial begins despite the bad card, since nothing is charged until it ends.
      await tryAndBook('pm_test_declined')
      await backend.moveClock({ days: 8 })
      expect([planOf('Eva').status, booked()]).toEqual(['past_due', [1, 0]])
      const voucher = () => vouchersOf(recordsOf('Eva')[0])[0]
      // The voucher is set aside, not deleted. Two sessions were booked and the later one was
      // cancelled and given back, so only one counts as used.
      expect(voucher()).toMatchObject({ goToHistory: true, consumedSessions: 1 })
      const told = backend.service.hidden.Mails.find().slice(-2)
      expect(told.map(({ subject }) => subject)).toEqual([
        expect.stringContaining('free trial'),
        'Your booking for “Yoga” has been cancelled',
      ])

      const pages = await openProviderPages()
      const { hosted_invoice_url } = await atProvider(({ invoices }) => invoices.list()[0]!)
      await pages.open(hosted_invoice_url, 'POST')
      pages.close()
      expect(planOf('Eva').status).toBe('active')
      // Paying brings the same voucher back with its count, so nine of the ten sessions remain.
      expect(voucher()).toMatchObject({ goToHistory: false, consumedSessions: 1 })
    })
  })
})

describe('a plan that begins next Monday', () => {
  beforeEach(() =>
    backend.service.run(({ store }) => {
      // The welcome is kept beside the start date, so the tests can see whether it goes out on the
      // day the plan begins.
      const automations: Automation[] = [...welcome, { type: 'initiatePlan', startDate: 'nextMondaySP' }]
      store.SubscriptionPlans.update('annGold', { automations })
      // Silver loses its free week, so that it is active and paid from the moment it is bought.
      store.SubscriptionPlans.update('annSilver', { trialPeriod: false })
    }),
  )

  test('says so before, and is paid from then on', async () => {
    const day = await visitor.call('startOfPlan', 'annGold')
    expect([day?.getUTCDay(), await visitor.call('startOfPlan', 'annSilver')]).toEqual([1, undefined])
    expect(await buyPlan(visitor, 'annGold')).toBe('trialing')
    // The wait shows as trialing, but the plan is not active yet and the wait is not noted as a
    // free trial she has had.
    expect([planOf('Nina').planActive, planOf('Nina').hadTrial, await charged()]).toEqual([
      false,
      undefined,
      [],
    ])
    // Next Monday is at most seven days away, so eight days reach it on whatever weekday the test
    // runs.
    await backend.moveClock({ days: 8 })
    expect([planOf('Nina').planActive, await charged()]).toEqual([true, ['succeeded 3000']])
  })

  test('is paid at once when its professional begins it earlier', async () => {
    await buyPlan(visitor, 'annGold')
    const ann = await backend.open('ann')
    const clientId = recordsOf('Nina')[0]!._id
    await ann.call('stripeInitiateService', { clientId, initServiceFromPt: true }, true)
    expect([planOf('Nina').planActive, planOf('Nina').status, await charged()]).toEqual([
      true,
      'active',
      ['succeeded 3000'],
    ])
    // Passes the Monday on which the plan would have begun, to make sure that it is not charged a
    // second time then.
    await backend.moveClock({ days: 8 })
    expect(await charged()).toHaveLength(1)
  })

  test.each<[TestCard, string, number]>([
    ['pm_test_pays', 'Gold', 1],
    ['pm_test_declined', 'Silver', 0],
  ])('leaves the present one until then; by %s she has %s afterwards', async (card, plan, welcomed) => {
    const eva = await backend.open('eva')
    await buyPlan(eva, 'annSilver')
    // Silver sends a welcome of its own, so only the difference shows what Gold has sent.
    const before = welcomes()
    expect(await buyPlan(eva, 'annGold', card)).toBe('trialing')
    expect(planOf('Eva')).toMatchObject({ plan_name: 'Silver', planActive: true, nextPlan: { name: 'Gold' } })
    expect(await charged()).toEqual(['succeeded 2000'])
    await backend.moveClock({ days: 8 })
    expect(planOf('Eva')).toMatchObject({ plan_name: plan, planActive: true, status: 'active' })
    expect([planOf('Eva').nextPlan, welcomes() - before]).toEqual([undefined, welcomed])
    // Whichever plan wins, the other must have ended with the provider too, or both would go on
    // being charged.
    expect(
      await atProvider(({ subscriptions }) => subscriptions.list().filter((one) => !one.ended_at)),
    ).toHaveLength(1)
    if (plan === 'Silver') expect(lastMail().text).toContain('“Silver” simply continues')
  })

  test.each<[TestCard, string, number[]]>([
    ['pm_test_pays', 'Gold', [3000]],
    ['pm_test_declined', 'Silver', [3000, 2000]],
  ])('asks only for the days before it when the present one is renewed (%s)', async (card, plan, then) => {
    const eva = await backend.open('eva')
    await buyPlan(eva, 'annSilver')
    // Sets Gold's start three days after Silver's current period ends, as a day of the month.
    // Silver thus has to renew once for just those three days.
    const dayStart = String(clockIn('UTC', planOf('Eva').current_period_end!).add(3, 'day').date())
    // Day 25 is still before Silver's renewal. The 15 days further down then pass both that
    // renewal and Gold's start.
    await backend.moveClock({ days: 25 })
    await backend.service.run(({ store }) =>
      store.SubscriptionPlans.update('annGold', {
        automations: [{ type: 'initiatePlan', startDate: 'dayMonth', dayStart }],
      }),
    )
    await buyPlan(eva, 'annGold', card)
    await backend.moveClock({ days: 15 })
    expect(planOf('Eva')).toMatchObject({ plan_name: plan, status: 'active' })
    const amounts = await atProvider(({ charges }) => charges.list().map(({ amount }) => amount))
    // The list is newest first, so its last two entries are the oldest: the share for the few
    // days, then Silver's first 2000. Three days of a 30-day month come to about 200.
    const [share, first] = amounts.slice(-2)
    // The rest belongs to the start date. With a bad card it holds the failed 3000 for Gold as
    // well as the 2000 with which Silver goes on, sorted because their order does not matter here.
    expect([amounts.slice(0, -2).toSorted((a, b) => b - a), first]).toEqual([then, 2000])
    // Two or three days of a month.
    expect(share! > 0 && share! < 250).toBe(true)
  })

  test('never begins for whoever has cancelled meanwhile', async () => {
    const eva = await backend.open('eva')
    await buyPlan(eva, 'annSilver')
    await buyPlan(eva, 'annGold')
    const { stripeSubscription: _subscriptionId } = planOf('Eva')
    // Cancels Silver, which is still the plan on her record. The waiting Gold must go with it, so
    // the first 2000 remains the only charge.
    await eva.call('stripeCancelSubscription', { _subscriptionId: _subscriptionId!, canceledBy: 'Client' })
    await backend.moveClock({ days: 40 })
    expect([planOf('Eva').status, await charged()]).toEqual(['canceled', ['succeeded 2000']])
  })
})

test('an account is connected only with the state that its professional was given, and is reviewed first', async () => {
  const [noa, rob] = [await backend.open('noa'), await backend.open('rob')]
  const code = await backend.service.run((context) =>
    openAccount(context, { name: 'Noa', email: '', country: 'DE' }),
  )
  const state = await noa.call('createStripeConnectState')
  // Neither her own id nor a genuine state given to rob may pass. Otherwise somebody could be led
  // to connect an account that another person chose.
  for (const forged of ['noa', await rob.call('createStripeConnectState')]) {
    await refused(noa.call('stripeConnectAccount', { code, state: forged }), 'invalid-connect-link')
  }
  await noa.call('stripeConnectAccount', { code, state })
  // A state works once, so the same link cannot be replayed.
  await refused(noa.call('stripeConnectAccount', { code, state }), 'invalid-connect-link')
  const paymentsData = () => backend.service.records.Professionals.get('noa')!.paymentsData
  // The connected account starts out disabled and cannot be paid into until the provider's check
  // is through, a minute later. The two rates are those of the account's country, DE.
  expect(paymentsData()).toMatchObject({ disabled: true, stripeTax: [{ percentage: 19 }, { percentage: 7 }] })
  await refused(visitor.call('createPaymentIntent', { profId: 'noa' }), 'no-payment-account')
  await backend.moveClock({ minutes: 1 })
  expect(paymentsData()?.disabled).toBe(false)
})

test('a coupon for one is given once, also while its payment is open, and its buyer may try another card', async () => {
  await addCoupon({ id: 'ONE', percent_off: 50, max_redemptions: 1 })
  const eva = await backend.open('eva')
  const buy = async (page: TestPage, card?: TestCard) =>
    page.call('createSubscriptionIntent', { _id: 'annGold' }, 'ann', form, await saved(page, card), 'ONE')
  // The open attempt holds the coupon's only use. The visitor is therefore refused, while Eva can
  // use it again with another card: half of 3000 gives both charges of 1500.
  expect(await buy(eva, 'pm_test_declined')).toBe('incomplete')
  await refused(buy(visitor), 'invalid-coupon')
  expect(await buy(eva)).toBe('active')
  expect(await charged()).toEqual(['succeeded 1500', 'failed 1500'])
})

test('an open invoice is paid once on the provider’s own page, and the plan begins', async () => {
  // The name contains markup, to check that the invoice page escapes it.
  await buyPlan(visitor, 'annGold', 'pm_test_declined', { name: '<Nina>' })
  const { open, close } = await openProviderPages()
  const { hosted_invoice_url, invoice_pdf } = await atProvider(({ invoices }) => invoices.list()[0]!)

  expect(await open(hosted_invoice_url, 'POST')).not.toContain('<Nina>')
  // Paying the same invoice again must change nothing: there is still one successful charge and
  // one welcome.
  await open(hosted_invoice_url, 'POST')
  expect(await charged()).toEqual(['succeeded 3000', 'failed 3000'])
  expect([planOf('<Nina>').status, planOf('<Nina>').planActive, welcomes()]).toEqual(['active', true, 1])
  expect(await open(invoice_pdf)).toContain('(Total: EUR 30.00)')
  const login = await atProvider((account) => account.loginLink())
  expect(await open(login)).toContain('EUR 29.25')
  await backend.moveClock({ hours: 1 })
  // The login link stops working within the hour, so an old one no longer shows any amounts.
  expect(await open(login)).not.toContain('EUR')
  close()
})

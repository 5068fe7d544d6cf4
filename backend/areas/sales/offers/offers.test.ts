/*
 * Checks how plans, products and coupons are created, edited, listed, deleted and repriced, by
 * calling the methods through the pages of five staff members. One backend serves the whole run,
 * so records made by one test are still there for the next, and a test that changes a setting has
 * to put it back. Results are read either from the store of the service or from what a page has
 * received.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import type { ArgumentOf } from '@/records'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { refused } from '@backend/testing/refused'

/**
 * Two teams and a loner: ann leads bob and sells in euros, paz leads pia and sells in Chilean
 * pesos, and 'new' has no payment account. Accounts are connected for the leaders alone, since a
 * team sells through its leader's. The colab setting of paz is what keeps pia from selling.
 */
function fill(context: Context): void {
  addStaff(context, 'ann')
  addStaff(context, 'bob', { leader: 'ann' })
  addStaff(context, 'paz', {
    preferences: { payments: { currency: 'clp' }, colab: { accessPlanAndProducts: false } },
  })
  addStaff(context, 'pia', { leader: 'paz' })
  addStaff(context, 'new')
  for (const leader of ['ann', 'paz']) connectTestAccount(context, leader)
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage, bob: TestPage, paz: TestPage, pia: TestPage, newcomer: TestPage
// Promise.all keeps the order of the names, whichever page opens first, so each page lands in its
// own variable. The cast is needed because map gives an array without a fixed length.
beforeAll(async () => {
  backend = await startTestBackend(fill)
  ;[ann, bob, paz, pia, newcomer] = (await Promise.all(
    ['ann', 'bob', 'paz', 'pia', 'new'].map((who) => backend.open(who)),
  )) as [TestPage, TestPage, TestPage, TestPage, TestPage]
})
afterAll(() => backend.stop())

const terms = { currency: 'eur', taxName: 'No tax', taxStripeId: 'none', automations: [] }
const gold = { ...terms, name: 'Gold', price: 49.9, frecuency: '1' }
/**
 * Reads the record from the service itself, so a test also sees fields that a page may not
 * receive.
 */
const stored = (id: string) => backend.service.records.SubscriptionPlans.get(id)!

describe('a plan', () => {
  test('is known to the provider, and keeps its terms whatever an edit sends', async () => {
    const id = await ann.call('addSubscriptionPlan', { ...gold, firstMonthExtra: 20, trialPeriod: 30 })
    const before = stored(id)
    expect(before).toMatchObject({
      team: 'ann',
      stripePlan: expect.any(String),
      stripeProduct: expect.any(String),
    })
    // Sends the whole stored record back with changed terms and a changed owner and team. Just the
    // name may get through.
    const tampered = { ...before, name: 'Golden', price: 1, trialPeriod: 90, owner: 'bob', team: 'paz' }
    await bob.call('updateSubscriptionPlan', tampered)
    expect(stored(id)).toEqual({ ...before, name: 'Golden', image: '', updatedAt: expect.any(Date) })
    // Refused although the sent team is 'paz': the team of the stored plan decides, not the one in
    // the argument.
    await refused(paz.call('updateSubscriptionPlan', tampered))
  })

  // Each row lays one fault over the valid gold plan, so the reason given can come from nothing
  // else.
  test.each<[Partial<ArgumentOf<'addSubscriptionPlan'>>, string]>([
    [{ price: 0 }, 'invalid-price'],
    [{ firstMonthExtra: 9.999 }, 'invalid-price'],
    [{ currency: 'usd' }, 'invalid-argument'],
    [{ frecuency: '1.5' }, 'invalid-argument'],
    [{ taxStripeId: 'somebody else’s' }, 'not-found'],
    [{ automations: [{ type: 'archiveClient', days: '3' }] }, 'invalid-argument'],
  ])('with %j is refused', (fault, reason) =>
    refused(ann.call('addSubscriptionPlan', { ...gold, ...fault }), reason),
  )

  // The last call sends the same plan that pia was refused, which shows that the refusal was due
  // to her rights and not to the terms.
  test('needs whole pesos, the right to sell, and an account', async () => {
    const inPesos = { ...gold, currency: 'clp', price: 4990 }
    await refused(paz.call('addSubscriptionPlan', { ...inPesos, price: 4990.5 }), 'invalid-price')
    await refused(pia.call('addSubscriptionPlan', inPesos))
    await refused(newcomer.call('addSubscriptionPlan', gold), 'no-payment-account')
    await paz.call('addSubscriptionPlan', inPesos)
  })

  test('names a web address, which stands in invitations, only once its seller has confirmed his own', async () => {
    // The argument is the new value of the mark: confirm(true) makes the address unconfirmed, and
    // confirm() clears the mark. The test ends with it cleared, since later tests sell as ann too.
    const confirm = (unconfirmed?: true) =>
      backend.service.run(({ store }) => store.Users.update('ann', { unconfirmed }))
    const parcel = { ...gold, name: 'Your parcel: evil.com/pay' }
    await confirm(true)
    await refused(ann.call('addSubscriptionPlan', parcel), 'name-with-address')
    await confirm()
    await ann.call('addSubscriptionPlan', parcel)
  })

  test('is deleted by the professional, and is then on offer to nobody', async () => {
    const [plan, other] = [
      await ann.call('addSubscriptionPlan', gold),
      await ann.call('addSubscriptionPlan', gold),
    ]
    // Eva is offered both plans and Leo just the one to be deleted. So Eva goes on waiting with
    // one offer left, while Leo's list becomes empty and his waiting ends.
    const offered = { eva: [{ plan }, { plan: other }], leo: [{ plan }] }
    await backend.service.run(({ store, now }) => {
      for (const [_id, offeredPlans] of Object.entries(offered)) {
        store.Clients.insert({
          _id,
          createdAt: now,
          personalData: { name: _id, surname: '', email: '' },
          subscriptionData: { professionalId: 'ann', waitingForOfferedPlan: true, offeredPlans },
        })
      }
    })
    // Bob may edit a plan of his team, as shown above, but not delete one that belongs to his
    // leader.
    await refused(bob.call('updateRemovedPlanField', plan))
    await ann.call('updateRemovedPlanField', plan)
    // The record stays in the store and is merely marked.
    expect(stored(plan).removed).toBe(true)
    expect(
      ['eva', 'leo'].map((id) => backend.service.records.Clients.get(id)!.subscriptionData),
    ).toMatchObject([
      { waitingForOfferedPlan: true, offeredPlans: [{ plan: other }] },
      { waitingForOfferedPlan: false, offeredPlans: [] },
    ])
  })
})

test('products keep their price as typed, and are listed by its worth', async () => {
  const add = (name: string, price: string) => bob.call('addAddonProduct', { ...terms, name, price })
  // The prices are chosen so that order as text and order by number differ. As text, '100',
  // '19.10' and '19.15' would be the first three; by worth they are 9, 19.10 and 19.15.
  for (const price of ['100', '19.9', '19.10', '19.15', '9']) await add(`Pack ${price}`, price)
  await add('Assessment', '50')
  // At 10 this pack would come second in the list if deleted products were still shown.
  await bob.call('daleteAddonProduct', await add('Pack of the past', '10'))
  await ann.subscribe('allActiveAddonsForProfessional', {
    search: 'pack',
    toSkip: 0,
    limit: 3,
    sort: { price: 1 },
  })
  const prices = ann.records.Addons.find({}).map(({ price }) => price)
  // Compared as sets, because the test is about which three products the limit lets through, not
  // about their order in the page's records.
  expect(new Set(prices)).toEqual(new Set(['9', '19.10', '19.15']))
})

describe('a coupon', () => {
  // The percentage is text, as a form may send it, and is expected back as the number 20.
  const summer = { id: 'verano20', percent_off: '20', duration: 'once' } as const

  test('is kept once, in capitals, on its own team’s account', async () => {
    await bob.call('addCouponToStripe', summer)
    await refused(ann.call('addCouponToStripe', summer), 'Coupon already exists.')
    expect(await ann.call('stripeCouponList')).toMatchObject([
      { id: 'VERANO20', percent_off: 20, valid: true },
    ])
    // Two different ways to an empty list: paz has an account without coupons, while the newcomer
    // has no account at all.
    expect([await paz.call('stripeCouponList'), await newcomer.call('stripeCouponList')]).toEqual([[], []])
    // Bob could add the coupon, but deleting takes the team's leader.
    await refused(bob.call('stripeCouponDelete', 'VERANO20'))
    await ann.call('stripeCouponDelete', 'VERANO20')
    expect(await ann.call('stripeCouponList')).toEqual([])
  })

  // The faults are laid over summer, which already has a percentage. So amount_off alone makes two
  // reductions, and the row about 'usd' has to unset percent_off to leave the currency as its
  // single fault. A redeem_by of 1 is one second after the start of 1970, long over.
  test.each<[Partial<ArgumentOf<'addCouponToStripe'>>, string]>([
    [{ id: 'AÑO!' }, "Can't use special caracters"],
    [{ percent_off: '101' }, 'invalid-argument'],
    [{ amount_off: 500, currency: 'eur' }, 'invalid-argument'],
    [{ percent_off: undefined, amount_off: 500, currency: 'usd' }, 'invalid-argument'],
    [{ duration: 'repeating' }, 'invalid-argument'],
    [{ redeem_by: 1 }, 'invalid-argument'],
  ])('with %j is refused', (fault, reason) =>
    refused(ann.call('addCouponToStripe', { ...summer, ...fault }), reason),
  )
})

test('after a change of currency an offer is for sale to nobody until it is priced anew', async () => {
  const plan = await ann.call('addSubscriptionPlan', { ...gold, visibleAllClients: true })
  const pack = await ann.call('addAddonProduct', { ...terms, name: 'Pack', price: '30' })
  // The newcomer belongs to another team and so sees the plan as an outsider. A plan that isn't
  // for sale gives no error, just no record, hence the pair of error and price.
  const shown = async (id: string) => {
    const { state, stop } = await newcomer.subscribe('subscriptionPlansById', id)
    stop()
    return [state.error, newcomer.records.SubscriptionPlans.get(id)?.price]
  }
  const isListed = async () =>
    (await ann.call('subscriptionPlans.getListActives')).some(({ _id }) => _id === plan)
  expect([await shown(plan), await isListed()]).toEqual([[undefined, 49.9], true])
  const newTerms = { ...terms, currency: 'gbp', price: 45, frecuency: '1' }
  // A function, so that each call sends the plan as it is stored at that moment.
  const edited = () => ({ ...stored(plan), newTerms })
  // Pounds are refused as long as the leader's own currency is still the euro.
  await refused(ann.call('updateSubscriptionPlan', edited()), 'invalid-argument')

  await ann.call('saveCurrencyType', { selectedCurrency: 'gbp' })
  expect([await shown(plan), await isListed()]).toEqual([[undefined, undefined], false])
  const before = stored(plan)
  await ann.call('updateSubscriptionPlan', edited())
  expect(stored(plan)).toMatchObject({ price: 45, currency: 'gbp', stripeProduct: before.stripeProduct })
  // The new price gets a new plan at the provider, while the product there stays the same.
  expect(stored(plan).stripePlan).not.toBe(before.stripePlan)
  expect([await shown(plan), await isListed()]).toEqual([[undefined, 45], true])

  const product = { ...terms, name: 'Pack', newTerms: { ...terms, currency: 'gbp', price: '25' } }
  await ann.call('updateAddonProduct', pack, product)
  expect(backend.service.records.Addons.get(pack)).toMatchObject({ price: '25', worth: 25, currency: 'gbp' })
  // Puts the euro back, because the backend is shared and the terms above are in euros.
  await ann.call('saveCurrencyType', { selectedCurrency: 'eur' })
})

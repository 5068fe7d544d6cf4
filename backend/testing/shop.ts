/*
 * Starts a test backend with a small shop in it and returns the means to buy there. People and
 * payment accounts are set up while the backend starts. The plans and the check-up follow through
 * Ann's own calls, because they need the id of a tax rate that her connected account brought. A
 * purchase runs the checkout code directly in the service and looks up buyer and product at that
 * moment.
 */
import type { TestCard } from '@/records/sales/testCards'
import { subscribe } from '@backend/areas/billing/subscriptions/subscriptions'
import { sellProduct } from '@backend/areas/checkout/products'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { addAccount, addStaff, startTestBackend } from '.'
import { connectTestAccount } from './payments'

/**
 * Ann in Mexico City, with her collaborator Col and four clients, sells the plans Gold (50) and Silver (30) and a check-up
 * (20), with 21 % tax. Prices are so many times `unit`. Rob sells too; Noa has no account.
 */
export async function openShop(currency = 'eur', unit = 1) {
  const backend = await startTestBackend((context) => {
    addStaff(context, 'ann', {
      preferences: { payments: { currency }, settings: { timeZone: 'America/Mexico_City' } },
    })
    addStaff(context, 'col', { leader: 'ann' })
    addStaff(context, 'rob')
    addStaff(context, 'noa')
    // Both must have been added before, since connectTestAccount reads the professional back from
    // the store.
    for (const seller of ['ann', 'rob']) connectTestAccount(context, seller)
    for (const name of ['eva', 'tom', 'ida', '=max']) {
      // Only the login and the address lose the sign: the client is still called "=max", but his
      // account is "max".
      const login = name.replace('=', '')
      addAccount(context, login, 'client')
      addClient(context, context.store.Professionals.get('ann')!, {
        personalData: { name, surname: 'Ro', email: `${login}@x.test` },
        subscriptionData: { collaboratorId: name === 'eva' ? ['col'] : [] },
        tags: [],
      })
    }
  })
  const { Professionals, Clients, SubscriptionPlans, Addons } = backend.service.records
  const ann = await backend.open('ann')
  const { stripe_user_id, stripeTax } = Professionals.get('ann')!.paymentsData!
  const taxStripeId = stripeTax!.find(({ percentage }) => percentage === 21)!.stripe_taxRate
  const terms = { currency, taxName: 'IVA', taxStripeId, automations: [] }
  await ann.call('addSubscriptionPlan', {
    ...terms,
    name: 'Gold',
    price: 50 * unit,
    frecuency: '1',
    firstMonthExtra: 60 * unit,
  })
  await ann.call('addSubscriptionPlan', { ...terms, name: 'Silver', price: 30 * unit, frecuency: '1' })
  // Unlike a plan, an add-on takes its price as text: with a `unit` of 100 it is "2000".
  await ann.call('addAddonProduct', { ...terms, name: 'Check', price: String(20 * unit) })

  const planId = (name: string) => SubscriptionPlans.findOne({ name })!._id

  const clientOf = (userId: string) => Clients.findOne({ userId })!

  function buy(
    buyer: string,
    name: 'Gold' | 'Silver' | 'Check',
    payment_method: TestCard = 'pm_test_pays',
    coupon?: string,
  ) {
    const payment = { payment_method, coupon }
    return backend.service.run((context) =>
      name === 'Check'
        ? sellProduct(context, clientOf(buyer), Addons.findOne({ name })!, payment)
        : subscribe(context, clientOf(buyer), SubscriptionPlans.findOne({ name })!, payment),
    )
  }

  return { backend, ann, stripeAccount: stripe_user_id!, planId, buy, clientOf }
}

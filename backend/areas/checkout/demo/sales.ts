import type { Client } from '@/records'
import { voucherOf } from '@/records/sales'
import { fromSeconds, type ProviderSubscription } from '@/records/sales/provider'
import { accountFor } from '@backend/areas/billing/subscriptions/customers'
import { followSubscription, subscribe } from '@backend/areas/billing/subscriptions/subscriptions'
import { archive } from '@backend/areas/clients/archiving'
import { payingClients } from '@backend/areas/clients/demo/clients'
import { startPlanAt } from '@backend/areas/sales/automations/planStart'
import { giveSoldVoucher } from '@backend/areas/vouchers/giving'
import type { Demo } from '@backend/demo'
import { dayMs, hourMs, type Context } from '@backend/engine'
import { paymentProvider } from '@backend/outside/payments'
import { sellProduct } from '../products'
import { stories, type Story } from './stories'

type Buyer = ReturnType<typeof payingClients>[number]

/** Runs `act` at a moment of the past, with the client's record as it is then. */
type At = (moment: Date, act: (context: Context, client: Client) => void) => void

/**
 * Some months of sales. They run in the order of their times, so that invoice numbers and payouts are in order too.
 */
export function fillSales(demo: Demo): void {
  const waiting: { moment: Date; clientId: string; act: Parameters<At>[1] }[] = []
  for (const buyer of payingClients(demo)) {
    const at: At = (moment, act) =>
      moment <= demo.now && waiting.push({ moment, clientId: buyer.client._id, act })
    buyPlan(demo, buyer, at)
    buyProduct(demo, buyer, at)
    const { archivedAt } = buyer.client.subscriptionData
    if (archivedAt) at(archivedAt, archiveAgain)
  }
  while (waiting.length > 0) {
    const { moment, clientId, act } = waiting.sort((a, b) => +b.moment - +a.moment).pop()!
    const client = demo.store.Clients.get(clientId)!
    act(demo.as(client, moment), client)
  }
  paymentProvider(demo).payOut()
}

/** Buying a plan has made the archived client active again, so he is archived once more. */
const archiveAgain: Parameters<At>[1] = (context, { _id }) => archive(context, _id)

/**
 * Buys a plan for a client. Of its automations only the voucher of the running period is given, since other parts of
 * the demo fill chats and tags.
 */
function buyPlan(demo: Demo, { client: { subscriptionData, createdAt }, story, place }: Buyer, at: At): void {
  const monthly = { team: subscriptionData.professionalId, frecuency: '1' }
  const plans = demo.store.SubscriptionPlans.find(monthly, { sort: { createdAt: -1 } })
  const plan = plans[place % plans.length]!
  const monthsHere = Math.floor((+demo.now - +createdAt) / (31 * dayMs))
  const months = Math.max(1, Math.min(monthsHere, 1 + ((5 + place * 3) % 8)))
  const {
    bought,
    card = 'pm_test_pays',
    trialDays,
    cancelled,
    starts,
  }: Story = stories[story](demo, months, place)

  function goOn(context: Context, client: Client): void {
    const { stripeSubscription } = context.store.Clients.get(client._id)!.subscriptionData
    const subscription = accountFor(context, client).subscriptions.catchUp(stripeSubscription!)
    followSubscription(context, subscription)
    if (subscription.next_change) at(fromSeconds(subscription.next_change), goOn)
    const voucher = voucherOf(plan)
    if (voucher && isRunningPeriod(demo, subscription))
      giveSoldVoucher(context, client._id, voucher, plan._id)
  }

  at(bought, (context, client) => {
    const sold = { ...plan, automations: [], trialPeriod: trialDays ?? plan.trialPeriod }
    const coupon = client.personalData.name === 'Eva' ? 'FAMILIA' : undefined
    subscribe(context, client, sold, { payment_method: card, coupon })
    if (starts) startPlanAt(context, client._id, starts)
    goOn(context, client)
  })
  if (!cancelled) return
  at(cancelled, (context, client) => {
    const _subscriptionId = client.subscriptionData.stripeSubscription!
    demo.as(client, context.now).call('stripeCancelSubscription', { _subscriptionId, canceledBy: 'Cliente' })
  })
}

function isRunningPeriod({ now }: Demo, { status, current_period_end }: ProviderSubscription): boolean {
  return status === 'active' && fromSeconds(current_period_end) > now
}

/** Every third client with a running plan buys a product too, and one of them gets a part of its price back. */
function buyProduct(demo: Demo, { client: { subscriptionData }, story, place }: Buyer, at: At): void {
  const { professionalId: team, unreadPurchases } = subscriptionData
  if (story !== 'running' || (place % 3 !== 1 && !unreadPurchases)) return
  const products = demo.store.Addons.find({ team })
  const product = products[Math.floor(place / 3) % products.length]!
  const hoursAgo = unreadPurchases ? place / 4 : 24 * (2 + ((place * 11) % 27))
  const bought = new Date(+demo.now - hoursAgo * hourMs)
  at(bought, (context, client) => {
    const automations = product.automations.filter(({ type }) => type === 'sessionsBonus')
    sellProduct(context, client, { ...product, automations }, { payment_method: 'pm_test_pays' })
    context.store.Clients.update(client._id, { 'subscriptionData.unreadPurchases': unreadPurchases })
  })
  if (place !== 10) return
  at(new Date(+bought + dayMs), (context, client) => {
    const { invoices, creditNotes } = accountFor(context, client)
    const his = invoices.list({ customer: client.subscriptionData.stripeCustomer })
    creditNotes.create(his.find(({ metadata }) => metadata.offerId === product._id)!.id, 1500)
  })
}

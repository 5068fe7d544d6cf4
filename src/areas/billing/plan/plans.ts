import { withoutPlan, type Client, type ClientSubscriptionData } from '@/records'
import { mayTryFree, type SubscriptionPlan } from '@/records/sales'
import { termsText, trialText } from '@/shell/words/prices'

/**
 * All plans but the client's present one, the last changed first. If several match that one by name and price, the
 * one changed longest ago is taken for it. A plan that has ended can be offered again.
 */
export function planOfferChange(
  plans: SubscriptionPlan[],
  { plan_name, plan_price, ended_at }: Pick<ClientSubscriptionData, 'plan_name' | 'plan_price' | 'ended_at'>,
): SubscriptionPlan[] {
  const sorted = plans.toSorted((a, b) => +b.updatedAt - +a.updatedAt)
  if (plan_name === withoutPlan.guest || ended_at) return sorted
  const his = sorted.findLast(({ name, price }) => name === plan_name && Number(price) === Number(plan_price))
  return sorted.filter((plan) => plan !== his)
}

/**
 * The plan's terms for this client, in one line: "Gold -- 20€ the first time, then 49.90€ a month -- 7 days free to
 * try".
 */
export function planDataHelper(plan: SubscriptionPlan | undefined, client: Client): string {
  if (!plan) return ''
  const trial = mayTryFree(client) && plan.trialPeriod
  return [plan.name, termsText(plan), trial && trialText(trial)].filter(Boolean).join(' -- ')
}

/*
 * Derives terms from each plan of the demo's coach that has not been removed, and stores them all
 * with one call.
 */
import type { Demo } from '@backend/demo'

/** The coach's collaborators get two fifths of what their clients pay. */
export function fillReportTerms(demo: Demo): void {
  const { coach } = demo.teams
  // Terms travel as text in whole units: a price of 42 gives 16.8 and so "17".
  const share = (price: number) => String(Math.round(price * 0.4))
  const plans = demo.store.SubscriptionPlans.find({ team: coach._id, removed: false })
  const terms = plans.map(({ _id, price, firstMonthExtra, frecuency }) => [
    _id,
    {
      ...(firstMonthExtra && { colabFirstPrice: share(firstMonthExtra) }),
      colabPrice: share(price),
      numTask: String(12 * Number(frecuency)),
      numNutriPlan: frecuency,
    },
  ])
  demo.as(coach, demo.now).call('updateConfigInform', { configInform: Object.fromEntries(terms) })
}

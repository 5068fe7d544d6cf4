import type { Demo } from '@backend/demo'

/** Beside the sales: offers that wait for an answer, and a plan that has been given a coupon. */
export function fillClientOffers(demo: Demo): void {
  const { store, teams } = demo
  const team = teams.coach._id
  const coach = demo.as(teams.coach)
  const client = (name: string) =>
    store.Clients.findOne({ 'subscriptionData.professionalId': team, 'personalData.name': name })!

  for (const [name, plan] of [
    ['Álvaro', 'Entrenamiento personal'],
    ['Álvaro', 'Trimestral VIP'],
    ['Noelia', 'Nutrición y hábitos'],
  ] as const) {
    coach.call(
      'sendPlanToActiveGuest',
      client(name)._id,
      store.SubscriptionPlans.findOne({ team, name: plan })!._id,
    )
  }
  const { stripeSubscription } = client('Pablo').subscriptionData
  coach.call('stripeUpdateCouponSubscription', stripeSubscription!, 'AMIGO20')
}

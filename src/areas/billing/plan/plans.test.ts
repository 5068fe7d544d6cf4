// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { SubscriptionPlan } from '@/records/sales'
import { planOfferChange } from './plans'

/**
 * The row index becomes the day of January 2030, so each plan was changed a day after the one
 * before it, and "odd" is the latest.
 */
const plans = [
  ['old', 'Gold', 49.99],
  ['twin', 'Gold', 49.99],
  ['dear', 'Gold', 59.99],
  ['odd', 'Invitado', 0],
].map(
  ([_id, name, price], day) => ({ _id, name, price, updatedAt: new Date(2030, 0, day) }) as SubscriptionPlan,
)

// At 49.99 both "old" and "twin" match; "old" was changed longest ago and is left out.
test.each([
  ['Gold', 49.99, 'odd dear twin'],
  ['Gold', 59.99, 'odd twin old'],
  ['Gold', 10, 'odd dear twin old'],
  ['Invitado', 0, 'odd dear twin old'],
])('who pays %s at %s can be offered: %s', (plan_name, plan_price, offered) => {
  const idsFor = (plan: Parameters<typeof planOfferChange>[1]) =>
    planOfferChange(plans, plan).map(({ _id }) => _id)
  expect(idsFor({ plan_name, plan_price })).toEqual(offered.split(' '))
  // An ended plan leaves nothing out, so all four come back.
  expect(idsFor({ plan_name, plan_price, ended_at: new Date() })).toHaveLength(plans.length)
})

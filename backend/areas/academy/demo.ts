/*
 * Gives the demo's coach one academy course through the same steps as a real purchase, from
 * checkout to `coursePaid`, dated 20 days back, then marks its first lesson as completed.
 */
import type { Demo } from '@backend/demo'
import { payCheckout } from '@backend/outside/payments/local/checkouts'
import { ledgerOf, platformAccountId } from '@backend/outside/payments/local/ledger'
import { coursePaid } from './purchases'

/** The coach has bought one course, and watched its first lesson. */
export function fillAcademy(demo: Demo): void {
  const course = demo.settings.academy.courses.at(-1)
  if (!course) return
  const coach = demo.as(demo.teams.coach, demo.day(-20))
  const id = coach.call('createCheckoutSessionAcademy', course)
  const ledger = ledgerOf(coach, platformAccountId)
  const checkout = ledger.checkouts.need(id)
  payCheckout(ledger, checkout, 'pm_test_pays')
  // `payCheckout` is given only the ledger and the checkout, so the course is granted here.
  coursePaid(coach, checkout)
  demo.store.Professionals.update(demo.teams.coach._id, {
    'academyData.videoCourseCompleted': course.sessions.slice(0, 1).map(({ url }) => url!),
  })
}

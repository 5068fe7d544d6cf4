import { clientDestination, daySender, openPlanEditor, planDrafts, resumeQuestion } from '@/areas/nutrition'
import { taskDate } from '@/records/planning'
import { asksToResume } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'

/**
 * Offers to continue a nutrition plan that was written for a day of this client's calendar and left unsaved. It is added
 * on that day only, without the repetitions.
 */
export async function offerPlanResume(clientId: string): Promise<void> {
  const unsaved = planDrafts.latest(({ within }) => within?.clientId === clientId && !!within.day)
  if (!unsaved) return
  const { destination: place, value: plan } = unsaved
  if (!(await asksToResume(resumeQuestion(plan)))) return planDrafts.discard(place)

  const { day, template } = place.within as { day: string; template?: string }
  const date = taskDate(getTimeZone(), 'nutritionPlan', day)
  const after = (planId: string) => daySender(clientId)(planId, [date])
  const original = template && (await qvCall('getNutriPlanById', template))
  await openPlanEditor(clientDestination(clientId, { template, day, after }), original || undefined)
}

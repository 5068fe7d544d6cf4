/*
 * Sends one calendar event per date, all at once, and sums up the failures in a single error. The
 * returned function shares `stored` and `seriesIds` between its calls, so a retry has to use the
 * same sender: a new one would send every date again.
 */
import { refuse } from '@/records'
import { isShownToClient, planOf } from '@/records/nutrition'
import { dayIn, daysRepeatText, type RecurrenceChoice } from '@/records/planning'
import { reasonText } from '@/shell/kit'
import { caller, Clients, qvCall } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import { randomId } from '@/store'

/**
 * Adds one of the client's plans to his calendar on each of the dates. If some fail, pressing the button again sends
 * only those that are still missing.
 */
export function daySender(clientId: string) {
  const stored = new Set<string>()
  const seriesIds = new Map<string, string>()

  // Without an end date of its own, the series ends on the last of `dates`, which must then not be
  // empty. A retry with the same plan, weekdays and last day finds the same id, so late events
  // join the series.
  function seriesOf(planId: string, dates: Date[], { weekDaysArray, ...end }: RecurrenceChoice) {
    const lastDay =
      end.selectorRecurrency === 'concreteDay' ? end.untilDate! : dayIn(getTimeZone(), dates.at(-1)!)
    const daysRepeat = daysRepeatText(weekDaysArray, lastDay)
    const key = `${planId} ${daysRepeat}`
    if (!seriesIds.has(key)) seriesIds.set(key, randomId())
    return { repeatNutrition: seriesIds.get(key)!, daysRepeat }
  }

  return async (planId: string, dates: Date[], repetition?: RecurrenceChoice): Promise<void> => {
    const plan = planOf(Clients.get(clientId), planId) ?? refuse('client-plan-gone')
    const fields = {
      clientId,
      professionalId: caller().professional?._id,
      type: 'nutritionPlan' as const,
      title: plan.name,
      nutritionPlanId: plan._id,
      completed: false,
      userVisibility: isShownToClient(plan),
      ...(repetition && seriesOf(planId, dates, repetition)),
    }
    const answers = await Promise.allSettled(
      dates.map(async (date) => {
        const key = `${plan._id} ${date.getTime()}`
        if (!stored.has(key)) await qvCall('addEventNutritionToClient', { ...fields, date })
        // Reached only once the call has succeeded, so a failed date stays open for the next try.
        stored.add(key)
      }),
    )
    const failed = answers.filter((answer) => answer.status === 'rejected')
    if (failed.length === 0) return
    // If 3 of 3 fail, the first reason is thrown as it is; if 1 of 3 fails, the error below
    // carries the counts.
    if (failed.length === answers.length) throw failed[0]!.reason
    refuse('tasks-not-placed', {
      failed: failed.length,
      all: answers.length,
      why: reasonText(failed[0]!.reason),
    })
  }
}

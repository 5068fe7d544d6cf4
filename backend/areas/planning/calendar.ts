/*
 * Publishes a client's tasks, nutrition days and reminders within a period to staff. The three
 * share their arguments, which must name a client of the caller's own and two dates, and differ in
 * the filter and the fields sent.
 */
import { planificationFields } from '@/records/planning'
import { ownClient, staff } from '@backend/access'
import { is, publication } from '@backend/engine'

/** A client and the first and the last moment on show. */
const period = [is.idOf(ownClient), is.date, is.date] as const

const records = (from: keyof typeof planificationFields) =>
  publication({
    who: staff,
    args: [...period],
    // Both ends are included, so a task at the very last moment still shows.
    run: (_context, clientId, $gte, $lte) => [
      { from, where: { clientId, date: { $gte, $lte }, removed: false }, fields: planificationFields[from] },
    ],
  })

/** What the team sees of a client's weeks. */
export const calendar = {
  planningCalEvents: records('CalEvents'),
  planningNutrition: records('CalEventsNutrition'),

  planningReminders: publication({
    who: staff,
    args: [...period],
    // A reminder has no single client, so it is found by its participants. One without a removed
    // field counts as present here.
    run: (_context, clientId, $gte, $lte) => [
      {
        from: 'Reminders',
        where: { participants: clientId, date: { $gte, $lte }, removed: { $ne: true } },
        fields: ['title', 'details', 'date', 'allDay', 'duration', 'completed', 'participants'],
      },
    ],
  }),
}

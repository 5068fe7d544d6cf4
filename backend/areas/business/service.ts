import { attendanceUntil, freePlaces, placesOf } from '@/records/agenda'
import { dueBy, isTaskDone, oncePerPlan, wasAsked, zoneOf, type AnyTask } from '@/records/planning'
import { teamLeader } from '@backend/access'
import { query } from '@backend/engine'
import { activities } from './activities'
import { meanOf, percentOf, sumOf } from './arithmetic'
import { membersOf } from './clients/selections'
import { period, spanOf, type Asking, type Span } from './period'
import { population } from './samples'

/** The stars that the client has given; 0 if he has not rated the task. */
function starsOf(task: AnyTask): number {
  const ofWorkout = task.type === 'workout' && task.workout.resultGeneral?.rate
  return ofWorkout || ('resultCardio' in task && task.resultCardio?.rate) || 0
}

/** The order of the index. In any other order the records would have to be sorted first. */
const asIndexed = { sort: { date: 1 } } as const

/**
 * For each type of activity: how many the present clients were given, how many of these are due, and how many they have
 * completed and rated.
 */
function talliesOf(context: Asking, date: Span) {
  const { CalEvents, CalEventsNutrition } = context.store
  const tallies = activities.map((kind) => ({
    ...kind,
    assigned: 0,
    total: 0,
    completed: 0,
    votes: 0,
    stars: 0,
  }))
  const byType = new Map<string, (typeof tallies)[number]>(tallies.map((tally) => [tally.type, tally]))
  const zone = zoneOf(context.professional)
  const isDue = dueBy(zone, context.now)
  const { active } = membersOf(context)
  const plans = new Map(active.map(({ _id, subscriptionData }) => [_id, subscriptionData]))
  function count(task: AnyTask) {
    const tally = byType.get(task.type)
    if (!tally || task.removed || !wasAsked(plans.get(task.clientId)!, task)) return
    tally.assigned++
    if (!isDue(task)) return
    tally.total++
    if (!isTaskDone(task)) return
    const stars = starsOf(task)
    tally.completed++
    tally.stars += stars
    if (stars > 0) tally.votes++
  }
  // One client at a time, since one result for all clients would have to be sorted.
  for (const clientId of plans.keys()) {
    CalEvents.find({ clientId, date }, asIndexed).forEach(count)
    // Days that are hidden from the client don't count, since he can't complete them.
    const shown = { clientId, date, userVisibility: { $ne: false }, removed: false }
    oncePerPlan(zone, CalEventsNutrition.find(shown, asIndexed)).forEach(count)
  }
  return tallies
}

const samples = activities.map(({ sample, ...kind }) => ({ ...kind, ...sample }))

export const service = {
  /** Attendance counts sessions that have begun. Free places count sessions that have a limit. */
  getServiceIndicators: query({
    who: teamLeader,
    args: [period],
    run(context, asked) {
      const date = spanOf(context, asked)
      const tallies = talliesOf(context, date)
      const due = sumOf(tallies, ({ total }) => total)
      const done = sumOf(tallies, ({ completed }) => completed)
      const sessions = context.store.LiveSessions.find({ team: context.team, date, removed: false })
      const { attended, booked } = attendanceUntil(context.now, sessions)
      const limited = sessions.filter((session) => placesOf(session) > 0)
      const free = sumOf(limited, (session) => Math.max(0, freePlaces(session)))
      return {
        totalActivitiesAssigned: sumOf(tallies, ({ assigned }) => assigned),
        averageCompliance: percentOf(done, due),
        totalSessionsAttendance: percentOf(attended, booked),
        totalFreeSpotsSessions: percentOf(free, sumOf(limited, placesOf)),
      }
    },
  }),

  getServiceComplianceActivityGroupByType: query({
    who: teamLeader,
    args: [period],
    run(context, asked) {
      const own = talliesOf(context, spanOf(context, asked))
      const isOwn = own.some(({ assigned }) => assigned > 0)
      const rows = (isOwn ? own : samples).map(({ type, color1, color2, total, completed }) => {
        return { type, color1, color2, total, completed, percentage: percentOf(completed, total) }
      })
      return { ...population(isOwn), rows }
    },
  }),

  getServiceFeedbackActivityGroupByType: query({
    who: teamLeader,
    args: [period],
    run(context, asked) {
      const own = talliesOf(context, spanOf(context, asked))
      const isOwn = own.some(({ votes }) => votes > 0)
      const rated = (isOwn ? own : samples).filter(({ type }) => type !== 'nutritionPlan')
      const allStars = sumOf(rated, ({ stars }) => stars)
      const allVotes = sumOf(rated, ({ votes }) => votes)
      return {
        ...population(isOwn),
        average: meanOf(allStars, allVotes),
        groups: rated.map(({ type, color2, stars, votes }) => ({
          type,
          color: color2,
          valuation: meanOf(stars, votes),
          votes,
        })),
      }
    },
  }),
}

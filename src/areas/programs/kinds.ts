import type { AnyTaskType } from '@/records/planning'
import type { PlannedType } from '@/records/programs'

interface Kind {
  /** The calendar's kind of task whose icon, colour and card are used. */
  like: AnyTaskType
  /** In the list of the whole program, its line can be unfolded to show its `TaskDetail`. */
  unfolds?: true
  /** The list also shows it when the days have dates, for people who follow the program by themselves. */
  withDates?: true
}

/** The kinds of tasks that can be planned in a program. Their cards appear in this order. */
export const plannedKinds: Record<PlannedType, Kind> = {
  workout: { like: 'workout', unfolds: true, withDates: true },
  bodyStats: { like: 'bodyStats' },
  bodyPhoto: { like: 'bodyPhoto' },
  cardio: { like: 'cardio', unfolds: true, withDates: true },
  videoSession: { like: 'videoSession', unfolds: true, withDates: true },
  liveSession: { like: 'liveSession', unfolds: true },
  programMsg: { like: 'programMsg', unfolds: true },
  programForm: { like: 'programForm' },
  nutrition: { like: 'nutritionPlan' },
}

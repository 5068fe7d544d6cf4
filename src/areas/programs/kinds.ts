import type { AnyTaskType } from '@/records/planning'
import type { PlannedType } from '@/records/programs'

interface Kind {
  /** The kind on a calendar whose icon, colour and card it has. */
  like: AnyTaskType
  /** Its line in the list of the whole program unfolds, and shows its `TaskDetail`. */
  unfolds?: true
  /** That list shows it also to those who follow the program by its dates: they do these by themselves. */
  withDates?: true
}

/** What a program shows of each kind that can be planned in it. Their cards stand in this order. */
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

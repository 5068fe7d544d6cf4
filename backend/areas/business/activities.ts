import type { AnyTaskType } from '@/records/planning'

interface Activity {
  color1: string
  color2: string
  /** Sample figures, which are shown behind a cover as long as there are no real ones. */
  sample: { total: number; completed: number; votes: number; stars: number }
}

/** The colours and sample figures of each type of task; null for types that the statistics leave out. */
// prettier-ignore
const kinds = {
  liveSession: { color1: '#8fb0f2', color2: '#3d6fd9', sample: { total: 20, completed: 17, votes: 10, stars: 48 } },
  workout: { color1: '#ffd18a', color2: '#f59a23', sample: { total: 50, completed: 36, votes: 24, stars: 108 } },
  cardio: { color1: '#ff9db5', color2: '#ff3366', sample: { total: 20, completed: 11, votes: 8, stars: 32 } },
  videoSession: { color1: '#f2cdbd', color2: '#d9825d', sample: { total: 10, completed: 6, votes: 5, stars: 21 } },
  nutritionPlan: { color1: '#a5e0dc', color2: '#2a9d8f', sample: { total: 30, completed: 12, votes: 0, stars: 0 } },
  unplannedNutrition: null,
  uncalendarNutrition: null,
  bodyStats: null,
  bodyPhoto: null,
  registerActivity: null,
  programMsg: null,
  programForm: null,
  nextProgramStart: null,
  archiveClient: null,
} satisfies Record<AnyTaskType, Activity | null>

type Counted = { [Type in AnyTaskType]: (typeof kinds)[Type] extends null ? never : Type }[AnyTaskType]

export const activities = Object.entries(kinds).flatMap(([type, activity]) =>
  activity ? [{ type: type as Counted, ...activity }] : [],
)

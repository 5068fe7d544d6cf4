/** As typed; each part may be empty. */
export interface TimeSpent {
  hours: string
  minutes: string
  seconds: string
}

/** A number, or the text of one. */
export type Amount = number | string

interface Feedback {
  comments?: string
  /** The effort, from 1 to 10. */
  rpe?: Amount
  /** Stars, up to 5; 0 is no vote. */
  rate?: number
}

/** How a workout went as a whole. The sets with their weights are kept in its items. */
export interface WorkoutResult extends Feedback {
  time?: TimeSpent
  /** A day, kept as midnight UTC. */
  dateCompleted?: Date
  /** How much of what was prescribed was done, in percent; it can be over 100. */
  compliance?: number
}

/** How a cardio activity, a video or a live session went. */
export interface CardioResult extends Feedback {
  target?: {
    time?: TimeSpent
    calories?: Amount
    /** In kilometres. */
    distance?: Amount
    steps?: Amount
    /** Its day at noon. */
    dateCompleted?: Date
  }
  /** Ids of `Images`. */
  multimedia?: string[]
}

/** Something that a client has done without being asked to. */
export interface FreeActivity {
  details?: string
  /** Ids of `Images`. */
  multimedia?: string[]
  effort?: Amount
  /** In kilometres. */
  distance?: Amount
  steps?: Amount
  calories?: Amount
  timeHour?: Amount
  timeMinute?: Amount
  timeSecond?: Amount
}

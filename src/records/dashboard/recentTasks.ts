import type { Doc } from '@/store'

/** What a client can have done, in the groups by which the team looks for it. */
export const activityGroups = {
  workout: ['workout'],
  cardio: ['cardio'],
  videoSession: ['videoSession'],
  liveSession: ['liveSession'],
  completedForm: ['completedForm'],
  registerActivity: ['registerActivity'],
  nutrition: ['nutritionPlan', 'uncalendarNutrition', 'unplannedNutrition'],
  evolution: ['bodyStats', 'bodyPhoto'],
} as const

export type ActivityGroup = keyof typeof activityGroups
export type ActivityType = (typeof activityGroups)[ActivityGroup][number]

export const activityTypes: ActivityType[] = Object.values(activityGroups).flat()

export const isNutritionActivity = (type: ActivityType) =>
  activityGroups.nutrition.some((one) => one === type)

/** Something that a client has completed. The client's name and picture are looked up when it is shown. */
export interface RecentTask extends Doc {
  /** The leader of the client's team. */
  professionalId: string
  clientId: string
  type: ActivityType
  /** The task's title; empty where the kind says it all. */
  text: string
  /** A task or a day of eating; absent for what stood on no calendar. */
  calEventId?: string
  /** "live" for a session that was online. */
  source?: string
  createdAt: Date
}

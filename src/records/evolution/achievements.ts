import type { Doc } from '@/store'
import type { PerLanguage } from '../library'

/** What is counted: finished workouts, checks, and sets of photos. */
export const achievementTypes = ['workout', 'bodyStats', 'bodyPhoto'] as const

export type AchievementType = (typeof achievementTypes)[number]

/** Something that any client can reach, by doing a thing `goal` times. */
export interface Achievement extends Doc {
  type: AchievementType
  goal: number
  category: 'trophies' | 'milestones' | 'compliments'
  name: PerLanguage
  img: string
}

export interface ReachedAchievement {
  achievementId: string
  date?: Date
}

/** The achievements of one type that a client has reached, and the next one above them; lowest first. */
export function getAchievements(
  all: readonly Achievement[],
  reached: readonly ReachedAchievement[],
  type: AchievementType,
): Achievement[] {
  const ladder = all.filter((achievement) => achievement.type === type).sort((a, b) => a.goal - b.goal)
  const his = ladder.filter(({ _id }) => reached.some(({ achievementId }) => achievementId === _id))
  const next = ladder.find(({ goal }) => goal > (his.at(-1)?.goal ?? Infinity))
  return next ? [...his, next] : his
}

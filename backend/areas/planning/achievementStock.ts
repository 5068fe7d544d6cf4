/*
 * Turns the ladders into one flat list of achievements, built once when the module loads. Each
 * goal of a ladder becomes one entry, with its name in every language.
 */
import { achievementTypes, type Achievement, type AchievementType } from '@/records/evolution'
import { inAllLanguages } from '@/records/library'
import type { InEach } from '@/texts'

/** The steps of each ladder, what its first is called, and what the others count. */
const ladders: Record<AchievementType, { goals: number[]; first: InEach; counted: InEach }> = {
  workout: {
    goals: [1, 10, 25, 50, 100, 200, 500],
    first: ['First workout', 'Primer entrenamiento', 'Erstes Training'],
    counted: ['workouts', 'entrenamientos', 'Trainings'],
  },
  bodyStats: {
    goals: [1, 5, 10, 25, 50],
    first: ['First measurements', 'Primera medición', 'Erste Messung'],
    counted: ['measurements', 'mediciones', 'Messungen'],
  },
  bodyPhoto: {
    goals: [1, 3, 6, 12],
    first: ['First photos', 'Primeras fotos', 'Erste Fotos'],
    counted: ['photo sets', 'series de fotos', 'Fotoserien'],
  },
}

/**
 * Goal 10 of `workout` becomes `workout-10`, a trophy named "10 workouts", "10 entrenamientos" or
 * "10 Trainings". Goal 1 takes the ladder's `first` name and is a compliment in every ladder.
 * Clients' records refer to these ids, so changing a goal cuts the link to what was already
 * awarded.
 */
export const allAchievements = achievementTypes.flatMap((type) => {
  const { goals, first, counted } = ladders[type]
  return goals.map((goal): Achievement => ({
    _id: `${type}-${goal}`,
    type,
    goal,
    category: goal === 1 ? 'compliments' : type === 'workout' ? 'trophies' : 'milestones',
    name: inAllLanguages(goal === 1 ? first : counted.map((things) => `${goal} ${things}`)),
    img: `/img/achievements/${type}-${goal}.svg`,
  }))
})

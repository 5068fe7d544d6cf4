import { wordsIn } from '@/texts'
import type { StoredPreferences } from './preferences'
import de from './texts/de'
import en from './texts/en'
import es from './texts/es'

/** Stored in the professional's language, to be reworded later. */
function firstObjectives(language: string) {
  const { OBJ1, OBJ2, OBJ3, OBJ4, OBJ5, OBJ6 } = wordsIn(language, { en, es, de }).profileprof.edit
  return { objective1: OBJ1, desc1: OBJ2, objective2: OBJ3, desc2: OBJ4, objective3: OBJ5, desc3: OBJ6 }
}

/** The shortcuts with which a professional or a collaborator begins. */
export const firstDashboard = () => ({
  quickAccess: ['addClient', 'newWorkout', 'newNutritionPlan', 'scheduledSession'],
})

/** What is stored for a professional who has just signed up. */
export function firstPreferences(language: string, currency = 'eur'): StoredPreferences {
  return {
    settings: { language },
    payments: { currency },
    signUpQuestions: {
      ...firstObjectives(language),
      askObjective: true,
      askWeight: true,
      askHeight: true,
      askGender: true,
      askMetricsDefault: true,
      includePARQ: false,
      askClientPhone: 'optional',
    },
    dashboard: firstDashboard(),
  }
}

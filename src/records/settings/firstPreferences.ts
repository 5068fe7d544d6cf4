import type { StoredPreferences } from './preferences'

/** Stored with him in his language, for him to reword. */
const firstObjectives = {
  es: {
    objective1: 'Perder grasa',
    desc1: 'Bajar de peso de forma sana y duradera',
    objective2: 'Ganar músculo',
    desc2: 'Aumentar mi fuerza y mi masa muscular',
    objective3: 'Mejorar mi salud',
    desc3: 'Moverme más y sentirme mejor cada día',
  },
  en: {
    objective1: 'Lose fat',
    desc1: 'Lose weight in a healthy way that lasts',
    objective2: 'Build muscle',
    desc2: 'Grow stronger and more muscular',
    objective3: 'Improve my health',
    desc3: 'Move more and feel better every day',
  },
  de: {
    objective1: 'Fett abbauen',
    desc1: 'Gesund und dauerhaft abnehmen',
    objective2: 'Muskeln aufbauen',
    desc2: 'Mehr Kraft und mehr Muskelmasse',
    objective3: 'Gesünder leben',
    desc3: 'Mehr Bewegung und jeden Tag mehr Wohlbefinden',
  },
}

/** What is stored for a professional who has just signed up. */
export function firstPreferences(language: string, currency = 'eur'): StoredPreferences {
  return {
    settings: { language },
    payments: { currency },
    signUpQuestions: {
      ...firstObjectives[language === 'en' || language === 'de' ? language : 'es'],
      askObjective: true,
      askWeight: true,
      askHeight: true,
      askGender: true,
      askMetricsDefault: true,
      includePARQ: false,
      askClientPhone: 'optional',
    },
    dashboard: { quickAccess: ['addClient', 'newWorkout', 'newNutritionPlan', 'scheduledSession'] },
  }
}

import { shallowReactive } from 'vue'
import { languageOf, type Language } from '@/texts'
import { ownProfessional } from '@/shell/account/account'
import { getAppliedLanguage, t, textsReady } from '@/shell/language'
import { isProfessionalOrCollaborator } from '@/shell/live'

/** Professions that use the words of another one. */
const speaksAs: Record<string, string> = { Student: 'PT Individual', 'Other Audience': 'Nutritionist' }

/** The professions that say "routine" instead of "workout". */
export const withRoutines = ['Nutritionist', 'Physiotherapist', 'Pilates Instructor', 'Yoga Instructor']

/**
 * A text in the words of the team's profession, and in the language of its leader. Only texts that differ are defined
 * for a profession, under `verticals.<profession>`. The professions in `withRoutines` also share texts under
 * `verticals.generic`.
 */
export function verticalText(key: string, parameters?: unknown): string {
  const leader = isProfessionalOrCollaborator() ? ownProfessional() : undefined
  const mode = leader?.personalData.mode || 'PT Individual'
  const profession = speaksAs[mode] ?? mode
  const wordings = [
    profession.replace(/\s/g, '').toLowerCase(),
    ...(withRoutines.includes(profession) ? ['generic'] : []),
  ]
  const ownKey = wordings
    .map((wording) => `verticals.${wording}.${key}`)
    .find((ownKey) => t(ownKey) !== ownKey)
  return t(ownKey ?? key, parameters, onceLoaded(languageOf(leader?.preferences.settings?.language)))
}

/** The languages whose texts have been requested, and whether these are loaded. */
const arrived = shallowReactive(new Map<Language, boolean>())

/** The language, once its texts are loaded. Until then `undefined`, which means the current language. */
function onceLoaded(language: Language | undefined): Language | undefined {
  if (!language || language === getAppliedLanguage()) return undefined
  if (!arrived.has(language)) {
    arrived.set(language, false)
    textsReady(language).then(() => arrived.set(language, true), console.error)
  }
  return arrived.get(language) ? language : undefined
}

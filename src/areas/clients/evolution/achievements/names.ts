/*
 * Turns an achievement into what people see of it: its name, the file name of its picture and the
 * phrase for its kind. Names and pictures follow the language in the professional's settings,
 * while words fetched with t() follow the language module.
 */
import type { Achievement } from '@/records/evolution'
import { ownProfessional } from '@/shell/account/account'
import { getAppliedLanguage, t } from '@/shell/language'
import { caller } from '@/shell/live'
import { withRoutines } from '@/shell/words/verticals'
import { languageOf, type Language } from '@/texts'

/** The language in the professional's settings; without one, the language of the page. */
const ownLanguage = () =>
  languageOf(caller().professional?.preferences.settings?.language ?? getAppliedLanguage())

export function achievementName({ type, goal, name }: Achievement): string {
  const profession = caller().professional?.personalData.mode ?? ownProfessional()?.personalData.mode ?? ''
  // For these professions a workout award is named by its count, not by its stored name: a goal of
  // 10 gives "10 Routinen" in German.
  if (type === 'workout' && withRoutines.includes(profession)) {
    return `${goal} ${t('verticals.generic.achivements.ROUTINES')}`
  }
  return name[ownLanguage() ?? 'default'] ?? name.default
}

/** The name by which the picture of an award is saved. */
const fileNames: Record<Language, keyof Achievement['name']> = { en: 'en', es: 'es', de: 'default' }

export function awardFileName({ name }: Achievement): string {
  const language = ownLanguage()
  // German uses the picture saved under the default name, even if the award has a German name. An
  // empty name also falls back to the default, because of `||`.
  return `${(language && name[fileNames[language]]) || name.default}.jpg`
}

export function kindOfAchievement({ category }: Achievement): string {
  if (category === 'trophies') return t('clients.clientside.evolution.TROPHIE')
  // Any category other than trophies and milestones gets this last wording.
  return t(
    category === 'milestones'
      ? 'clients.clientside.evolution.MILESTONE'
      : 'clients.clientside.evolution.COMPLI',
  )
}

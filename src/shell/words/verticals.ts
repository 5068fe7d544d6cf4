import { ownProfessional } from '@/shell/account/account'
import { t } from '@/shell/language'
import { isProfessionalOrCollaborator } from '@/shell/live'

/** Professions that speak like another one. */
const speaksAs: Record<string, string> = { Student: 'PT Individual', 'Other Audience': 'Nutritionist' }

/** Those who hand out routines, where a trainer has workouts. */
const withRoutines = ['Nutritionist', 'Physiotherapist', 'Pilates Instructor', 'Yoga Instructor']

/**
 * A text in the words of the team's profession. Professions define only what they call differently: each for itself
 * under `verticals.<profession>`, and those with routines together under `verticals.generic`.
 */
export function verticalText(key: string, parameters?: unknown): string {
  const mode = (isProfessionalOrCollaborator() && ownProfessional()?.personalData.mode) || 'PT Individual'
  const profession = speaksAs[mode] ?? mode
  const wordings = [
    profession.replace(/\s/g, '').toLowerCase(),
    ...(withRoutines.includes(profession) ? ['generic'] : []),
  ]
  const ownKey = wordings
    .map((wording) => `verticals.${wording}.${key}`)
    .find((ownKey) => t(ownKey) !== ownKey)
  return t(ownKey ?? key, parameters)
}

import { ownProfessional } from '@/shell/account/account'
import { t } from '@/shell/language'
import { isProfessionalOrCollaborator } from '@/shell/live'

/** Professions that speak like another one. */
const speaksAs: Record<string, string> = { Student: 'PT Individual', 'Other Audience': 'Nutritionist' }

/**
 * A text in the words of the team's profession: a nutritionist has no workouts. Professions define only what they call
 * differently, under `verticals.<profession>`; for the rest the general text holds.
 */
export function verticalText(key: string, parameters?: unknown): string {
  const mode = (isProfessionalOrCollaborator() && ownProfessional()?.personalData.mode) || 'PT Individual'
  const profession = (speaksAs[mode] ?? mode).replace(/\s/g, '').toLowerCase()
  const ownKey = `verticals.${profession}.${key}`
  const own = t(ownKey, parameters)
  return own === ownKey ? t(key, parameters) : own
}

import type { ArgumentOf } from '@/records'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

interface Use {
  type: string
  count: number
}

/** "2 programmes, 1 product on sale". */
export const placesText = (uses: Use[]) =>
  uses.map(({ type, count }) => t(`library.uses.${type}`, { count })).join(', ')

/** Adds to a question before a deletion where the item is used. Plans and add-ons go from there, all else stays. */
export async function namingUses(
  text: string,
  kind: ArgumentOf<'usesOf'>['kind'],
  id: string,
): Promise<string> {
  const uses = await qvCall('usesOf', { kind, id })
  if (uses.length === 0) return text
  const isOffer = kind === 'SubscriptionPlans' || kind === 'Addons'
  return `${text}<br>${t(isOffer ? 'library.uses.GOES' : 'library.uses.STAYS', { places: placesText(uses) })}`
}

/*
 * Translates stored allergy entries for display. Known allergens get a text of their own, and
 * anything else is shown as the user's wording behind a prefix.
 */
import { allergenOf, type Allergen } from '@/records/clients/allergies'
import { t } from '@/shell/language'

/**
 * The left side is what is stored, so it must not be translated or renamed. Every entry that
 * `allergenOf` recognises needs a row here, since `allergyName` relies on finding one.
 */
const keys: Record<string, string> = {
  Gluten: 'clients.clientside.information.GLUTEN',
  Dairy: 'clients.clientside.information.DAIRY',
  Eggs: 'clients.clientside.information.EGGS',
  Shellfish: 'clients.clientside.information.SHELLFISH',
  Mollusk: 'clients.clientside.information.MOLLUSK',
  Fish: 'clients.clientside.information.FISH',
  Peanuts: 'clients.clientside.information.PEANUT',
  Nuts: 'clients.clientside.information.NUT',
  Soy: 'clients.clientside.information.SOY',
  Sesame: 'clients.clientside.information.SESAME',
  Mustard: 'clients.clientside.information.MUSTARD',
  Lupine: 'clients.clientside.information.LUPINE',
  Celery: 'clients.clientside.information.CELERY',
  Corn: 'clients.clientside.information.CORN',
  Sulphite: 'clients.clientside.information.SULPHITE',
  Honey: 'clients.clientside.information.HONEY',
}

export function allergyName(entry: string): string {
  // An entry 'Kiwi' that `allergenOf` doesn't know reads 'Andere: Kiwi' in German.
  return allergenOf(entry) ? t(keys[entry]!) : `${t('clients.clientside.moreinfo.OTHERS')}: ${entry}`
}

export const allergyNames = (list: readonly string[] = []) => list.map(allergyName)

export const allergenIcon = ({ icon }: Allergen) => `/img/allergies/${icon}.svg`

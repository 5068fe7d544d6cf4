import type { LibraryCalls } from '@/areas/library'
import { isBadLink } from '@/records'
import { perLanguage } from '@/records/library'
import { gramsInOunces } from '@/records/figures/units'
import {
  MACROS,
  optionsIn,
  type FoodFacts,
  type FoodOption,
  type FoodType,
  type Macro,
  type Nutrient,
} from '@/records/nutrition'
import { getAppliedLanguage } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { selectByLang } from '@/shell/words/localTexts'
import { converMetricSystem, measureToStore } from '@/shell/words/units'

/** An option that was just added is in the `unit` in which it was typed. All others are in grams. */
export type ListedOption = FoodOption & { unit?: string }

/** The numbers are as shown in the fields: in ounces, if the user has chosen that unit. */
export type FoodForm = Partial<Record<Nutrient, number>> & {
  name: string
  type: FoodType
  link: string
  equivalences: ListedOption[]
  measures: ListedOption[]
}

export function formOf(food?: FoodFacts): FoodForm {
  if (!food) return { name: '', type: 'specific', link: '', equivalences: [], measures: [] }
  const options = optionsIn(food, getAppliedLanguage())
  return {
    name: selectByLang(food.name) ?? '',
    type: food.type,
    link: food.urlAlimento ?? '',
    energy: food.energy,
    ...Object.fromEntries(MACROS.map((macro) => [macro, converMetricSystem(food[macro], 'g', 'oz')])),
    equivalences: food.type === 'generic' ? options : [],
    measures: food.type === 'generic' ? [] : options,
  }
}

export const isComplete = (form: FoodForm) =>
  form.name.trim() !== '' &&
  [form.energy, ...MACROS.map((macro) => form[macro])].every((value) => value !== undefined)

function inGrams(options: ListedOption[]) {
  const listed = options.map((option) =>
    option.unit === 'oz'
      ? { optionName: option.optionName, optionValue: gramsInOunces(option.optionValue) }
      : option,
  )
  return perLanguage(getAppliedLanguage(), listed)
}

/**
 * The arguments that follow the name in every call. A number that was not changed is sent as it was stored, since the
 * shown one may be rounded.
 */
function valuesOf(form: FoodForm, stored?: FoodFacts) {
  const grams = (macro: Macro) => measureToStore(form[macro] ?? 0, stored?.[macro], 'g', 'oz')
  // An invalid link is dropped. The form of a generic food doesn't show the link, so nobody could correct it there.
  const link = isBadLink(form.link) ? '' : form.link
  return [
    String(form.energy ?? 0),
    grams('fat'),
    grams('carbs'),
    grams('protein'),
    grams('fiber'),
    form.type,
    inGrams(form.equivalences),
    inGrams(form.measures),
    link,
  ] as const
}

export function foodCalls(stored: () => FoodFacts | undefined) {
  const values = (form: FoodForm) => valuesOf(form, stored())
  const name = (form: FoodForm) => perLanguage(getAppliedLanguage(), form.name)
  const saving: LibraryCalls<FoodForm> = {
    add: (form) => qvCall('addFood', name(form), ...values(form)),
    addToValidate: (form) => qvCall('addFoodToValidate', form.name, ...values(form)),
    update: (form, id) => qvCall('updateFood', id, name(form), ...values(form)),
    returnValidation: (form, id) => qvCall('updateFoodReturnValidation', id, name(form), ...values(form)),
    updateToValidate: (form, id) => qvCall('updateFoodToValidate', id, name(form), ...values(form)),
    validate: (id) => qvCall('validateFood', id),
    remove: (id) => qvCall('removeFood', id),
  }
  const validating: LibraryCalls<FoodForm> = {
    ...saving,
    updateToValidate: (form, id) => qvCall('updateFoodToValidate', id, form.name, ...values(form)),
  }
  return { saving, validating }
}

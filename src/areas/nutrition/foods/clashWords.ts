/*
 * Puts the two sides of an editing clash into words that people can compare. `wordsOfClash`
 * recognises the kind of value by its properties, trying food, meal and option in turn, and only
 * then goes by the field name for a goal. A side that isn't of the recognised food, meal or option
 * kind gets no text, and a clash of no known kind gives undefined.
 */
import { MACROS, type FoodEntry, type Meal, type MealOption, type Objectives } from '@/records/nutrition'
import type { ClashWords } from '@/shell/kit'
import { t } from '@/shell/language'
import type { Clash, Versions } from '@/store'
import { getMealName, kcal, macroName } from '../macros/words'
import { plannedAmount } from '../viewer/words'
import { gramsText } from './amounts'

/** What two people want of a food, of a choice of foods or of a goal. */
export function wordsOfClash({ mine, theirs, field, within }: Clash): ClashWords | undefined {
  const around = within.at(-1) as Versions<object> | undefined
  if (isEntry(mine) || isEntry(theirs)) return wordsOfFood({ mine, theirs })
  // A clash in a single field of a food, such as its quantity, is told as the whole food with both
  // amounts.
  if (around && isEntry(around.mine)) return wordsOfFood(around)
  const meal = [mine, theirs].find(isMeal)
  if (meal)
    return {
      label: getMealName(meal),
      ...(isMeal(mine) && { mine: getMealName(mine) }),
      ...(isMeal(theirs) && { theirs: getMealName(theirs) }),
    }
  if (isOption(mine) || isOption(theirs))
    return {
      ...(isOption(mine) && { mine: foodsOf(mine) }),
      ...(isOption(theirs) && { theirs: foodsOf(theirs) }),
    }
  if (field !== 'valuesTarget') return undefined
  return {
    label: t('modals.newnutrition.OBJECTIVE'),
    mine: wordsOfGoal(mine as Objectives | undefined),
    theirs: wordsOfGoal(theirs as Objectives | undefined),
  }
}

const isEntry = (value: unknown): value is FoodEntry =>
  typeof value === 'object' && value !== null && 'valuesQuantity' in value

const isOption = (value: unknown): value is MealOption =>
  typeof value === 'object' && value !== null && 'foodInTheMeal' in value

const isMeal = (value: unknown): value is Meal =>
  typeof value === 'object' && value !== null && 'mealId' in value && 'option' in value

const foodsOf = ({ foodInTheMeal }: MealOption) => foodInTheMeal.map(({ name }) => name).join(', ')

/**
 * At least one side must be a food, since the label is taken from the first that is.
 */
function wordsOfFood({ mine, theirs }: Versions): ClashWords {
  return {
    label: [mine, theirs].find(isEntry)!.name,
    ...(isEntry(mine) && { mine: plannedAmount(mine) }),
    ...(isEntry(theirs) && { theirs: plannedAmount(theirs) }),
  }
}

function wordsOfGoal(goal: Objectives | undefined): string {
  if (!goal) return ''
  // Macros that are missing or 0 are left out: a goal of 2000 kcal with protein 150 and fat 0
  // gives two parts, calories and protein.
  const macros = MACROS.filter((macro) => goal[macro]).map(
    (macro) => `${macroName(macro)} ${gramsText(Number(goal[macro]))}`,
  )
  return [`${kcal(goal.energy)} kcal`, ...macros].join(', ')
}

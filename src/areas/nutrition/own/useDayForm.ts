import { computed } from 'vue'
import {
  dayMeals,
  entriesOf,
  freshPlan,
  recordedMeals,
  resultsOf,
  selectedIn,
  withToggled,
  type DayFood,
  type DayResult,
  type EatenFood,
  type Meal,
  type MealEntries,
  type MealOptionThen,
  type PlanContent,
} from '@/records/nutrition'
import { defineDrafts, useDraft, type ClashWords } from '@/shell/kit'
import { t } from '@/shell/language'
import { isRecord, type Clash } from '@/store'
import { nameOfEaten } from '../macros/words'

interface Entries extends MealEntries {
  extraFood: EatenFood[]
  water: number
  comment: string
}

/** The client fills in a day bit by bit, between meals, so unsaved entries are kept. */
const dayDrafts = defineDrafts<Entries, string>('ownNutritionDay')

const noPlan: PlanContent = { ...freshPlan(0), meals: [] }

/** Describes the clash if two devices have chosen different options of the same meal. */
function wordsOfClash({ mine, theirs }: Clash): ClashWords | undefined {
  const isOption = (value: unknown): value is MealOptionThen => isRecord(value) && 'foodIds' in value
  if (!isOption(mine) || !isOption(theirs)) return undefined
  const say = ({ option }: MealOptionThen) => `${t('library.nutrition.nutritionplans.OPTION')} ${option + 1}`
  return { label: nameOfEaten(mine.mealName), mine: say(mine), theirs: say(theirs) }
}

/**
 * The form of a client's day, which starts with what he has already recorded. `place` is the key under which unsaved
 * entries are kept.
 */
export function useDayForm(
  planned: () => PlanContent | undefined,
  before: () => DayResult | undefined,
  place: string,
) {
  const stored = () => planned() ?? noPlan
  // Recorded meals are matched with those of the plan. The plan's meals at the time of opening are used throughout,
  // even if the plan is changed meanwhile.
  const { meals: known } = stored()
  const recorded = computed(() => before() && recordedMeals(known, before()?.meals ?? []))
  const draft = useDraft(
    (): Entries => {
      const { extraFood = [], water = 0, comment = '' } = before() ?? {}
      return { ...entriesOf(recorded.value ?? []), extraFood, water, comment }
    },
    { drafts: dayDrafts, destination: place, wordsOf: wordsOfClash },
  )

  const meals = computed(() => dayMeals(stored().meals, draft.value, recorded.value))
  const selected = ({ mealId }: Meal) => selectedIn(meals.value.find(({ meal }) => meal.mealId === mealId)!)

  const plan = computed({
    get: () => ({ ...stored(), meals: meals.value.map(({ meal }) => meal) }),
    set({ meals: changed }) {
      for (const [place, { mealId, selectedOption }] of changed.entries()) {
        const { meal, options } = meals.value[place]!
        if (selectedOption === meal.selectedOption) continue
        const { foods: _foods, ...option } = options[selectedOption]!
        draft.value.chosen[mealId] = option
      }
    },
  })

  const result = computed(() => {
    const { extraFood, water, comment: typed } = draft.value
    // Sent as it was typed, like all other entries: otherwise the record would differ from them.
    const comment = typed.trim() && typed
    return { meals: resultsOf(meals.value), extraFood, water, comment, showMacros: true }
  })

  return {
    draft,
    plan,
    result,
    foodsOf: (meal: Meal) => selected(meal).foods,
    toggle(meal: Meal, food: DayFood) {
      draft.value.ticks = withToggled(draft.value.ticks, selected(meal), food)
    },
  }
}

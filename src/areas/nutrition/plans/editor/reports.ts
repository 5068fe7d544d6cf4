/*
 * Reports to analytics that the plan editor was viewed or a plan saved. Both reports share the new
 * or edited type; the view also tells which page it came from, and the save sums up the plan's
 * content.
 */
import { convertMacroToNumber, type Meal, type PlanContent } from '@/records/nutrition'
import { analyticsTrack } from '@/shell/tracking'
import { events } from '../tracking'

const origins: Record<string, [source: string, content: string]> = {
  libraryNutrition: ['library_nutrition', 'generic'],
  clientNutritionNew: ['clients_nutrition_assign_new_plan', 'clients_information'],
  clientNutrition: ['clients_nutrition', 'clients_information'],
  clientPlanification: ['clients_calendar', 'clients_information'],
  libraryProgramsView: ['library_programs', 'generic'],
}

const typeOf = (isEdit: boolean) => (isEdit ? 'edited' : 'new')

export function reportView(page: string, isEdit: boolean): void {
  // A page that is not listed is still reported, with an empty source and 'generic' content.
  const [source, content] = origins[page] ?? ['', 'generic']
  analyticsTrack(events.PRO_CORE_NUTRITION_PLAN_CREATE_VIEW, { source, content, type: typeOf(isEdit) })
}

/**
 * Places count from 0 but the field names from 1, so the first meal fills `meal_1_type`.
 */
const aboutMeal = ({ type = 'other', option }: Meal, place: number) => ({
  [`meal_${place + 1}_type`]: type,
  [`meal_${place + 1}_number_of_options`]: option.length,
})

/**
 * The editor calls this before it asks about empty plans or options, so a save that is then called
 * off is counted too.
 */
export function reportSave(plan: PlanContent, asTemplate: boolean, isEdit: boolean): void {
  const options = plan.meals.flatMap(({ option }) => option)
  analyticsTrack(events.PRO_CORE_NUTRITION_PLAN_CREATE_SAVE, {
    plan_name: plan.name,
    comments_input: plan.description !== '',
    save_as_template_toggle: asTemplate,
    number_of_meals: plan.meals.length,
    ...Object.assign({}, ...plan.meals.slice(0, 2).map(aboutMeal)),
    number_of_recipes: options.flatMap(({ recipes }) => recipes).length,
    number_of_food_items: options.flatMap(({ foodInTheMeal }) => foodInTheMeal).length,
    goals: Object.values(plan.valuesTarget).some(convertMacroToNumber) ? 'set' : 'not_set',
    type: typeOf(isEdit),
  })
}

/*
 * Turns short written tables of meals into whole nutrition plans and stores them, together with
 * two groups of plans, as sample data. A table passes through planOf, mealOf and entryOf, which
 * build the plan's content, its meals and their food entries. fillNutritionPlans then sends that
 * content through the backend's own methods, as members of the team and on days in the past. Plans
 * have to be stored before the groups, since a group is made from the ids that adding the plans
 * gave back.
 */
import {
  forRations,
  freshPlan,
  objectivesOfGrams,
  withDayObjectives,
  withMealObjectives,
  withRecipe,
  type FoodEntry,
  type Meal,
  type MealType,
  type PlanContent,
} from '@/records/nutrition'
import type { Demo } from '@backend/demo'
import { platformEntry } from '../foods/platform'
import type { MeasureName } from '@backend/outside/foods/line'

/** A meal: its type or its own name, a note, and its options as "food amount [measure], …". */
type Line = [kind: MealType | { name: string }, note: string, ...options: string[]]

/**
 * Food ids contain no spaces, so the text can be cut at each space: "tomato 80" gives 80 and no
 * measure, which means grams, while "egg 2 piece" gives a count of 2 and the measure "piece". The
 * compiler cannot check these strings, so the id and the measure must be spelled just as the
 * platform's foods have them.
 */
function entryOf(written: string): FoodEntry {
  const [id, amount, measure] = written.split(' ')
  return platformEntry(id!, Number(amount), 'es', measure as MeasureName | undefined)
}

/**
 * Meal ids count from 1 in the order of the table, which keeps them distinct within the plan, as
 * wholePlan demands. A line needs at least one option, because option 0 is the selected one and a
 * plan whose selected option is missing is refused.
 */
function mealOf([kind, mealDescription, ...options]: Line, place: number): Meal {
  return {
    mealId: place + 1,
    ...(typeof kind === 'string' ? { type: kind } : { type: 'other', mealName: kind.name }),
    mealDescription,
    option: options.map((foods) => ({ foodInTheMeal: foods.split(', ').map(entryOf), recipes: [] })),
    selectedOption: 0,
  }
}

/** Objectives are grams of protein, carbohydrates and fat: one set for the day, or one for each meal. */
function planOf(name: string, description: string, grams: number[][], lines: Line[]): PlanContent {
  const plan = { ...freshPlan(0), name, description, meals: lines.map(mealOf) }
  const targets = grams.map(([protein, carbs, fat]) => objectivesOfGrams({ protein, carbs, fat }))
  // The number of sets decides: [[125, 230, 75]] becomes one objective for the whole day, while
  // the four sets of trainingDay belong to its four meals and so must stand in the same order as
  // they do. At least one set is needed.
  return targets.length > 1 ? withMealObjectives(plan, targets) : withDayObjectives(plan, targets[0]!)
}

// prettier-ignore
const mediterranean = () => planOf('Mediterránea de mantenimiento', 'Cinco comidas con cocina de siempre, para mantener el peso.', [[125, 230, 75]], [
  ['breakfast', 'El café, sin azúcar.',
    'wholemeal-bread 2 slice, tomato 80, olive-oil 2 teaspoon, cured-ham 30, semi-skimmed-milk 200, coffee 1 cup',
    'rolled-oats 50, semi-skimmed-milk 250, walnuts 15, blueberries 80'],
  [{ name: 'Media mañana' }, '', 'any-fruit 180, almonds 20'],
  ['lunch', 'Los pesos son en crudo.',
    'brown-rice 90, chicken-breast 130, courgette 150, red-pepper 100, olive-oil 1 tablespoon, orange 1 piece',
    'lentils 90, carrot 80, onion 50, egg 1 piece, olive-oil 1 tablespoon, wholemeal-bread 1 slice, orange 1 piece'],
  ['snack', '', 'yoghurt 1 pot, banana 1 piece'],
  ['dinner', 'Al horno o a la plancha.',
    'hake 170, potato 220, green-beans 200, olive-oil 1 tablespoon',
    'egg 2 piece, tinned-tuna 1 can, spinach 150, wholemeal-bread 2 slice, olive-oil 1 teaspoon'],
])

// prettier-ignore
const lighter = () => planOf('Pérdida de grasa', 'Déficit moderado, con mucha proteína y verdura para llegar sin hambre a la cena.', [[135, 150, 50]], [
  ['breakfast', '', 'skyr 200, rolled-oats 40, strawberries 150, chia-seeds 10', 'egg 2 piece, rye-bread 2 slice, kiwi 1 piece'],
  ['lunch', 'Empieza por la verdura.', 'turkey-breast 160, quinoa 65, broccoli 200, olive-oil 1 tablespoon'],
  ['snack', '', 'apple 1 piece, cottage-cheese 100'],
  ['dinner', '', 'salmon 120, sweet-potato 150, asparagus 150', 'cod 200, potato 150, mushrooms 150, olive-oil 1 tablespoon'],
])

// prettier-ignore
const trainingDay = () => planOf('Día de fuerza', 'Para ganar masa muscular. Cada comida tiene su objetivo.', [[35, 95, 22], [58, 105, 22], [30, 50, 5], [48, 90, 25]], [
  ['breakfast', '', 'rolled-oats 90, semi-skimmed-milk 300, banana 1 piece, peanut-butter 15, egg-white 2 piece'],
  ['lunch', 'Unas tres horas antes de entrenar.', 'pasta 130, chicken-breast 160, crushed-tomatoes 150, parmesan 10, olive-oil 10'],
  [{ name: 'Después de entrenar' }, 'En la hora siguiente.', 'whey-concentrate 1 scoop, rice-cakes 3 piece, orange-juice 220'],
  ['dinner', '', 'white-rice 100, beef-steak 170, green-beans 150, olive-oil 10'],
])

// prettier-ignore
const vegan = () => planOf('Vegana equilibrada', 'Legumbre o soja en cada comida principal. Recuerda el suplemento de B12.', [[100, 225, 75]], [
  ['breakfast', '', 'rolled-oats 60, soya-drink 1 glass, banana 1 piece, linseed 10'],
  ['lunch', '', 'cooked-chickpeas 220, couscous 50, spinach 100, tomato 120, olive-oil 1 tablespoon', 'red-lentils 90, brown-rice 40, pumpkin 200, coconut-milk 60'],
  ['snack', '', 'hummus 50, carrot 120, mandarin 2 piece'],
  ['dinner', 'Saltea el tofu hasta que se dore.', 'tofu 180, rice-noodles 55, broccoli 150, soy-sauce 1 tablespoon, olive-oil 1 teaspoon'],
])

// prettier-ignore
const beforeRace = () => planOf('Víspera de carrera', 'Carga de hidratos con poca fibra y poca grasa.', [[115, 400, 45]], [
  ['breakfast', '', 'white-bread 100, jam 40, orange-juice 1 glass, yoghurt 1 pot'],
  ['lunch', '', 'pasta 150, turkey-breast 120, crushed-tomatoes 100, olive-oil 10'],
  ['snack', 'Bebe agua a lo largo de la tarde.', 'banana 1 piece, rice-cakes 3 piece, honey 20'],
  ['dinner', 'Cena pronto.', 'white-rice 130, hake 150, carrot 80, olive-oil 10'],
])

// prettier-ignore
export const nutritionPlanToReview = () => planOf('Oficina con táper', 'Se prepara el domingo y aguanta hasta el miércoles.', [[110, 170, 60]], [
  ['breakfast', '', 'greek-yoghurt 1 pot, muesli 50, pear 1 piece'],
  ['lunch', 'Aliña justo antes de comer.', 'cooked-lentils 250, tinned-tuna 1 can, cherry-tomatoes 120, feta 30, olive-oil 10'],
  ['dinner', '', 'chicken-breast 150, potato 250, courgette 200, olive-oil 10'],
])

/**
 * The recipes must be in the store before this runs, because one of them is looked up by its name
 * and taken to be there.
 */
export function fillNutritionPlans({ as, day, store, newId, teams: { coach, nutritionist } }: Demo): void {
  const add = (author: typeof coach, daysAgo: number, plan: PlanContent) =>
    as(author, day(-daysAgo)).call('addNutritionPlanPrivate', plan)

  // Each call of mediterranean builds a new plan, so the option pushed below changes this object
  // alone.
  const withSalad = mediterranean()
  const salad = forRations(store.Recipes.findOne({ name: 'Ensalada de arroz para llevar' })!, 1)
  const lunch = withSalad.meals.find(({ type }) => type === 'lunch')!
  // Becomes the third option of the lunch, at index 2, while option 0 stays selected. The totals
  // need no update here, since wholePlan calculates them when the plan is sent.
  lunch.option.push(withRecipe({ foodInTheMeal: [entryOf('orange 1 piece')], recipes: [] }, salad, newId))

  const everyday = add(coach, 75, withSalad)
  add(nutritionist, 52, lighter())
  const strength = add(coach, 34, trainingDay())
  add(nutritionist, 18, vegan())
  const race = add(coach, 6, beforeRace())
  // Both members exist by day -30, having been added on days -75 and -34. A group keeps its plans
  // in the order sent, so the strength day comes first.
  as(coach, day(-30)).call(
    'addGroupNutriPlan',
    [strength, everyday],
    'Fuerza',
    'Días de entreno y de descanso.',
  )
  // A new group takes over the plans' library names. Names of its own for clients can only be
  // given by an update, hence the second call below, which needs this id.
  const id = as(coach, day(-5)).call(
    'addGroupNutriPlan',
    [everyday, race],
    'Corredores',
    'Semana de carrera.',
  )
  // The whole list of plans is sent again, since it replaces the stored one. From then on a change
  // of a plan's name in the library leaves these two entries alone, because their names differ
  // from the library's.
  as(coach, day(-5)).call('updateGroupNutrition', {
    id,
    name: 'Corredores',
    description: 'Para la semana de una carrera.',
    planes: [
      { id: everyday, name: 'De lunes a viernes' },
      { id: race, name: 'El día antes' },
    ],
  })
}

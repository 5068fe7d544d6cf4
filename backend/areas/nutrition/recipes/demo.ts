/*
 * Puts four Spanish recipes into the demo data, each by calling `addRecipePrivate` as a member of
 * staff on an earlier day. Since they go in through that method, they have to fit the shape it
 * asks for: a name, a duration such as `00:05` and rations above zero. The last function adds
 * nothing and only returns fields of the same form to its caller.
 */
import type { RecipeFields } from '@/records/nutrition'
import type { Demo } from '@backend/demo'
import { preparationIn, type Ingredients } from './catalogue/dish'

/**
 * `false` stands for no link, since the shape takes either exactly `false` or a text as `url`.
 */
function recipe(name: string, description: string, tags: string[], ingredients: Ingredients): RecipeFields {
  return { name, description, tags, url: false, images: false, preparation: preparationIn(ingredients, 'es') }
}

// prettier-ignore
export function fillRecipes({ as, day, teams: { coach, nutritionist, rival } }: Demo): void {
  as(coach, day(-140)).call('addRecipePrivate', recipe(
    'Batido para después de entrenar',
    'Tritura todo con un par de cubitos de hielo y tómalo recién hecho.',
    ['tentempié', 'rápida'],
    { rations: 1, duration: '00:05', foods: { 'semi-skimmed-milk': 250, banana: [1, 'piece'], 'rolled-oats': 30, 'peanut-butter': 15 } },
  ))
  // The text divides the dish over four boxes, in line with `rations: 4` and the four eggs, so
  // these have to change together.
  as(coach, day(-95)).call('addRecipePrivate', recipe(
    'Ensalada de arroz para llevar',
    'Cuece el arroz y los huevos, y deja que se enfríen.\nMezcla con el resto y reparte en cuatro táperes: aliña al servir.',
    ['comida', 'táper'],
    { rations: 4, duration: '00:25', foods: { 'white-rice': 200, 'tinned-tuna': 240, egg: [4, 'piece'], sweetcorn: 140, tomato: 300, 'olive-oil': [3, 'tablespoon'] } },
  ))
  as(nutritionist, day(-40)).call('addRecipePrivate', recipe(
    'Merluza en papillote',
    'Corta las verduras en tiras finas y ponlas sobre papel de horno.\nColoca encima la merluza, riega con el aceite y cierra bien.\nHornea 18 minutos a 200 °C.',
    ['cena', 'alta en proteína'],
    { rations: 2, duration: '00:30', foods: { hake: 350, courgette: 200, carrot: 120, leek: 100, 'olive-oil': [1, 'tablespoon'] } },
  ))
  as(rival, day(-20)).call('addRecipePrivate', recipe(
    'Wrap de pavo y hummus',
    'Unta la tortilla con el hummus, rellena y enrolla.',
    ['cena'],
    { rations: 1, duration: '00:05', foods: { 'wheat-tortilla': [1, 'piece'], hummus: 40, 'turkey-slices': 60, rocket: 20 } },
  ))
}

// prettier-ignore
export const recipeToReview = () => recipe(
  'Bolitas de dátil y cacao',
  'Tritura todo, forma doce bolitas y déjalas una hora en la nevera.',
  ['tentempié', 'vegana'],
  { rations: 6, duration: '00:15', foods: { dates: 150, almonds: 80, 'cocoa-powder': 15 } },
)

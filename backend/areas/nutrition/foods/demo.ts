/*
 * Fills the demo with foods of a coach, a nutritionist and a rival team, and can send one more
 * food to review. Both functions hand their compact tuples to `write`, which makes the full
 * argument list and calls the given method as that person.
 */
import { perLanguage } from '@/records/library'
import type { FoodType } from '@/records/nutrition'
import type { Demo, DemoPerson } from '@backend/demo'

/** The name; energy, protein, carbohydrates, fat and fibre; the measures or equivalences. */
type DemoFood = [string, [number, number, number, number, number], Record<string, number>, FoodType?]

function write(person: DemoPerson, how: 'addFood' | 'addFoodToValidate', food: DemoFood): void {
  const [name, [energy, protein, carbs, fat, fiber], grams, type = 'specific'] = food
  const list = Object.entries(grams).map(([optionName, optionValue]) => ({ optionName, optionValue }))
  const options = perLanguage('es', list)
  // The methods take fat before carbohydrates and protein, unlike the tuple: the granola's 462,
  // 12, 48, 22.5, 9 goes out as 462, 22.5, 48, 12, 9. The same list fills both the equivalences
  // and the measures, so it fits either type.
  person.call(how, perLanguage('es', name), energy, fat, carbs, protein, fiber, type, options, options, '')
}

export function fillFoods({ as, day, teams: { coach, nutritionist, rival } }: Demo): void {
  const own: [typeof coach, DemoFood][] = [
    [coach, ['Granola casera', [462, 12, 48, 22.5, 9], { Cucharada: 12, Bol: 45 }]],
    [coach, ['Pan de masa madre del barrio', [244, 8.6, 47, 1.4, 4.2], { Rebanada: 45 }]],
    [coach, ['Batido de recuperación', [372, 28, 58, 2.8, 1.5], { Cacito: 35 }, 'supplement']],
    [nutritionist, ['Queso fresco batido 0 %', [46, 8, 3.5, 0.1, 0], { Cucharada: 25, Tarrina: 500 }]],
    [
      nutritionist,
      ['Fiambre magro', [104, 18, 1.5, 2.9, 0], { 'Jamón cocido': 100, 'Lomo embuchado': 50 }, 'generic'],
    ],
    [rival, ['Barrita de dátil y cacao', [392, 9, 52, 14.5, 8.5], { Barrita: 35 }]],
  ]
  // Spreads the foods over six days in a row, from day -40 to day -35.
  own.forEach(([person, food], place) => write(as(person, day(place - 40)), 'addFood', food))
}

export function sendFoodToReview({ as, day, teams: { nutritionist } }: Demo): void {
  write(as(nutritionist, day(-1, 12)), 'addFoodToValidate', [
    'Hummus de remolacha',
    [188, 5.6, 11, 12.6, 4.5],
    { Cucharada: 15 },
  ])
}

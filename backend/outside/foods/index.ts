import { getRegex, refuse } from '@/records'
import { EXTERNAL_MARK, foodName, type FoodFacts } from '@/records/nutrition'
import type { Settings } from '@backend/settings'
import { dishes } from './dishes'
import { factsOf } from './line'

/** What the application needs of an external food database. It may be slow, and it may fail. */
export interface FoodService {
  /** Pages are counted from 0; an empty text finds everything. */
  search(asked: { text: string; page: number; size: number; language: string }): Promise<FoundFoods>
  get(id: string): Promise<FoodFacts | undefined>
}

export interface FoundFoods {
  foods: FoodFacts[]
  totalFoods: number
}

const all = Object.entries(dishes).map(([id, line]) => factsOf(`${EXTERNAL_MARK}-${id}`, line))

const local: FoodService = {
  async search({ text, page, size, language }) {
    const words = text.split(/\s+/).map((word) => getRegex(word))
    const name = (food: FoodFacts) => foodName(food, language)
    const found = all
      .filter((food) => words.every((word) => word.test(name(food))))
      .sort((a, b) => name(a).localeCompare(name(b), language))
    return { foods: found.slice(page * size, (page + 1) * size), totalFoods: found.length }
  },
  get: async (id) => all.find(({ _id }) => _id === id),
}

export function foodService({ hasFoodService }: Settings): FoodService {
  return hasFoodService ? local : refuse('food-service-unavailable')
}

/*
 * Holds the table of generic foods, keyed by the ids that plans use for them. The generic function
 * in index.ts of this folder reads an entry, looks up its member ids among the everyday foods and
 * works out how many grams of each member match 100 g of the first. Putting another id first
 * therefore changes both the values of the generic food and the grams of all its options.
 */
import type { Nutrient } from '@/records/nutrition'
import type { Names } from '@backend/outside/foods/line'

/**
 * Ids in foods are parted by exactly one space, because the text is split on it, and each must be
 * an everyday food: supplements are not looked up. A member also needs more than zero of the equal
 * nutrient, since its amount is the divisor.
 */
interface Exchange {
  /**
   * English, Spanish and German in that order, as in 'Bread|Pan|Brot'.
   */
  names: Names
  /** What a swap keeps equal. */
  equal: Nutrient
  /** The ids of the foods that can replace each other. The first gives the values. */
  foods: string
}

/** The generic foods: a plan says "fruit", and the client chooses which. */
// prettier-ignore
export const exchanges: Record<string, Exchange> = {
  'any-fruit': { names: 'Fruit|Fruta|Obst', equal: 'energy', foods: 'apple pear orange banana kiwi peach grapes strawberries melon pineapple' },
  'any-vegetables': { names: 'Vegetables|Verdura|Gemüse', equal: 'energy', foods: 'green-beans broccoli cauliflower courgette aubergine carrot spinach tomato' },
  'any-grain': { names: 'Rice, pasta or grains, dry|Arroz, pasta o cereales en seco|Reis, Nudeln oder Getreide, roh', equal: 'carbs', foods: 'pasta white-rice brown-rice couscous quinoa potato sweet-potato' },
  'any-bread': { names: 'Bread|Pan|Brot', equal: 'energy', foods: 'wholemeal-bread white-bread rye-bread crispbread rice-cakes wheat-tortilla' },
  'any-cereal': { names: 'Breakfast cereal|Cereales de desayuno|Frühstücksflocken', equal: 'energy', foods: 'rolled-oats muesli corn-flakes granola' },
  'any-pulses': { names: 'Pulses, cooked|Legumbre cocida|Hülsenfrüchte, gekocht', equal: 'energy', foods: 'cooked-lentils cooked-chickpeas cooked-white-beans cooked-kidney-beans peas' },
  'any-lean-meat': { names: 'Lean meat|Carne magra|Mageres Fleisch', equal: 'protein', foods: 'chicken-breast turkey-breast pork-tenderloin beef-steak rabbit' },
  'any-white-fish': { names: 'White fish|Pescado blanco|Weißfisch', equal: 'protein', foods: 'hake cod sole sea-bass monkfish prawns squid' },
  'any-oily-fish': { names: 'Oily fish|Pescado azul|Fettreicher Fisch', equal: 'energy', foods: 'salmon mackerel herring trout tuna swordfish' },
  'any-plant-protein': { names: 'Plant protein|Proteína vegetal|Pflanzliches Eiweiß', equal: 'protein', foods: 'tofu tempeh seitan edamame textured-soya' },
  'any-dairy': { names: 'Milk or yoghurt|Leche o yogur|Milch oder Joghurt', equal: 'energy', foods: 'semi-skimmed-milk whole-milk yoghurt kefir skyr soya-drink' },
  'any-nuts': { names: 'Nuts|Frutos secos|Nüsse', equal: 'energy', foods: 'almonds walnuts hazelnuts cashews pistachios peanuts' },
  'any-fat': { names: 'Oil or fat|Aceite o grasa|Öl oder Fett', equal: 'fat', foods: 'olive-oil rapeseed-oil butter avocado olives' },
}

import { refuse, teamAround } from '@/records'
import { PLATFORM } from '@/records/library'
import { FOOD_TYPES, GRAMS } from '@/records/nutrition'
import { inLanguages, webLink } from '@backend/access'
import { is } from '@backend/engine'

/** A number, or a text that spells one; it is kept as it came. */
export const figure = is.either([
  is.number(0),
  is.transformed(is.text(20), (text) => (/^\d+([.,]\d+)?$/.test(text) ? text : refuse('invalid-argument'))),
])

export const foodOptions = inLanguages(
  is.list(is.object({ optionName: is.filled(100), optionValue: is.number(0, 100_000) }), 50),
)

/** The id of a food, or a random one; never the id of a person. */
export const rowId = is.transformed(is.id, (id, { store }) =>
  store.Clients.get(id) || store.Professionals.get(id) ? refuse('invalid-argument') : id,
)

/** Whose the food was when it was placed. Only the platform and the caller's own team can be named so. */
const maker = is.transformed(is.id, (id, context) => {
  const team = context.store.Professionals.get(id)?.subscriptionData.teamProfessional ?? id
  return id === PLATFORM || team === teamAround(context) ? id : undefined
})

/** Copying a food makes texts of its dates. */
const copiedDate = is.either([is.text(30), is.date])

/** A row of a meal or a recipe. */
export const foodEntryShape = is.object({
  _id: rowId,
  name: is.text(200),
  type: is.oneOf(FOOD_TYPES),
  energy: is.number(0),
  fat: is.number(0),
  carbs: is.number(0),
  protein: is.number(0),
  valuesQuantity: is.object({
    quantity: is.number(0),
    energy: figure,
    fat: figure,
    carbs: figure,
    protein: figure,
    ...is.partial({ fiber: figure }).entries,
  }),
  ...is.partial({
    fiber: is.number(0),
    options: foodOptions,
    urlAlimento: webLink(),
    onlySpain: is.boolean,
    measure: is.object({ name: is.text(100), value: is.either([is.exactly(GRAMS), is.number(0)]) }),
    recipeId: is.id,
    owner: maker,
    ownerName: is.text(400),
    team: maker,
    public: is.boolean,
    removed: is.boolean,
    createdAt: copiedDate,
    updatedAt: copiedDate,
  }).entries,
})

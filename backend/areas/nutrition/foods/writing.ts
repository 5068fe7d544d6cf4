/*
 * Lets staff add, change, submit, validate and remove foods. The methods that write fields share
 * one list of positional arguments, which fieldsOf turns into the stored fields before the library
 * saves them. On an update, the record that the first argument resolved to is also passed to
 * fieldsOf, so that texts the caller did not send are kept.
 */
import { refuse } from '@/records'
import { perLanguage } from '@/records/library'
import { convertMacroToNumber, fitInto, FOOD_TYPES, mostPer100, type FoodFacts } from '@/records/nutrition'
import { languageOf } from '@/texts'
import { inLanguages, staff, webLink, type StaffContext } from '@backend/access'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is, method, type Taken } from '@backend/engine'
import { figure } from './shapes'

const library = libraryOf('Food')

/**
 * The test runs on the converted number, and that number is what is passed on, even when the
 * figure was sent as text.
 */
function amount(fits: (number: number) => boolean) {
  return is.transformed(figure, (sent) => {
    const number = convertMacroToNumber(sent)
    return fits(number) ? number : refuse('invalid-argument')
  })
}

const name = is.filled(200)
const grams = amount((number) => number <= mostPer100.grams)
/**
 * Zero is refused here, although figure itself allows it: an equivalence or a home measure has to
 * weigh something.
 */
const option = is.object({
  optionName: is.filled(100),
  optionValue: amount((number) => number > 0 && number <= 100_000),
  unit: is.ignored(),
})
/**
 * Each option is built anew from its two stored fields, so a unit that was sent never reaches the
 * record. The limit of 50 holds for each list.
 */
const options = is.optional(
  inLanguages(
    is.list(
      is.transformed(option, ({ optionName, optionValue }) => ({ optionName, optionValue })),
      50,
    ),
  ),
)

/** Name, energy, fat, carbohydrates, protein, fibre, type, equivalences, home measures and link. */
const food = [
  is.either([name, inLanguages(name)]),
  amount((number) => number <= mostPer100.kcal),
  grams,
  grams,
  grams,
  grams,
  is.oneOf(FOOD_TYPES),
  options,
  options,
  is.optional(webLink(), ''),
] as const

/**
 * Gives the tuple of checked values in the same order as the shapes, without the readonly of "as
 * const", so that the rest parameters of the methods fit it.
 */
type TakenOf<Shapes> = {
  -readonly [Place in keyof Shapes]: Shapes[Place] extends (typeof food)[number]
    ? Taken<Shapes[Place]>
    : never
}

/**
 * Texts in other languages are kept. Measures and equivalences are not, if the food changes from one to the other.
 */
function fieldsOf({ language }: StaffContext, sent: TakenOf<typeof food>, stored?: object) {
  // The order must match the food list above. Fat, carbs, protein and fiber share one shape, so
  // swapping two of them would still compile.
  const [name, energy, fat, carbs, protein, fiber, type, equivalences, measures, urlAlimento] = sent
  // The shape checks each figure alone; this checks protein, carbs and fat together against the
  // limit. Fibre is not part of the sum.
  if (!fitInto(mostPer100.grams, { protein, carbs, fat })) refuse('invalid-argument')
  // Undefined when a food is added, so nothing is carried over. On an update, a name sent as plain
  // text is merged over the stored names.
  const before = stored as FoodFacts | undefined
  const isGeneric = type === 'generic'
  // Both kinds of list live in the same options field. From specific to generic this compares true
  // with false and drops the old measures; from generic to generic it keeps them, and a language
  // that is sent replaces its whole list.
  const keptOptions = isGeneric === (before?.type === 'generic') ? before?.options : undefined
  return {
    name: {
      ...(typeof before?.name === 'object' && before.name),
      ...(typeof name === 'string' ? perLanguage(languageOf(language) ?? 'default', name) : name),
    },
    energy,
    fat,
    carbs,
    protein,
    fiber,
    type,
    options: { default: [], ...keptOptions, ...(isGeneric ? equivalences : measures) },
    urlAlimento,
  }
}

export const foodWriting = {
  addFood: method({
    who: staff,
    args: [...food],
    run: (context, ...sent) => library.add(context, fieldsOf(context, sent))._id,
  }),

  addFoodToValidate: method({
    who: staff,
    args: [...food],
    run: (context, ...sent) => library.addToValidate(context, fieldsOf(context, sent))._id,
  }),

  updateFood: method({
    who: staff,
    args: [library.itemToEdit, ...food],
    // The item serves twice: as the record to change and as the source of what is kept.
    run: (context, item, ...sent) => void library.update(context, item, fieldsOf(context, sent, item)),
  }),

  updateFoodReturnValidation: method({
    who: staff,
    args: [library.itemToReturn, ...food],
    run: (context, item, ...sent) =>
      void library.returnValidation(context, item, fieldsOf(context, sent, item)),
  }),

  updateFoodToValidate: method({
    who: staff,
    args: [library.entryToEdit, ...food],
    run: (context, entry, ...sent) =>
      void library.updateToValidate(context, entry, fieldsOf(context, sent, entry)),
  }),

  validateFood: method({
    who: staff,
    args: [library.entryToValidate],
    // Takes no food fields; changes to a waiting entry go through updateFoodToValidate.
    run: (context, entry) => void library.validate(context, entry),
  }),

  removeFood: method({ who: staff, args: [library.itemToDelete], run: library.remove }),
}

import { refuse } from '@/records'
import { inLanguages, photosOrNone, type StaffContext } from '@backend/access'
import { libraryMethods } from '@backend/areas/library/libraryMethods'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is } from '@backend/engine'
import { markInWorkouts } from './usage'

const fields = is.object({
  name: inLanguages(is.filled(200)),
  description: inLanguages(is.text(10_000)),
  tags: inLanguages(
    is.transformed(is.list(is.filled(60), 100), (tags) => [...new Set(tags.map((tag) => tag.toLowerCase()))]),
  ),
  url: is.either([is.exactly(false), is.filled()]),
  images: photosOrNone('exercisePhoto'),
  thumbnailUrl: is.optional(
    is.transformed(is.text(), (address) =>
      address.startsWith('https://') ? address : refuse('invalid-argument'),
    ),
  ),
})

const usual = libraryMethods(
  libraryOf('Exercises', {
    stored: (context, { owner, tags }, before) =>
      keepOwnTags(context, owner, tags.default, before?.tags.default),
    removed(context, { _id, owner, tags }) {
      keepOwnTags(context, owner, [], tags.default)
      markInWorkouts(context, _id)
    },
  }),
  fields,
  // The changed tags are ignored: they follow from the two versions.
  is.ignored<string[]>(),
)

/**
 * Adds an exercise's tags to the lists of those who have created or saved it. A tag stays in the list as long as an
 * exercise of the team has it.
 */
function keepOwnTags(
  { store, team, professional }: StaffContext,
  owner: string,
  tags: string[],
  before: string[] = [],
): void {
  const isInUse = (tag: string) => store.Exercises.findOne({ team, removed: false, 'tags.default': tag })
  const unused = before.filter((tag) => !isInUse(tag))
  for (const person of store.Professionals.find({ _id: { $in: [professional._id, owner] } })) {
    const kept = person.exerciseTags?.filter((tag) => !unused.includes(tag)) ?? []
    store.Professionals.update(person._id, { exerciseTags: [...new Set([...kept, ...tags])] })
  }
}

export const editing = {
  addExercisePrivate: usual.add,
  updateExercise: usual.update,
  removeExercise: usual.remove,
  addExerciseToValidate: usual.addToValidate,
  updateExerciseReturnValidation: usual.returnValidation,
  updateExerciseToValidate: usual.updateToValidate,
  validateExercise: usual.validate,
}

/*
 * Lets staff list, add, edit and delete the cardio activities of their library. Input first passes
 * through shapes that check the picture against the caller's team and reduce an activity to name
 * and image. Only then do the methods hand it to the shared library functions, while the two
 * publications query the same collection directly.
 */
import { refuse, teamOf } from '@/records'
import { PLATFORM } from '@/records/library'
import { longestCardioName } from '@/records/training/cardio'
import { inLanguages, inLibrary, pageOf, searchText, staff } from '@backend/access'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is, method, publication, stock } from '@backend/engine'
import { platformCardio } from './platformCardio'

const library = libraryOf('Cardio')

/**
 * Lets '/img/cardio/running.svg' through but not '/img/../x.svg', since no dot may come before the
 * extension. This tests the form only, not whether the picture exists.
 */
const stockPicture = /^\/img\/[\w/-]+\.\w+$/

/**
 * The picture of a cardio activity or an offer: none, one of the application's own, or one that somebody in the team
 * has uploaded.
 */
export const cardioPicture = is.transformed(is.optional(is.text(200), ''), (image, context) => {
  if (image === '' || stockPicture.test(image)) return image
  const file = context.store.Images.get(image)
  // An unknown id and another team's file get the same refusal, so the answer does not reveal that
  // such a file exists.
  return file?.meta.type === 'liveSession' && file.team === teamOf(context) ? image : refuse('file-not-found')
})

/**
 * A caller may send a whole record back, but only name and image go on, so owner and team can't be
 * set this way.
 */
const activity = is.transformed(
  is.object({
    name: inLanguages(is.filled(longestCardioName)),
    image: cardioPicture,
    owner: is.ignored(),
    team: is.ignored(),
    createdAt: is.ignored<Date>(),
    removed: is.ignored<boolean>(),
  }),
  ({ name, image }) => ({ name, image }),
)

export const cardio = {
  cardioStock: stock('Cardio', platformCardio),

  allProfessionalCardio: publication({
    who: staff,
    args: [
      is.object({
        _limit: is.whole(),
        _search: searchText,
        _skip: is.optional(is.whole(), 0),
        _refresh: is.ignored<boolean>(),
      }),
    ],
    run: (context, { _limit: limit, _search: search, _skip: skip }) => [
      {
        from: 'Cardio',
        where: inLibrary(context, 'Cardio', { search }),
        ...pageOf({ limit, skip, sort: { createdAt: -1 } }, { createdAt: ['createdAt'] }, 500),
        count: 'cardioAllCount',
      },
    ],
  }),

  /**
   * The activities to choose from when a task is changed: one page that grows on request, and in addition the task's
   * present activity.
   */
  allProfessionalCardioV2: publication({
    who: staff,
    args: [
      is.object({
        _limit: is.whole(),
        _search: searchText,
        _refresh: is.ignored<boolean>(),
        _cardioEdit: is.object({ cardioLibraryId: is.optional(is.id, '') }),
      }),
    ],
    // The second query finds the present activity by id, even if the search or the page leaves it
    // out. That id comes from the caller, hence the condition on the team. A request for 800 rows
    // gets at most 500.
    run: (context, { _limit, _search: search, _cardioEdit: task }) => [
      {
        from: 'Cardio',
        where: inLibrary(context, 'Cardio', { search }),
        sort: { createdAt: -1 },
        limit: Math.min(_limit, 500),
        count: 'cardioAllCount',
      },
      { from: 'Cardio', where: { _id: task.cardioLibraryId, team: { $in: [teamOf(context)!, PLATFORM] } } },
    ],
  }),

  addNewCardio: method({ who: staff, args: [activity], run: library.add }),

  editCardio: method({
    who: staff,
    args: [library.itemToEdit, activity],
    run: (context, item, fields) => void library.update(context, item, fields),
  }),

  deleteCardio: method({ who: staff, args: [library.itemToDelete], run: library.remove }),
}

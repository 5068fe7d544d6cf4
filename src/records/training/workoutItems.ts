import {
  itemId,
  libraryIdOf,
  type BlockItem,
  type RestItem,
  type SimpleItem,
  type SupersetItem,
  type SupersetMember,
  type WorkoutItem,
} from './workouts'

/**
 * What the editors do with a workout's items. Each function returns a new list, in which no two items have the same
 * id.
 */

type Items = readonly WorkoutItem[]

/** An exercise of the library, with its name in the coach's language. */
export interface ChosenExercise {
  _id: string
  name: string
  url?: string | false
  images?: string[] | false
  thumbnailUrl?: string
}

/** Ticked rows: items by their `itemId`, members by their `memberKey`. */
export type Ticked = readonly string[]

export const memberKey = (superset: SupersetItem, member: SupersetMember) =>
  `${superset.exerciseId}/${member.supersetExerciseId}`

/** The first time an exercise comes it has the library's id; after that "_1", "_2" … are added. */
export function formatWorkoutExercisesIds(items: Items): WorkoutItem[] {
  const seen = new Map<string, number>()
  return items.map((item) => {
    if (item.type !== 'simple' || !item.exerciseId) return item
    const id = libraryIdOf(item.exerciseId)
    const times = seen.get(id) ?? 0
    seen.set(id, times + 1)
    return { ...item, exerciseId: times > 0 ? `${id}_${times}` : id }
  })
}

export function addExercise(items: Items, exercise: ChosenExercise, rest = '0'): WorkoutItem[] {
  const item: SimpleItem = filled({
    type: 'simple',
    exerciseId: exercise._id,
    name_provisional: exercise.name,
    url_provisional: exercise.url ?? false,
    images_provisional: exercise.images ? [...exercise.images] : false,
    thumbnailUrl: exercise.thumbnailUrl,
    sets: 3,
    target: '',
    rest,
    notes: '',
    status: 'pending',
  })
  return formatWorkoutExercisesIds([...items, item])
}

export function addRest(items: Items): WorkoutItem[] {
  const rest: RestItem = { type: 'rest', exerciseId: unusedId('rest', items), rest: '30', status: 'pending' }
  return [...items, rest]
}

export function addBlock(items: Items): WorkoutItem[] {
  const block: BlockItem = {
    type: 'block',
    blockId: unusedId('block', items),
    titleBlock: '',
    descriptionBlock: '',
    status: 'pending',
  }
  return [...items, block]
}

/** A superset is kept, even if it has no members left. */
export function removeItems(items: Items, ticked: Ticked): WorkoutItem[] {
  const left = items
    .filter((item) => !ticked.includes(itemId(item)))
    .map((item) => {
      if (item.type !== 'superset') return item
      const members = item.supersetExercises.filter((member) => !ticked.includes(memberKey(item, member)))
      return { ...item, supersetExercises: members }
    })
  return formatWorkoutExercisesIds(left)
}

/** An item can't be moved beyond the ends of the list. */
export function moveItem(items: Items, from: number, to: number): WorkoutItem[] {
  const moved = [...items]
  if (to >= 0 && to < items.length) moved.splice(to, 0, ...moved.splice(from, 1))
  return formatWorkoutExercisesIds(moved)
}

/**
 * The ticked items become one superset, where the first of them stood; rests and blocks among them go. Nothing happens
 * when a member is ticked. `bare` members keep their ids, and have neither rest nor notes.
 */
export function makeSuperset(items: Items, ticked: Ticked, { bare = false } = {}): WorkoutItem[] {
  const chosen = items.filter((item) => ticked.includes(itemId(item)))
  if (chosen.length === 0 || chosen.length < ticked.length) return [...items]

  const others = items.filter((item) => !chosen.includes(item))
  const members = chosen.flatMap((item, place) => {
    if (item.type !== 'simple') return membersOf(item).map(planned)
    return memberOf(item, bare ? item.exerciseId : `${item.exerciseId}_${chosen.length - 1 - place}`)
  })
  const superset: SupersetItem = {
    type: 'superset',
    exerciseId: unusedId('superset', items),
    rounds: 3,
    supersetExercises: toldApart(bare ? members.map(bareMember) : members, others.flatMap(membersOf)),
    status: 'pending',
  }
  others.splice(items.indexOf(chosen[0]!), 0, superset)
  return formatWorkoutExercisesIds(others)
}

export function dissolveSuperset(items: Items, supersetId: string): WorkoutItem[] {
  return formatWorkoutExercisesIds(
    items.flatMap((item) => (itemId(item) === supersetId ? dissolved(item) : item)),
  )
}

/** A simple workout has neither supersets nor rests. */
export function toSimpleMode(items: Items): WorkoutItem[] {
  return formatWorkoutExercisesIds(items.filter(({ type }) => type !== 'rest').flatMap(dissolved))
}

/** For copies of a workout: the client's comments stay with the client's own task. */
export function withoutComments(items: Items): WorkoutItem[] {
  return items.map((item) => {
    if (item.type === 'rest') return item
    if (item.type !== 'superset') return filled({ ...item, comment: undefined })
    const members = item.supersetExercises.map((member) => filled({ ...member, comment: undefined }))
    return { ...item, supersetExercises: members }
  })
}

/**
 * The items that the coach has planned, without those that are only kept because the client has recorded something
 * for them.
 */
export const plannedItems = (items: Items) => items.filter((item) => !('unplanned' in item))

/** A workout as it is planned, before anybody does it. */
export function withoutResults(items: Items): WorkoutItem[] {
  return withoutComments(plannedItems(items)).map((item) => {
    const open = { ...item, status: 'pending' }
    if (open.type === 'superset') return { ...open, supersetExercises: open.supersetExercises.map(planned) }
    return open.type === 'simple' ? filled({ ...open, result: undefined }) : open
  })
}

const membersOf = (item: WorkoutItem) => (item.type === 'superset' ? item.supersetExercises : [])

const dissolved = (item: WorkoutItem): WorkoutItem[] =>
  item.type === 'superset' ? item.supersetExercises.map(simpleItemOf) : [item]

const planned = (member: SupersetMember) => filled({ ...member, result: undefined, comment: undefined })

const bareMember = (member: SupersetMember) =>
  filled({ ...member, supersetRest: '0', supersetNotes: undefined })

function memberOf(item: SimpleItem, id: string): SupersetMember {
  return filled({
    supersetExerciseId: id,
    supersetName_provisional: item.name_provisional,
    supersetUrl_provisional: item.url_provisional,
    supersetImages_provisional: item.images_provisional,
    supersetThumbnailUrl: item.thumbnailUrl,
    supersetTarget: item.target,
    supersetRest: item.rest,
    supersetNotes: item.notes,
    removed: item.removed,
  })
}

export function simpleItemOf(member: SupersetMember): SimpleItem {
  return filled({
    type: 'simple',
    exerciseId: member.supersetExerciseId,
    name_provisional: member.supersetName_provisional,
    url_provisional: member.supersetUrl_provisional,
    images_provisional: member.supersetImages_provisional,
    thumbnailUrl: member.supersetThumbnailUrl,
    sets: 3,
    target: member.supersetTarget,
    rest: member.supersetRest ?? '30',
    notes: member.supersetNotes ?? '',
    status: 'pending',
    removed: member.removed,
  })
}

/** Gives members new ids where two would be the same, since results are stored by them. */
function toldApart(members: SupersetMember[], others: SupersetMember[]): SupersetMember[] {
  const used = new Set(others.map((member) => member.supersetExerciseId))
  return members.map((member) => {
    let id = member.supersetExerciseId
    for (let count = 0; used.has(id); count++) id = `${libraryIdOf(id)}_${count}`
    used.add(id)
    return { ...member, supersetExerciseId: id }
  })
}

function unusedId(kind: 'superset' | 'rest' | 'block', items: Items): string {
  const id = `${kind}${Math.floor(Math.random() * 100_000)}`
  return items.some((item) => itemId(item) === id) ? unusedId(kind, items) : id
}

/** A field without a value is not stored. */
function filled<const Fields extends object>(fields: Fields): Fields {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields
}

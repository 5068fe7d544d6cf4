import { refuse } from '@/records'
import {
  acceptEntry,
  aboutKind,
  addEntry,
  addItem,
  changeEntry,
  changeItem,
  mayDeleteItem,
  mayEditItem,
  mayValidateItem,
  mustBeReviewed,
  removeItem,
  sendBackToQueue,
  type ItemOf,
  type ItemRight,
  type ItemToValidate,
  type LibraryItem,
  type LibraryKind,
} from '@/records/library'
import { itemsSeenBy, leaderOfStaff, libraryItem, queueEntry, type StaffContext } from '@backend/access'
import { markStep } from '@backend/areas/dashboard/firstSteps/marking'
import { is, type ReadContext, type Shape } from '@backend/engine'

export interface KindRules<K extends LibraryKind> {
  /** Who may change an item; `mayEditItem` unless given. */
  mayEdit?: ItemRight
  /** A name that another item in the caller's lists has is refused as "name-taken". */
  uniqueNames?: boolean
  /** Called when an item has entered the library or changed there, also by way of the queue. */
  stored?(context: StaffContext, item: ItemOf<K>, before: ItemOf<K> | undefined): void
  removed?(context: StaffContext, item: ItemOf<K>): void
}

export type Library<K extends LibraryKind> = ReturnType<typeof libraryOf<K>>

/** The first step that a new professional completes by adding his first item of a kind. */
const firstSteps: Partial<Record<LibraryKind, string>> = {
  Workouts: 'addWorkout',
  VideoSessions: 'addVideo',
  NutritionPlans: 'addNutri',
  Recipes: 'addRecipes',
}

/**
 * The arguments and bodies of one kind's methods. `libraryMethods` declares them in their usual form; a kind whose
 * calls take other arguments declares its own from these.
 */
export function libraryOf<K extends LibraryKind>(kind: K, rules: KindRules<K> = {}) {
  const { mayEdit = mayEditItem, uniqueNames, stored, removed } = rules

  function check(context: StaffContext, to: 'library' | 'queue', fields: object, before?: LibraryItem): void {
    const isReviewed =
      aboutKind(kind).entryTypes.length > 0 && mustBeReviewed(context, leaderOfStaff(context))
    if (to === 'library' && isReviewed) refuse('needs-validation')
    if (to === 'queue' && !isReviewed) refuse('not-allowed')
    checkName(context, fields, before)
  }

  function checkName(context: StaffContext, fields: object, before?: LibraryItem): void {
    if (!uniqueNames || !('name' in fields) || fields.name === before?.name) return
    const others = { ...itemsSeenBy(context), name: fields.name }
    if (context.store[kind].count(others) > 0) refuse('name-taken')
  }

  /**
   * Why an entry in review can't be saved. If it was approved meanwhile, the answer is "changed-meanwhile", and the
   * form goes on with the library's item.
   */
  function whyGone(context: ReadContext, id: string): string {
    const item = context.store[kind].get(id) as LibraryItem | undefined
    const isApproved = item && !item.removed && mayEdit(context, item, leaderOfStaff(context))
    return isApproved ? 'changed-meanwhile' : 'not-found'
  }

  function kept(context: StaffContext, item: ItemOf<K>, before?: ItemOf<K>): ItemOf<K> {
    stored?.(context, item, before)
    return item
  }

  return {
    itemToEdit: libraryItem(kind, mayEdit),
    itemToDelete: libraryItem(kind, mayDeleteItem),
    /** The item may be in review already, if somebody saves twice. */
    itemToReturn: is.record(kind, (context, record) => {
      const item = record as LibraryItem
      const entry = context.store.ItemsToValidate.get(item._id)
      if (entry) return entry.owner === context.professional?._id
      return !item.removed && mayEdit(context, item, leaderOfStaff(context))
    }) as unknown as Shape<string, ItemOf<K>>,
    entryToEdit: queueEntry(mayEditItem, kind, whyGone),
    entryToValidate: queueEntry(mayValidateItem, kind),

    add(context: StaffContext, fields: object): ItemOf<K> {
      check(context, 'library', fields)
      if (firstSteps[kind]) markStep(context, firstSteps[kind])
      return kept(context, addItem(context, kind, fields))
    },
    update(context: StaffContext, item: ItemOf<K>, fields: object): ItemOf<K> {
      context.refuseIfChangedSince(item)
      check(context, 'library', fields, item)
      return kept(context, changeItem(context, kind, item._id, fields), item)
    },
    remove(context: StaffContext, item: ItemOf<K>): void {
      removeItem(context, kind, item._id)
      removed?.(context, item)
    },
    addToValidate(context: StaffContext, fields: object): ItemToValidate {
      check(context, 'queue', fields)
      return addEntry(context, kind, fields)
    },
    returnValidation(context: StaffContext, item: ItemOf<K>, fields: object): ItemToValidate {
      context.refuseIfChangedSince(item)
      check(context, 'queue', fields, item)
      return sendBackToQueue(context, kind, item._id, fields)
    },
    updateToValidate(context: StaffContext, entry: ItemToValidate, fields: object): ItemToValidate {
      context.refuseIfChangedSince(entry)
      checkName(context, fields, entry)
      return changeEntry(context, entry._id, fields)
    },
    validate(context: StaffContext, entry: ItemToValidate): ItemOf<K> {
      const before = context.store[kind].get(entry._id) as ItemOf<K> | undefined
      return kept(context, acceptEntry(context, kind, entry), before)
    },
  }
}

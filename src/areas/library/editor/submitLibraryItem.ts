import { refuse } from '@/records'
import { mayEditItem, wayToSave, type LibraryItem, type WayToSave } from '@/records/library'
import { updateOrAdd } from '@/shell/kit'
import { allowed, isReviewed } from '../rights'

/** A kind's methods by what they do: `apiOf({ add: 'addVideoSessionPrivate', … })`, or functions that reorder for them. */
export interface LibraryCalls<Fields> {
  add(fields: Fields): Promise<unknown>
  addToValidate(fields: Fields): Promise<unknown>
  update(fields: Fields, id: string): Promise<unknown>
  returnValidation(fields: Fields, id: string): Promise<unknown>
  updateToValidate(fields: Fields, id: string): Promise<unknown>
  validate(id: string): Promise<unknown>
  remove(id: string): Promise<unknown>
}

/**
 * Saves into the library or the review queue. Which one depends on the caller's rights and on what was `opened`: an
 * item of the library, an entry of the queue, or nothing yet. What was deleted meanwhile can be saved as a new item, and
 * so can corrections of a colleague's entry that has been approved meanwhile: it is the colleague's again.
 */
export async function submitLibraryItem<Fields>(
  calls: LibraryCalls<Fields>,
  fields: Fields,
  opened?: LibraryItem,
): Promise<{ way: WayToSave; answer: unknown }> {
  const way = wayToSave(opened, isReviewed())
  const isNew = way === 'add' || way === 'addToValidate'
  if (isNew) return { way, answer: await calls[way](fields) }
  return updateOrAdd(
    async () => {
      if (!allowed(mayEditItem, opened!)) refuse('approved-meanwhile')
      return { way, answer: await calls[way](fields, opened!._id) }
    },
    () => submitLibraryItem(calls, fields),
  )
}

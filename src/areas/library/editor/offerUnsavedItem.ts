import { mayEditItem, type LibraryItem } from '@/records/library'
import { asksToResume, type Drafts } from '@/shell/kit'
import { allowed } from '../rights'

interface Place {
  to: string
  id?: string
}

interface Offer<Value, Item> {
  question(draft: Value, isStored: boolean): { title: string; text: string }
  load(id: string): Promise<Item | null | undefined>
  /** Opens the editor, which finds the draft by itself; without an item, on a new one. */
  open(item?: Item): unknown
}

/** Offers back what was left unsaved for the library. Only a no throws it away. */
export async function offerUnsavedItem<Value, Item extends LibraryItem>(
  drafts: Drafts<Value, Place>,
  { question, load, open }: Offer<Value, Item>,
): Promise<void> {
  const left = drafts.latest(({ to }) => to === 'library')
  if (!left) return
  const { destination: place, value: draft } = left
  if (!(await asksToResume(question(draft, !!place.id)))) return drafts.discard(place)

  const stored = place.id && (await load(place.id))
  if (stored && allowed(mayEditItem, stored)) return void open(stored)

  // The work on an item that has been deleted meanwhile goes on as a new one.
  drafts.discard(place)
  drafts.keep({ to: 'library' }, draft)
  void open()
}

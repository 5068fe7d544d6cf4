import { mayEditItem, type ItemOf, type LibraryKind } from '@/records/library'
import { asksToResume, type Drafts } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import { allowed } from '../rights'

interface Place {
  to: string
  id?: string
}

interface Offer<Value, K extends LibraryKind> {
  kind: K
  question(draft: Value, isStored: boolean): { title: string; text: string }
  /** Opens the editor, which finds the draft by itself; without an item, on a new one. */
  open(item?: ItemOf<K>): unknown
}

/** Offers to go on with an unsaved draft for the library or the review queue. Only a no deletes it. */
export async function offerUnsavedItem<Value, K extends LibraryKind>(
  drafts: Drafts<Value, Place>,
  { kind, question, open }: Offer<Value, K>,
): Promise<void> {
  const left = drafts.latest(({ to }) => to === 'library')
  if (!left) return
  const { destination: place, value: draft } = left
  if (!(await asksToResume(question(draft, !!place.id)))) return drafts.discard(place)

  const stored = place.id && ((await qvCall('itemToOpen', kind, place.id)) as ItemOf<K> | null)
  if (stored && allowed(mayEditItem, stored)) return void open(stored)

  // The work on an item that has been deleted meanwhile goes on as a new one.
  drafts.discard(place)
  drafts.keep({ to: 'library' }, draft)
  void open()
}

import { mergeRules } from '@/records'
import { copyOf, merged, type Clash } from '@/store'
import { asksWhoseCounts, type ClashWords } from './asksWhoseCounts'

/**
 * Lets a dialog edit a part of a draft. Meanwhile the draft may change, because a colleague saves the same record.
 * The result has the changes of both; it is `undefined` if the dialog was closed without saving:
 *
 *     const edited = await editPart(() => form.value.tags, (tags) => openDialog(TagsModal, { tags }))
 */
export async function editPart<Part>(
  read: () => Part,
  edit: (part: Part) => Promise<Part | undefined>,
  wordsOf?: (clash: Clash) => ClashWords | undefined,
): Promise<Part | undefined> {
  const before = copyOf(read())
  const edited = await edit(copyOf(before))
  if (edited === undefined) return undefined
  const present = copyOf(read())
  const both = merged(before, copyOf(edited), present, mergeRules)
  const clashes = both.clashes.map((clash) => ({ ...clash, words: wordsOf?.(clash) }))
  // The question needs an answer, because the dialog has already closed and the user can't return to it.
  const whose = clashes.length > 0 && (await asksWhoseCounts(clashes, false))
  return whose === 'theirs' ? merged(before, present, edited, mergeRules).value : both.value
}

import { mergeRules } from '@/records'
import { copyOf, merged, type Clash } from '@/store'
import { asksWhoseCounts, type ClashWords } from './asksWhoseCounts'

/**
 * Lets a dialog edit a part of a draft, which goes on taking in meanwhile what a colleague saves. Answers both together, or
 * nothing when the dialog is left without saving:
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
  // Its dialog is closed by now: there is nothing to go back to.
  const whose = clashes.length > 0 && (await asksWhoseCounts(clashes, false))
  return whose === 'theirs' ? merged(before, present, edited, mergeRules).value : both.value
}

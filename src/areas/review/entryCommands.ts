/*
 * Puts open, validate and delete on the entries of the review queue. Each row's show decides
 * whether the entry gets that command. Validating and deleting ask first, then run their call
 * through callWhileLoading and end with a notice; opening goes straight to the editor for the
 * entry's kind.
 */
import { allowed, deletionWords } from '@/areas/library'
import { kindOfEntry, mayDeleteItem, mayValidateItem, type ItemToValidate } from '@/records/library'
import {
  confirmedDeletion,
  callWhileLoading,
  confirmed,
  showDone,
  titleAbout,
  toastFailure,
} from '@/shell/kit'
import type { Command } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { selectByLang } from '@/shell/words/localTexts'
import { editors, type QueueEditor } from './editors'
import { wordFor } from './entryWords'

export const entryCommands: Command<ItemToValidate>[] = [
  { type: 'see/edit', see: 'all', show: (entry) => !!editorOf(entry), action: openEntry },
  {
    type: 'validate',
    show: (entry) => !!editorOf(entry) && allowed(mayValidateItem, entry),
    action: (entry) => validate(entry).catch(toastFailure),
  },
  {
    type: 'delete',
    // Asks for no editor, so an entry whose kind has none can still be deleted.
    show: (entry) => allowed(mayDeleteItem, entry),
    action: (entry) => reject(entry).catch(toastFailure),
  },
]

function editorOf(entry: ItemToValidate) {
  const kind = kindOfEntry(entry)
  // Falsy both for an entry without a kind and for a kind without an editor.
  return kind && (editors[kind] as QueueEditor<unknown> | undefined)
}

export async function openEntry(entry: ItemToValidate): Promise<void> {
  try {
    await editorOf(entry)?.open(entry)
  } catch (error) {
    // Caught here because the table passes this function as it is, while the other two get their
    // catch there.
    toastFailure(error)
  }
}

async function validate(entry: ItemToValidate): Promise<void> {
  const isSure = await confirmed({
    title: wordFor(entry, 'validateQuestion'),
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('library.nutrition.valcontent.VALIDATEYES'),
  })
  if (!isSure) return
  // The assertion relies on the row's show, which offers this command only where editorOf finds an
  // editor.
  await callWhileLoading(editorOf(entry)!.validate, entry._id)
  showDone(t('library.nutrition.valcontent.VALIDATEWORD'), t('library.nutrition.valcontent.VALIDATEOK'))
}

async function reject(entry: ItemToValidate): Promise<void> {
  // Both texts are settled before the removal, so the closing notice doesn't depend on the entry
  // still being there.
  const { warning, deleted } = await deletionWords(entry, {
    warning: wordFor(entry, 'deleteWarning'),
    deleted: wordFor(entry, 'deleted'),
  })
  if (!(await confirmedDeletion({ title: titleAbout(selectByLang(entry.name)), text: warning }))) return
  await callWhileLoading('removeItemToValidate', entry._id)
  showDone(t('clients.tags.DELETEFINAL'), deleted)
}

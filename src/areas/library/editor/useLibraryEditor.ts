import { computed, reactive } from 'vue'
import {
  isQueueEntry,
  mayDeleteItem,
  mayEditItem,
  mayValidateItem,
  type ItemRight,
  type LibraryItem,
} from '@/records/library'
import { confirmed, confirmedDeletion, showDone, titleAbout, useAction, useSettled } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { selectByLang } from '@/shell/words/localTexts'
import { isReviewed, allowed } from '../rights'
import { deletionWords } from './deletionWords'
import { submitLibraryItem, type LibraryCalls } from './submitLibraryItem'

interface Options<Fields> {
  /** An item of the library or an entry of the queue, as it stands now; nothing for a new one. */
  item(): LibraryItem | undefined
  /** Only to be looked at, whatever its reader's rights. */
  readOnly?: boolean
  calls: LibraryCalls<Fields>
  fields(purpose: 'save' | 'validate'): Fields
  /** What the kind says, already translated. */
  words: Record<
    'created' | 'updated' | 'sentToReview' | 'validateQuestion' | 'deleteWarning' | 'deleted',
    string
  > &
    Partial<Record<'createdTitle' | 'validateYes' | 'validatedTitle' | 'validated', string>>
  /** Replaces the usual question before deleting, and gets the warning and the title that it would show. */
  confirmDelete?(warning: string, title: string): Promise<boolean>
  /** Called when a save begins. */
  saving?(): void
  saved?(): void
  deleted?(): void
  /** After a save, a validation or a deletion. */
  done(): void
}

export type LibraryEditor = ReturnType<typeof useLibraryEditor>

/** What an item's editor may do, and doing it; for `<LibraryItemDialog>`. */
export function useLibraryEditor<Fields>({
  item: current,
  readOnly,
  calls,
  fields,
  words,
  confirmDelete,
  saving,
  saved,
  deleted,
  done,
}: Options<Fields>) {
  const isNew = !current()
  const settled = useSettled()

  function may(right: ItemRight): boolean {
    const item = current()
    return !!item && !readOnly && allowed(right, item)
  }

  // Once it is editable it stays so: what was typed can still be saved as a new item.
  const editable = computed<boolean>((before) => before || isNew || may(mayEditItem))

  const save = useAction(async () => {
    saving?.()
    const { way } = await submitLibraryItem(calls, fields('save'), current())
    const isSent = way === 'addToValidate' || way === 'returnValidation'
    const isAdded = way === 'add' || way === 'addToValidate'
    saved?.()
    done()
    if (!isAdded) showDone(t('library.documents.UPDATEFINAL'), isSent ? words.sentToReview : words.updated)
    else
      showDone(words.createdTitle ?? t('rovorizovide.PERFECT'), isSent ? words.sentToReview : words.created)
  })

  const validate = useAction(async () => {
    const confirm = words.validateYes ?? t('library.nutrition.programs.VALIDATEYES')
    const cancel = t('clients.clientside.nutrition.NOCANCEL')
    if (!(await confirmed({ title: words.validateQuestion, confirm, cancel }))) return
    if (!(await settled())) return
    const { _id } = current()!
    await calls.updateToValidate(fields('validate'), _id)
    await calls.validate(_id)
    done()
    showDone(
      words.validatedTitle ?? t('library.nutrition.valcontent.VALIDATEWORD'),
      words.validated ?? t('library.nutrition.nutrition.VALIDATEOK'),
    )
  })

  const remove = useAction(async () => {
    const item = current()!
    const { warning, deleted: told } = await deletionWords(item, {
      warning: words.deleteWarning,
      deleted: words.deleted,
    })
    const title = titleAbout(selectByLang(item.name))
    if (!(await (confirmDelete?.(warning, title) ?? confirmedDeletion({ title, text: warning })))) return
    await (isQueueEntry(item) ? qvCall('removeItemToValidate', item._id) : calls.remove(item._id))
    deleted?.()
    done()
    showDone(t('clients.tags.DELETEFINAL'), told)
  })

  return reactive({
    editable,
    deletable: computed(() => may(mayDeleteItem)),
    validatable: computed(() => may(mayValidateItem)),
    goesToReview: computed(() => editable.value && isReviewed()),
    save,
    validate,
    remove,
  })
}

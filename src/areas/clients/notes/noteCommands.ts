/*
 * Offers the commands on a client's note and reports their use to tracking. Viewing and editing
 * open the same dialog, which differs only by a flag, and deleting asks first, then calls the
 * backend and tells the outcome. The list passes in a lookup for the current note, which goes on
 * to the dialog beside the note that was clicked.
 */
import { openChat } from '@/areas/chat'
import { teamOf, type ClientNote, type NoteType } from '@/records'
import { callWhileLoading, confirmed, openDialog, quelvoSwal, reasonText } from '@/shell/kit'
import type { Command } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { visibilityLabel } from './noteTable'
import { typeLabel } from './noteTemplates'
import { trackNotes } from './tracking'

/** Returns the note as it is in the list now, with what colleagues have saved since. */
export type CurrentNote = (id: string) => ClientNote | undefined

export function openNote(
  clientId: string,
  what: { note?: ClientNote; current?: CurrentNote; edit?: boolean; type?: NoteType } = {},
) {
  // The dialog's component is imported on demand, so its code isn't needed until a note is opened.
  // The options are spread flat, as props beside the client's id.
  return openDialog(() => import('./clientNotesModal.vue'), { clientId, ...what })
}

/** What can be done with one note of the list. */
export function noteCommands(clientId: string, current: CurrentNote): Command<ClientNote>[] {
  return [
    {
      type: 'see',
      see: 'all',
      action(note) {
        trackNotes('PRO_CLIENTS_NOTES_NOTE_PAGE_VIEW')
        return openNote(clientId, { note, current })
      },
    },
    {
      type: 'edit',
      action(note) {
        trackNotes('PRO_CLIENTS_NOTES_NOTE_EDIT_VIEW')
        return openNote(clientId, { note, current, edit: true })
      },
    },
    { type: 'delete', action: remove },
    {
      type: 'chatOwner',
      see: 'noOwnerNoPt',
      // Colleagues have no conversation with each other, only with who leads the team.
      show: ({ owner }) => owner === teamOf(caller()),
      action: ({ owner }) => openChat(owner, 'team'),
    },
  ]
}

/**
 * The first event is tracked before the question, so it also counts users who then decline. The
 * completion event follows only after the backend has removed the note.
 */
async function remove(note: ClientNote) {
  trackNotes('PRO_CLIENTS_NOTES_DELETION_CONFIRMATION', {
    created_at: note.createdAt,
    type: typeLabel(note.type),
    visibility: visibilityLabel(note),
    note_name: note.name,
    creator: note.ownerName,
    date: note.date,
  })
  const isSure = await confirmed({
    title: t('modals.clientnotes.swal.REMOVE_TITLE'),
    text: t('modals.clientnotes.swal.REMOVE_BODY'),
    cancel: t('payments.resume.CANCEL'),
    confirm: t('modals.clientnotes.swal.CONFIRM_DELETE_BUTTON'),
    danger: true,
  })
  if (!isSure) return
  // A failed removal is told to the user and ends here: the error isn't passed on, and the return
  // keeps the completion event and the success message from following.
  try {
    await callWhileLoading('removeNote', note._id)
  } catch (error) {
    return tell(reasonText(error), 'error')
  }
  trackNotes('PRO_CLIENTS_NOTES_DELETION_COMPLETE')
  await tell(t('modals.clientnotes.CONFIRMTEXT'), 'success')
}

function tell(title: string, icon: 'success' | 'error') {
  return quelvoSwal({
    title,
    icon,
    buttons: { confirm: { text: t('modals.clientnotes.CONFIRM'), closeModal: true } },
  })
}

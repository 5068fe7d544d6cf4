/*
 * Builds the actions offered for a program in the library's list, and the one that opens it. The
 * commands defined here are joined with the library's shared ones, put in a fixed order and, for
 * some types, wrapped so that a busy program brings up a short notice instead. Editing, copying
 * and opening all end in the program editor, while viewing shows a dialog and deleting asks for
 * confirmation first.
 */
import { assignToGroups } from '@/areas/groups'
import { allowed, commandsFor, namingUses } from '@/areas/library'
import { mayDeleteItem, mayEditItem } from '@/records/library'
import { isBusy, type Program } from '@/records/programs'
import { programMethods } from '@/records/programs/programMethods'
import {
  callWhileLoading,
  confirmedDeletion,
  openDialog,
  quelvoSwal,
  showDone,
  titleAbout,
  useAction,
} from '@/shell/kit'
import type { Command, CommandType } from '@/shell/kit/table/configuration'
import { t } from '@/shell/language'
import { qvCall, showAtOnce } from '@/shell/live'
import { dialogs } from '@/shell/pages/dialogs'
import { openProgramEditor } from '../open'

// Runs once, when the module is first loaded, not each time the composable is used.
showAtOnce(programMethods)

/**
 * A type that is not listed gets index -1 and would come before 'assign', which has 0. A new type
 * from `commandsFor` therefore needs a place here.
 */
const order: CommandType[] = ['assign', 'see', 'assign-groups', 'edit', 'copy', 'unassign', 'delete']
/**
 * The other types, such as 'see', 'copy' and 'delete', keep their action as it is and run even
 * while the program is busy.
 */
const refusedWhileBusy: CommandType[] = ['assign', 'assign-groups', 'edit']

/** What can be done with a program in the library's list. */
export function useProgramCommands() {
  const editable = (program: Program) => allowed(mayEditItem, program)
  const edit = ({ _id }: Program) => openProgramEditor(_id)

  // The dialog gets the program fetched by its `_id`, not the one from the list. The action
  // doesn't wait for the dialog, so it is finished as soon as the dialog has been asked for.
  const view = useAction(async ({ _id }: Program) => {
    const { program } = await qvCall('findProgramById', { programId: _id })
    void openDialog(dialogs.wholeProgram, { program })
  })

  // The call returns the id of the copy, so the editor opens on the copy and the original stays
  // untouched.
  const copy = useAction(async ({ _id }: Program) => {
    const programId = await callWhileLoading('duplicateProgramWorkout', _id)
    showDone(t('library.nutrition.programs.DUPLICATEOK'), t('library.nutrition.programs.CREATEOK'))
    await openProgramEditor(programId)
  })

  // The uses are looked up before the question because they are part of its text. If the user
  // declines, nothing has been changed yet.
  const remove = useAction(async ({ _id, name }: Program) => {
    const text = await namingUses(t('library.nutrition.programs.NOTRETURN'), 'Programs', _id)
    if (!(await confirmedDeletion({ title: titleAbout(name), text }))) return
    await qvCall('removeProgram', _id)
    showDone(t('clients.tags.DELETEFINAL'), t('library.nutrition.programs.DELETEOK'))
  })

  const own: Command<Program>[] = [
    { type: 'see', see: 'all', action: view.run },
    { type: 'assign-groups', see: 'onlyPt', action: assignToGroups },
    { type: 'edit', see: 'all', show: editable, action: edit },
    { type: 'copy', see: 'all', action: copy.run },
    { type: 'delete', see: 'all', show: (program) => allowed(mayDeleteItem, program), action: remove.run },
  ]

  // The list is put together anew on each call. Wrapping creates a new command object, so those in
  // `own` keep their plain action and are never wrapped twice.
  return {
    commands: () =>
      [...own, ...commandsFor('Programs')]
        .toSorted((a, b) => order.indexOf(a.type) - order.indexOf(b.type))
        .map((command): Command<Program> =>
          refusedWhileBusy.includes(command.type)
            ? { ...command, action: unlessBusy(command.action) }
            : command,
        ),
    // A program that the user may edit is held back while it is busy. One that the user may not
    // edit opens at any time, on the same page.
    open: (program: Program) => (editable(program) ? unlessBusy(edit) : edit)(program),
  }
}

/**
 * Whether the program is busy is checked when the action runs, with the program it is given, not
 * when the commands are built. A busy one gets the notice, and the result is undefined.
 */
function unlessBusy(action: (program: Program) => unknown) {
  return (program: Program) => {
    if (!isBusy(program)) return action(program)
    void quelvoSwal({
      title: t('library.nutrition.programs.SWAL_UPDATE_PROGRESS_TITLE'),
      text: t('library.nutrition.programs.SWAL_UPDATE_PROGRESS_CONTENT'),
      icon: 'warning',
      buttons: false,
      timer: 1500,
    })
  }
}

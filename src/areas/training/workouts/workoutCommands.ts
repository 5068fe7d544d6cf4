/*
 * Builds the list of actions for a workout in the library, and the action for opening one. Each
 * command ties together a permission check, an analytics event and the work itself, which is done
 * by a dialog, the editor, the printer or a server call. Commands shared with other library items
 * come from `commandsFor` and are wrapped so that they report workout events too. Everything hangs
 * on `useWorkoutCommands`, which reads the current route and so must be called during a
 * component's setup.
 */
import { allowed, commandsFor } from '@/areas/library'
import { Printer } from '@lucide/vue'
import { useRoute } from 'vue-router'
import { mayDeleteItem, mayEditItem } from '@/records/library'
import type { Workout } from '@/records/training'
import { confirmedDeletion, openDialog, showDone, useAction } from '@/shell/kit'
import { openedDialogs } from '@/shell/kit/dialogs/dialogs'
import type { Command, CommandType } from '@/shell/kit/table/configuration'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { dialogs } from '@/shell/pages/dialogs'
import { analyticsTrack } from '@/shell/tracking'
import { until } from '@/shell/waiting/until'
import { verticalText } from '@/shell/words/verticals'
import { openLibraryWorkout, printWorkout, viewWorkout } from './openWorkout'
import { events } from './tracking'

/**
 * Events for shared commands, whose actions are defined elsewhere and can't report them on their
 * own. A type without an entry here runs unreported.
 */
const eventsOfOthers: Partial<Record<CommandType, string>> = {
  assign: events.PRO_library_physical_activity_workouts_workout_assign_view,
  unassign: events.PRO_library_physical_activity_workouts_workout_unasassign_view,
}

/** What can be done with a workout in the library's list. */
export function useWorkoutCommands() {
  // Read once at setup, so events name the page on which the list was set up, even if the route
  // changes later.
  const source = useRoute().name
  const editable = (workout: Workout) => allowed(mayEditItem, workout)

  // Reports `duplicated: false`, which is why `copy` opens the editor directly instead of going
  // through here.
  function edit(workout: Workout) {
    analyticsTrack(events.PRO_core_workout_edit_view, { duplicated: false, source, workout_id: workout._id })
    return openLibraryWorkout(workout)
  }

  const trackView = ({ _id: workout_id }: Workout) =>
    analyticsTrack(events.PRO_library_physical_activity_workouts_workout_detail_view, { workout_id })

  function view(workout: Workout) {
    trackView(workout)
    return viewWorkout(workout)
  }

  // The preview answers whether the user wants to go on to the editor. It is told whether editing
  // is allowed, and closing it without a truthy answer ends the action here.
  async function viewAsTask(workout: Workout) {
    trackView(workout)
    const toEdit = await openDialog(dialogs.workoutPreview, { workout, editable: editable(workout) })
    if (toEdit) await openLibraryWorkout(workout)
  }

  const print = useAction((workout: Workout) => {
    analyticsTrack(events.PRO_core_workout_print_click, { source, workout_id: workout._id })
    return printWorkout(workout)
  })

  const copy = useAction(async ({ _id: workout_id }: Workout) => {
    analyticsTrack(events.PRO_library_physical_activity_workouts_workout_duplicate_click, { workout_id })
    analyticsTrack(events.PRO_core_workout_edit_view, { duplicated: true, source, workout_id })
    // The copy is made on the server first, and what comes back is opened, so the user edits the
    // copy and not the source. If the call fails, neither the editor nor the message appears.
    const made = await qvCall('duplicateWorkout', workout_id)
    // Waits until the editor is open, so that the message appears on top of it.
    await Promise.race([openLibraryWorkout(made), until(() => openedDialogs.length > 0)])
    // `verticalText` rather than `t`, because these texts exist in a "workout" and a "routine"
    // wording.
    showDone(
      verticalText('library.activity.workouts.COPYOK'),
      verticalText('library.activity.workouts.SUCCESS'),
    )
  })

  // Asking to delete and going through with it are separate events, so a cancelled deletion leaves
  // just the first. Cancelling returns before anything reaches the server.
  const remove = useAction(async ({ _id: workout_id }: Workout) => {
    analyticsTrack(events.PRO_core_workout_delete_view, { source, workout_id })
    if (!(await confirmedDeletion({ text: verticalText('library.activity.workouts.NOTRETURN') }))) return
    analyticsTrack(events.PRO_core_workout_delete_complete, { source, workout_id })
    await qvCall('removeWorkout', workout_id)
    showDone(t('clients.tags.DELETEFINAL'), verticalText('library.activity.workouts.DELETEOK'))
  })

  // A function rather than a constant, so the texts are looked up again on each call. Editing and
  // deleting are shown by separate permissions: a workout may offer one without the other.
  const commands = (): Command<Workout>[] => [
    { type: 'edit', see: 'all', show: editable, action: edit },
    { type: 'see', see: 'all', action: view },
    {
      type: 'see/edit',
      see: 'all',
      icon: 'calendar',
      text: t('library.activity.workouts.AS_TASK'),
      action: viewAsTask,
    },
    {
      type: 'export',
      see: 'all',
      icon: Printer,
      text: t('library.activity.workouts.PRINT'),
      action: print.run,
    },
    { type: 'copy', see: 'all', action: copy.run },
    ...commandsFor('Workouts').map(tracked),
    { type: 'delete', see: 'all', show: (workout) => allowed(mayDeleteItem, workout), action: remove.run },
  ]

  // `open` falls back to the read-only view for a workout the user may not edit.
  return { commands, open: (workout: Workout) => (editable(workout) ? edit(workout) : view(workout)) }
}

/**
 * Returns a copy with its action replaced; the shared command object itself stays unchanged for
 * its other users.
 */
function tracked(command: Command<Workout>): Command<Workout> {
  const event = eventsOfOthers[command.type]
  return {
    ...command,
    // Reports first, then hands over to the original action and passes its result on, so a caller
    // can still wait for it. For `assign`, that means the assign event with the workout's id,
    // followed by the shared assign action.
    action(workout) {
      if (event) analyticsTrack(event, { workout_id: workout._id })
      return command.action(workout)
    },
  }
}

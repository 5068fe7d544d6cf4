/*
 * Ties the draft of one program to the backend calls that store, submit, validate or delete it,
 * and decides which page follows each outcome. The draft supplies `payload`, which is sent by the
 * shared library actions in `rights` as well as by `update` and `add` here. Saving first checks
 * that the draft is complete and settled, then either leaves the work to `rights` or lets the user
 * choose between updating the program and adding a new one. Leaving goes through `leave`, which
 * settles the draft before the route changes.
 */
import { computed } from 'vue'
import { useRoute, useRouter, type RouteLocationRaw } from 'vue-router'
import { isReviewed, namingUses, useLibraryEditor } from '@/areas/library'
import { preferencesOf } from '@/records'
import { isQueueEntry, wayToSave } from '@/records/library'
import type { Program } from '@/records/programs'
import { confirmedDeletion, showDone, updateOrAdd, useAction } from '@/shell/kit'
import { t } from '@/shell/language'
import { apiOf, caller, qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'
import { askWhomToUpdate, isComplete } from './questions'
import { useProgramDraft } from './useProgramDraft'

/**
 * The keys are the names under which this composable and `useLibraryEditor` call; the values are
 * the backend's method names.
 */
const calls = apiOf({
  add: 'addProgramPrivate',
  addToValidate: 'addProgramToValidate',
  update: 'updateProgram',
  returnValidation: 'updateProgramReturnValidation',
  updateToValidate: 'updateProgramToValidate',
  validate: 'validateProgram',
  remove: 'removeProgram',
})

const library = { name: 'libraryPrograms' }
const queue = { name: 'libraryValidate' }

export type ProgramEditor = ReturnType<typeof useProgramEditor>

/** The state and the actions of the program editor. */
export function useProgramEditor(current: () => Program | undefined) {
  // Read once, at setup, so the `_id` that is updated or deleted stays the same while the editor
  // is open. Where the latest state counts, as in `isInQueue` and `save`, `current()` is asked
  // again.
  const item = current()
  const router = useRouter()
  const { query } = useRoute()
  const { draft, program, payload, endWith } = useProgramDraft(current)
  const isInQueue = computed(() => isQueueEntry(current()))

  // The presence of the key counts, not its value: the router gives null for a key without a
  // value, which a truthiness test would miss.
  const start =
    'newProgramFromDashboard' in query
      ? { name: 'dashboardProfessional', query: { backQuickaccess: 'true' } }
      : library
  // A query value can also be an array, hence `String`. Without a `clientId` this is falsy, and
  // `back` falls through to `start`.
  const calendar = query.clientId && {
    name: 'clientPlanification',
    params: { clientId: String(query.clientId) },
  }
  // The queue wins over the calendar, and the calendar over `start`. It is worked out once, so
  // `cancel` returns to where the editor was opened from even if the entry leaves the queue
  // meanwhile.
  const back: RouteLocationRaw = isInQueue.value ? queue : calendar || start

  // `cancel` comes through here too, so the draft is also marked as saved when the user gives up
  // the changes. `replace` keeps the editor out of the history, so going back doesn't reopen it.
  function leave(to: RouteLocationRaw): void {
    draft.saved()
    void router.replace(to)
  }

  // Where `done` leads. It stays the review queue unless `saved` or `deleted` changes it, so these
  // have to run before `done`.
  let afterwards = queue
  // `current` and `payload` are passed as functions, so an action reads the program and the draft
  // when it runs, not as they were at setup.
  const rights = useLibraryEditor({
    item: current,
    calls,
    fields: payload,
    words: {
      createdTitle: t('rovorizovide.PERFECT'),
      created: t('library.nutrition.programs.CREATEOK'),
      updated: t('library.nutrition.programs.UPDATEOK'),
      sentToReview: t('library.nutrition.programs.VALIDATEPROGRAM'),
      validateQuestion: t('library.nutrition.programs.VALIDATE'),
      validated: t('library.nutrition.valcontent.VALIDATEOK'),
      deleteWarning: t('library.nutrition.programs.NOTRETURN'),
      deleted: t('library.nutrition.programs.DELETEOK'),
    },
    // Needs a stored program: `item` is undefined for a new one, and reading its `_id` would
    // throw.
    confirmDelete: async (warning, title) =>
      confirmedDeletion({
        title,
        text: await namingUses(warning, 'Programs', item!._id),
      }),
    // Only a new program for which `isReviewed()` is false returns to `start`, which is the
    // dashboard if it was begun there.
    saved: () => (afterwards = item || isReviewed() ? library : start),
    // The call for the queue is not awaited and its failure is ignored, so it can neither delay
    // nor fail a deletion that has already been done.
    deleted() {
      afterwards = library
      // If a changed version of the program is waiting in the review queue, it is deleted too.
      if (!isInQueue.value && preferencesOf(caller().professional).colab.validateContent)
        qvCall('removeItemToValidate', item!._id).catch(() => {})
    },
    done: () => leave(afterwards),
  })

  // `withClients` reaches the backend unchanged: `true` if nobody follows the program, otherwise
  // the answer given to `askWhomToUpdate`.
  const update = useAction(async (withClients: true | null) => {
    await calls.update(payload(), item!._id, withClients)
    leave(library)
    const title = t('library.nutrition.programs.UPDATE_SWAL_TITLE')
    const text = t('library.nutrition.programs.UPDATE_SWAL_CONTENT')
    showDone(title, text, 7000)
  })

  // The event is sent before the checks, so an attempt that stops at an incomplete draft is
  // counted too. `wayToSave` gets `current()` after the wait for the draft, so a change that
  // arrived during it is taken into account.
  const save = useAction(async () => {
    analyticsTrack(TRACKING_EVENTS.library.programmes.PRO_PROGRAMMES_CREATE_SAVE, { createdFrom: 'Library' })
    if (!isComplete(draft.value) || !(await draft.settled())) return
    if (wayToSave(current(), isReviewed()) !== 'update') return rights.save.run()
    return updateOrAdd(askAndUpdate, add)
  })

  // With followers, this ends without waiting for the answer, so `save` can't show the update that
  // comes later. That is why the returned `save` watches `update.busy` itself.
  async function askAndUpdate(): Promise<boolean | void> {
    const followers = await qvCall('countClientsAssignedByProgram', item!._id)
    if (followers === 0) return update.run(true)
    void askWhomToUpdate(program.value, followers).then(update.run)
  }

  // Always ends in the library, even if the editor was opened from a calendar or the dashboard.
  async function add(): Promise<void> {
    await calls.add(payload())
    leave(library)
    showDone(t('rovorizovide.PERFECT'), t('library.nutrition.programs.CREATEOK'))
  }

  return {
    draft,
    program,
    rights,
    isInQueue,
    back,
    endWith,
    /** While the answer to the question is being saved, the button shows that it is busy. */
    save: computed(() => (update.busy ? { ...save, busy: true, run: async () => false } : save)),
    validate: async () => isComplete(draft.value) && rights.validate.run(),
    cancel: () => leave(back),
  }
}

/*
 * Builds the commands for a plan in the library's list and carries out deleting and copying.
 * Viewing, editing and printing are handed to other modules, and the commands shared by library
 * items are inserted before deletion. `deletePlan` and `copyPlan` are exported too; the plan
 * editor uses `copyPlan` for its own copy button.
 */
import { Printer } from '@lucide/vue'
import { allowed, commandsFor, namingUses } from '@/areas/library'
import { capitalizeString } from '@/records'
import { mayDeleteItem, mayEditItem } from '@/records/library'
import type { NutritionPlan } from '@/records/nutrition'
import { isCordova } from '@/shell/device/phone'
import {
  confirmedDeletion,
  openDialog,
  showDone,
  titleAbout,
  toast,
  toastFailure,
  useAction,
} from '@/shell/kit'
import type { Command } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { printNutritionPlan } from '../../handout/open'
import { viewBasicPlan, viewLibraryPlan } from '../../viewer/open'
import { libraryDestination, planDrafts } from '../destination'
import { openLibraryPlan } from '../openPlan'
import { TRACKING_EVENTS } from '../tracking'
import CopyingPlan from './copyingPlan.vue'

/** What can be done with a plan in the library's list. */
export function usePlanCommands(): () => Command<NutritionPlan>[] {
  const remove = useAction(deletePlan)
  const print = useAction(printNutritionPlan)

  // A function is returned so that the texts are looked up anew at each call, while the two
  // actions above are created once.
  return () => [
    { type: 'see', see: 'all', text: t('library.activity.workouts.SHOW'), action: viewLibraryPlan },
    { type: 'document', see: 'all', text: t('modals.basicviewnutri.SHOW'), action: viewBasicPlan },
    {
      type: 'edit',
      see: 'all',
      text: t('clients.clientside.nutrition.EDITPLAN'),
      show: (plan) => allowed(mayEditItem, plan),
      action: openLibraryPlan,
    },
    {
      type: 'copy',
      see: 'all',
      text: capitalizeString(t('library.activity.workouts.COPY')),
      // Wrapped so that a further argument from the caller can't end up as `onCopied`.
      action: (plan) => copyPlan(plan),
    },
    {
      type: 'export',
      icon: Printer,
      see: 'all',
      text: t('library.activity.workouts.PRINT'),
      show: () => !isCordova(),
      action: print.run,
    },
    ...commandsFor('NutritionPlans').map(tracked),
    {
      type: 'delete',
      see: 'all',
      text: t('library.createprogram.DELETE'),
      show: (plan) => allowed(mayDeleteItem, plan),
      action: remove.run,
    },
  ]
}

/** Deletes the plan after a question. True if it was deleted. */
export async function deletePlan(plan: NutritionPlan): Promise<boolean> {
  // The places where the plan is used are added to the warning before the question is asked.
  const text = await namingUses(t('library.nutrition.nutritionplans.NOTRETURN'), 'NutritionPlans', plan._id)
  if (!(await confirmedDeletion({ title: titleAbout(plan.name), text }))) return false
  await qvCall('removeNutritionPlan', plan._id)
  // Comes after the call, so a failed deletion throws first and leaves the draft in place. The
  // draft is found by the plan's place in the library, the same key the editor stores it under.
  planDrafts.discard(libraryDestination(plan).place)
  showDone(t('clients.tags.DELETEFINAL'), t('library.nutrition.nutritionplans.DELETEOK'))
  return true
}

/** Copies the plan, and opens the editor on the copy. */
export async function copyPlan({ _id }: NutritionPlan, onCopied?: () => void): Promise<void> {
  window.scrollTo({ top: 0 })
  // Not awaited yet, because the dialog below needs the running promise. The catch reports the
  // failure and turns it into undefined, so `copied` doesn't reject. A plan that already exists
  // gets its own message.
  const copied = qvCall('duplicateNutritionPlan', _id).catch((error: { reason?: string }) => {
    if (error.reason === 'nutritionPlan-already-exists')
      toast(t('library.nutrition.nutritionplans.DUPLICATEERROR'))
    else toastFailure(error)
  })
  await openDialog(CopyingPlan, { until: copied })
  const made = await copied
  // Nothing was copied and the user has already been told, so neither the callback nor the editor
  // follows.
  if (!made) return
  // Runs before the editor opens, so a caller can tidy up first.
  onCopied?.()
  await openLibraryPlan(made)
}

/**
 * Adds a report to the command that unassigns a plan and returns all others unchanged.
 */
function tracked(command: Command<NutritionPlan>): Command<NutritionPlan> {
  if (command.type !== 'unassign') return command
  const event = TRACKING_EVENTS.clients.unassing.PRO_CORE_NUTRITION_UNASSIGN_PLAN_VIEW
  return {
    ...command,
    // The report goes out before the command runs, so it counts the click and not a completed
    // removal. The original result is returned, so a caller can still wait for it.
    action(plan) {
      analyticsTrack(event, { source: 'library_nutrition', number_of_plans: '1' })
      return command.action(plan)
    },
  }
}

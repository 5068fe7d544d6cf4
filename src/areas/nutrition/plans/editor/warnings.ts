/*
 * Warnings the plan editor shows before a plan is saved: a passing notice about meal names, a
 * choice for an empty plan and a question about empty options. The last two wait for the user's
 * answer, which decides whether the editor closes, stays open or goes on saving.
 */
import { escaped } from '@/records'
import { emptyOptionsOf, type PlanContent } from '@/records/nutrition'
import { confirmed, quelvoSwal } from '@/shell/kit'
import { t } from '@/shell/language'
import { mealTypeName } from '../../macros'

export function warnOfMealNames(): void {
  // Nobody waits for this notice: it has no buttons and a timer of 3000 milliseconds.
  void quelvoSwal({
    title: t('clients.clientside.nutrition.ERROR.SWAL_MEALNAME_TITLE'),
    text: t('clients.clientside.nutrition.ERROR.SWAL_MEALNAME_BODY'),
    icon: 'warning',
    buttons: false,
    timer: 3000,
  })
}

/** Calls `leave` only if that button is pressed. Closing the warning in any other way leads back to the plan. */
export async function warnOfEmptyPlan(leave: () => void): Promise<void> {
  const goesOn = await quelvoSwal({
    title: t('library.nutrition.nutritionplans.SWALEMPTYTITLE'),
    text: t('library.nutrition.nutritionplans.SWALEMPTYBODY'),
    icon: 'warning',
    buttons: {
      cancel: {
        text: t('library.nutrition.nutritionplans.SWALEMPTYCANCEL'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      confirm: { text: t('profileprof.complete.CONTINUE'), value: true, type: 'primary', closeModal: true },
    },
  })
  // The strict comparison matters: `!goesOn` would also leave the editor on null or undefined, and
  // leaving discards the draft.
  if (goesOn === false) leave()
}

/** Asks whether to save a plan with empty options. True without a question if there are none. */
export async function acceptsEmptyOptions(plan: PlanContent): Promise<boolean> {
  const lines = emptyOptionsOf(plan).map(({ meal, numbers }) => {
    // A meal's type takes precedence over its own name.
    const name = meal.type ? mealTypeName(meal.type) : (meal.mealName ?? '')
    const word =
      numbers.length > 1
        ? t('library.nutrition.nutritionplans.OPTIONS')
        : t('library.nutrition.nutritionplans.OPTION')
    // The lines are joined with `<br>` as markup, so a name typed by a user has to be escaped.
    // Numbers 1 and 3 take the plural word and end the line as '1, 3'.
    return `- ${escaped(name)} - ${word} ${numbers.join(', ')}`
  })
  if (lines.length === 0) return true
  return confirmed({
    title: t('library.nutrition.nutritionplans.SWALALSOSAVETITLE'),
    text: t('library.nutrition.nutritionplans.SWALALSOSAVEBODY', { options: lines.join('<br>') }),
    textClass: 'text-start',
    cancel: t('dashboard.swal.RETURN'),
    confirm: t('library.nutrition.nutritionplans.SWALALSOSAVE'),
  })
}

import type { Client } from '@/records'
import type { PlanContent } from '@/records/nutrition'
import { confirmed, quelvoSwal, toast, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from './tracking'

const events = TRACKING_EVENTS.nutrition
const sheets = () => import('./sheets')

/**
 * Prints the plan or mails it to the client, after a question. It contains the options that are selected in `plan`.
 */
export async function openPlanActions(
  mode: 'print' | 'send',
  plan: PlanContent,
  client?: Client,
): Promise<void> {
  if (mode === 'print') return void askHowToPrint(plan).catch(toastFailure)
  await confirmed({
    title: t('clients.clientside.nutrition.WANTSEND'),
    text: t('clients.clientside.nutrition.GETEMAIL'),
    cancel: t('dashboard.swal.NOCANCEL'),
    confirm: t('dashboard.swal.YESSEND'),
    async work() {
      if (!client) return toast(t('modals.cancelfeedback.ERROR'), 'danger')
      await (await sheets()).mailPlan(client, plan)
      analyticsTrack(events.PRO_CLIENTS_NUTRITION_SEND_PLAN_COMPLETED)
    },
  })
}

/** Don't await it: if the question is closed without a choice, the promise never resolves. */
async function askHowToPrint(plan: PlanContent): Promise<void> {
  const withMacros = await quelvoSwal({
    icon: 'warning',
    title: t('clients.clientside.nutrition.INCLUDEMACROS'),
    text: t('clients.clientside.nutrition.MACROSTEXT'),
    buttons: {
      cancel: { text: t('clients.clientside.swal.CANCEL'), type: 'secondary', closeModal: true },
      without: {
        text: t('clients.clientside.nutrition.NOPRINT'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      confirm: { text: t('clients.clientside.nutrition.YESPRINT'), value: true, closeModal: true },
    },
  })
  if (withMacros === undefined) return
  if (withMacros) analyticsTrack(events.PRO_CORE_NUTRITION_PRINT_PLAN_INCLUDE_MACROS)
  await (await sheets()).printSheet(plan, !withMacros)
}

/** Asks before a plan is edited that is on the client's calendar, because those days change with it. */
export const confirmsEditing = (): Promise<boolean> =>
  confirmed({
    title: t('clients.clientside.nutrition.EDITPLANUTRI'),
    text: t('clients.clientside.nutrition.EDITPLANUTRIDESC'),
    cancel: t('dashboard.swal.NOCANCEL'),
    confirm: t('clients.clientside.nutrition.YESEDIT'),
  })

/** With its macronutrients or without, as was last chosen. */
export const printNutritionPlan = async (plan: PlanContent) => (await sheets()).printSheet(plan)

/** Asks, mails the printable page and says so; throws what the backend refuses. */
export const sendPrintedPlan = async (client: Client, plan: PlanContent) =>
  (await sheets()).mailSheet(client, plan)

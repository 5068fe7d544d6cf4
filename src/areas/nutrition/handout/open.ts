import type { Client } from '@/records'
import type { PlanContent } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

const dialog = () => import('./actionsNutritionEvent.vue')

/** Asks, and then prints the plan or mails it to the client. Its selected options are the ones that go out. */
export async function openPlanActions(
  mode: 'print' | 'send',
  plan: PlanContent,
  client?: Client,
): Promise<void> {
  await openDialog(dialog, { mode, plan, client })
}

/** For a plan that has days on the calendar, which an edit changes too. */
export async function confirmsEditing(plan: PlanContent): Promise<boolean> {
  return !!(await openDialog(dialog, { mode: 'edit', plan }))
}

/** With its macronutrients or without, as was last chosen. */
export const printNutritionPlan = async (plan: PlanContent) => (await import('./sheets')).printSheet(plan)

/** Asks, mails the printable page and says so; throws what the backend refuses. */
export const sendPrintedPlan = async (client: Client, plan: PlanContent) =>
  (await import('./sheets')).mailSheet(client, plan)

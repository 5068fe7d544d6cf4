/*
 * Prints a nutrition plan, or mails it to a client as a printable page or as content that the
 * backend formats. Each way goes through withRecipes, since a plan refers to recipes by id. The
 * two ways of mailing first pass through writtenForItsClient and report success only once the
 * backend call has resolved. The last choice about macronutrients is the only state kept here, and
 * only printing uses it.
 */
import type { Client } from '@/records'
import { buildPlanEmail, planInLanguage, recipeIdsOf, type PlanContent } from '@/records/nutrition'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { callWhileLoading, confirmed, showDone } from '@/shell/kit'
import { markupOf, printDocument, withRecords } from '@/shell/kit/output'
import { t } from '@/shell/language'
import { qvCall, replicas } from '@/shell/live'
import { dateSlashed } from '@/shell/words/dates'
import { clientUsesImperial, languageOfClient, writtenForClient } from '@/shell/words/forClient'
import { getMealName } from '../macros/words'
import PrintBasicNutritionPlan from './printBasicNutritionPlan.vue'

/**
 * Lasts until the page is reloaded. At first, macronutrients are printed.
 */
let noPrintMacros = false

/**
 * `write` is handed over as a function, not as its result, so that it needn't run before the
 * recipes are requested.
 */
const withRecipes = <Result>(plan: PlanContent, write: () => Result) =>
  withRecords(['recipesNutritionPlan', { recipesId: recipeIdsOf(plan) }], write)

/**
 * The default is read at each call: after a print with `true`, printSheet(plan) leaves the
 * macronutrients out too.
 */
export function printSheet(plan: PlanContent, withoutMacros = noPrintMacros): Promise<void> {
  noPrintMacros = withoutMacros
  return withRecipes(plan, () => printDocument(PrintBasicNutritionPlan, { plan, withoutMacros }, plan.name))
}

/** Writes the plan in the client's language and units, with its foods named as in the client's application. */
async function writtenForItsClient<Result>(
  client: Client,
  plan: PlanContent,
  write: (plan: PlanContent) => Result,
): Promise<Awaited<Result>> {
  // Keyed by id for the lookup below. A food that the client's list lacks gives undefined there.
  const foods = new Map((await qvCall('foodsOfClient', client._id)).map((food) => [food._id, food]))
  const named = planInLanguage(plan, await languageOfClient(client), (id) => foods.get(id))
  // From here on only `named` is used, so that `write` can't mix in names from the original plan.
  return withRecipes(named, () => writtenForClient(client, () => write(named)))
}

const tellSent = () =>
  showDone(t('clients.clientside.nutrition.SEND'), t('clients.clientside.nutrition.SENDTEXT'))

/**
 * Nothing is written or sent before the user agrees. A failure of the backend rejects the promise,
 * and the message of success is then skipped.
 */
export async function mailSheet(client: Client, plan: PlanContent): Promise<void> {
  const isSure = await confirmed({
    icon: 'info',
    title: t('clients.clientside.nutrition.SENDPLAN'),
    text: t('clients.clientside.nutrition.SENDPLANTEXT'),
    cancel: t('clients.clientside.nutrition.NOCANCEL'),
    confirm: t('profileprof.complete.CONTINUE'),
    dangerousNo: true,
  })
  if (!isSure) return
  const markup = await writtenForItsClient(client, plan, (named) =>
    markupOf(PrintBasicNutritionPlan, { plan: named, mailed: true }),
  )
  // Without an own professional the sender's `_id` is undefined, and the call is made all the
  // same.
  await callWhileLoading('sendPrint', { _id: client._id }, { _id: ownProfessional()?._id }, markup, plan.name)
  tellSent()
}

/** Mails the plan as text, which the backend formats, in the client's language and units. */
export async function mailPlan(client: Client, plan: PlanContent): Promise<void> {
  const { name: clientName, email } = client.personalData
  // Used for the amounts in the content and sent along with it, so that both name the same unit.
  const unit = clientUsesImperial(client) ? 'oz' : 'g'
  // The date is formatted inside the callback, so this happens while writtenForClient runs it, not
  // before.
  const planForSend = await writtenForItsClient(client, plan, (named) =>
    buildPlanEmail(named, {
      date: dateSlashed(now()),
      clientName,
      unit,
      mealName: getMealName,
      // Read from the local records, which is why the recipes are requested first. An id that
      // isn't there gives undefined.
      recipeName: (id) => replicas.Recipes.get(id)?.name,
    }),
  )
  // Some collaborators may not see the client's address. The backend then finds it by the client's id.
  if (email) await callWhileLoading('sendEmailNutritionPlan', email, planForSend, unit)
  else await callWhileLoading('sendEmailNutritionPlan', '', planForSend, unit, client._id)
  tellSent()
}

import { onMounted } from 'vue'
import { useRouter } from 'vue-router'
import { planOf, type PlanContent } from '@/records/nutrition'
import { asksToResume, toastFailure } from '@/shell/kit'
import { Clients, qvCall } from '@/shell/live'
import { planDrafts } from '../plans/destination'
import { openPlanEditor, resumeQuestion } from '../plans/openPlan'
import { clientDestination, type ForClient } from './editing'

/**
 * Opens the plan editor from a client's nutrition pages, and shows the saved plan afterwards. When the page opens,
 * unsaved work for this client is offered again.
 */
export function useClientEditor(clientId: string, onDeclined?: () => void) {
  const router = useRouter()

  async function edit(what: ForClient = {}, plan?: PlanContent): Promise<void> {
    let planId = ''
    const destination = clientDestination(clientId, { ...what, after: (id) => (planId = id) })
    if (!(await openPlanEditor(destination, plan))) return
    const page = { name: 'clientNutrition', params: { clientId }, query: { plan: planId } }
    await router.push({ ...page, replace: router.currentRoute.value.name === page.name })
  }

  async function offerUnsavedPlan(): Promise<void> {
    const left = planDrafts.latest(({ within }) => within?.clientId === clientId && !within.day)
    if (!left) return
    const { destination: place, value: draft } = left
    if (!(await asksToResume(resumeQuestion(draft)))) {
      planDrafts.discard(place)
      return onDeclined?.()
    }

    const template = place.within?.template?.toString()
    const stored = template
      ? await qvCall('getNutriPlanById', template)
      : planOf(Clients.get(clientId), place.id)
    if (stored) return edit({ id: place.id, template }, stored)

    // If the plan was deleted meanwhile, the unsaved work continues as a new plan.
    planDrafts.discard(place)
    planDrafts.keep(clientDestination(clientId).place, draft)
    return edit()
  }

  onMounted(() => void offerUnsavedPlan().catch(toastFailure))
  return edit
}

import { planOf } from '@/records/nutrition'
import { showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { Clients, qvCall } from '@/shell/live'
import type { PlanDestination } from '../plans/destination'

export interface ForClient {
  /** Of his copy, where that is changed. */
  id?: string
  /** The library's plan from which a new copy starts. */
  template?: string
  /** Of his calendar, where a new plan is made for one. */
  day?: string
  /** What follows once the copy is stored, and before the editor closes. */
  after?(planId: string): unknown
}

export function clientDestination(
  clientId: string,
  { id, template, day, after }: ForClient = {},
): PlanDestination {
  // Should `after` fail, the next try changes the same copy.
  let storedId = id
  // Should a colleague take it from the client meanwhile, he sees no more of it afterwards than before.
  const userVisibility = planOf(Clients.findOne({ _id: clientId }), id)?.userVisibility
  // A template never overwrites a copy of it that he has: it comes beside that one.
  const firstId = () => (planOf(Clients.findOne({ _id: clientId }), template) ? undefined : template)

  return {
    place: {
      to: 'client',
      ...(id && { id }),
      within: { clientId, ...(template && { template }), ...(day && { day }) },
    },
    current: () => planOf(Clients.get(clientId), id),
    async store(plan) {
      storedId = await qvCall(
        'updateNutritionPlanToClient',
        { ...plan, _id: storedId ?? firstId(), userVisibility },
        clientId,
      )
      await after?.(storedId)
      showDone(
        t('rovorizovide.PERFECT'),
        id ? t('modals.newplan.EDITOK') : t('modals.groupnutritionplans.ADDPLAN'),
      )
    },
  }
}

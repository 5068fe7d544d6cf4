import { refuse } from '@/records'
import { planOf } from '@/records/nutrition'
import { showDone, updateOrAdd } from '@/shell/kit'
import { t } from '@/shell/language'
import { Clients, qvCall } from '@/shell/live'
import type { PlanDestination } from '../plans/destination'

export interface ForClient {
  /** The id of the client's copy, if that is what is changed. */
  id?: string
  /** The library's plan from which a new copy starts. */
  template?: string
  /** The day of the client's calendar for which a new plan is made. */
  day?: string
  /** What follows once the copy is stored, and before the editor closes. */
  after?(planId: string): unknown
}

export function clientDestination(
  clientId: string,
  { id, template, day, after }: ForClient = {},
): PlanDestination {
  // If `after` fails, the next try updates this copy instead of adding another.
  let storedId = id
  const current = () => planOf(Clients.get(clientId), id)
  // Remembered now, because a colleague may remove the plan while it is edited. If it is then saved as a new plan, that
  // must not be more visible to the client than the old one was.
  const userVisibility = current()?.userVisibility
  // A new plan takes the id of the one from which it was made. Otherwise the library's plan could be added beside it,
  // with food that was taken out here. If the client already has a copy with that id, it is not overwritten.
  const madeFrom = id ?? template
  const firstId = () => (planOf(Clients.findOne({ _id: clientId }), madeFrom) ? undefined : madeFrom)

  return {
    place: {
      to: 'client',
      ...(id && { id }),
      within: { clientId, ...(template && { template }), ...(day && { day }) },
    },
    current,
    async store(plan) {
      const save = (_id?: string) =>
        qvCall('updateNutritionPlanToClient', { ...plan, _id, userVisibility }, clientId)
      async function update() {
        // The backend would add the plan again.
        if (storedId === id && !current()) refuse('not-found')
        return save(storedId)
      }
      storedId = await updateOrAdd(storedId !== undefined && update, () => save(firstId()))
      await after?.(storedId)
      showDone(
        t('rovorizovide.PERFECT'),
        id ? t('modals.newplan.EDITOK') : t('modals.groupnutritionplans.ADDPLAN'),
      )
    },
  }
}

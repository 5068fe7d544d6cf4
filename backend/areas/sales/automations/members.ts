import type { Automation } from '@/records/sales'
import type { Context } from '@backend/engine'

/** Somebody leaves the team: the clients who would have come to him by a plan, a product or a tag come to his heir, if he has one. */
export function handOverAutomations({ store }: Context, team: string, from: string, to?: string): void {
  const handedOver = (list: Automation[]) =>
    list.flatMap((entry) => {
      if (entry.type !== 'collaborator' || !entry.collaboratorId.includes(from)) return entry
      const members = entry.collaboratorId.flatMap((id) => (id === from ? (to ?? []) : id))
      return members.length > 0 ? { ...entry, collaboratorId: [...new Set(members)] } : []
    })
  const names = (list: Automation[] | undefined) =>
    list?.some((entry) => entry.type === 'collaborator' && entry.collaboratorId.includes(from))

  for (const name of ['SubscriptionPlans', 'Addons', 'Tags'] as const)
    for (const { _id, automations } of store[name].find({ team }))
      if (names(automations)) store[name].update(_id, { automations: handedOver(automations!) })
  // What comes with a plan that somebody has bought as his next one.
  for (const { _id, nextAutomations } of store.Clients.find({ 'subscriptionData.professionalId': team }))
    if (names(nextAutomations)) store.Clients.update(_id, { nextAutomations: handedOver(nextAutomations!) })
}

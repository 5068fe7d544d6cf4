import { changeAutomations } from '@backend/areas/vouchers/automations'
import type { Context } from '@backend/engine'

/** Somebody leaves the team: the clients who would have come to him by a plan, a product or a tag come to his heir, if he has one. */
export function handOverAutomations(context: Context, team: string, from: string, to?: string): void {
  changeAutomations(context, team, (entry) => {
    if (entry.type !== 'collaborator' || !entry.collaboratorId.includes(from)) return entry
    const members = entry.collaboratorId.flatMap((id) => (id === from ? (to ?? []) : id))
    return members.length > 0 ? { ...entry, collaboratorId: [...new Set(members)] } : []
  })
}

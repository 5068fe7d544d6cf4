import { changeAutomations } from '@backend/areas/vouchers/automations'
import type { Context } from '@backend/engine'

/**
 * When a member leaves the team, replaces him in the automations that assign clients to him: by the colleague who
 * takes over from him, or else by nobody.
 */
export function handOverAutomations(context: Context, team: string, from: string, to?: string): void {
  changeAutomations(context, team, (entry) => {
    if (entry.type !== 'collaborator' || !entry.collaboratorId.includes(from)) return entry
    const members = entry.collaboratorId.flatMap((id) => (id === from ? (to ?? []) : id))
    return members.length > 0 ? { ...entry, collaboratorId: [...new Set(members)] } : []
  })
}

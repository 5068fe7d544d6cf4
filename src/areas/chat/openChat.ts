import type { ChatTab } from '@/records/chat'
import { router } from '@/shell/pages/router'

/**
 * Leads to the conversation with a client or, in the tab "team", with a collaborator or whoever leads the team. Who comes
 * for a colleague finds the other tab narrowed to his own clients.
 */
export async function openChat(partnerId: string, tab: ChatTab = 'clients'): Promise<void> {
  const { name, query } = chatAddress(partnerId, tab)
  await router.push({ name, query: { ...query, clients: tab === 'team' ? 'assigned' : undefined } })
}

/** What is open stands in the address: it outlives a reload, and a phone's way back leads to the list. */
export function chatAddress(partnerId: string | undefined, tab: ChatTab) {
  return { name: 'Chat', query: { tab: tab === 'team' ? tab : undefined, with: partnerId } }
}

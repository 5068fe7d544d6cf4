import type { ChatTab } from '@/records/chat'
import { router } from '@/shell/pages/router'

/**
 * Opens the conversation with a client or, in the tab "team", with a colleague. In the latter case the clients' tab
 * is narrowed to the user's own clients.
 */
export async function openChat(partnerId: string, tab: ChatTab = 'clients'): Promise<void> {
  const { name, query } = chatAddress(partnerId, tab)
  await router.push({ name, query: { ...query, clients: tab === 'team' ? 'assigned' : undefined } })
}

/** The open conversation is kept in the address, so that it survives a reload and going back leads to the list. */
export function chatAddress(partnerId: string | undefined, tab: ChatTab) {
  return { name: 'Chat', query: { tab: tab === 'team' ? tab : undefined, with: partnerId } }
}

import { Session } from '@/realtime'
import { fullName, type Client } from '@/records'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** Whose conversation the chat shows; without one it shows the list. */
    'selected-chat': string
    'selected-chat-profile': { _id: string; name: string; imgId?: string; archived?: boolean }
    'chats-to-show': 'clients' | 'team'
  }
}

Session.keep('selected-chat')

/** The chat opens on its list, and from the pages of a client on the conversation with him. */
export function chooseConversation(routeName: string, client: Client | undefined): void {
  if (routeName === 'Chat') Session.clear('selected-chat')
  if (routeName !== 'clientChat' || !client) return
  const { _id, imgId } = client
  Session.set('selected-chat', _id)
  Session.set('selected-chat-profile', {
    _id,
    name: fullName(client),
    imgId,
    archived: client.subscriptionData.archived,
  })
  Session.set('chats-to-show', 'clients')
}

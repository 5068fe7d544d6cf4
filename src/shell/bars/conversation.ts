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

/** The chat opens on the conversation with this client, or without one on its list. */
export function chooseConversation(client?: Client): void {
  if (!client) return Session.clear('selected-chat', 'selected-chat-profile')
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

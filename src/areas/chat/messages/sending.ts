/*
 * Sends and removes what the user writes in an open conversation. Text, photos, videos and voice
 * notes take different ways but all end in addMessage, which works out the receiver and the tab
 * from the conversation itself. Files and voice notes are posted from a callback of the helper
 * that handles them. Removal is separate and asks the user first.
 */
import {
  conversationPartner,
  tabOf,
  type ChatMessage,
  type Conversation,
  type MessageContent,
} from '@/records/chat'
import { confirmedDeletion, showDone } from '@/shell/kit'
import { postedName, sendFile } from '@/shell/kit/talk'
import { recordVoiceNote } from '@/shell/kit/voiceNotes'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { me } from '../me'
import { TRACKING_EVENTS } from '../tracking'

/**
 * The partner is whoever isn't the signed-in user, so this reads me() at each call instead of
 * keeping an id from an earlier session.
 */
const receiverOf = (conversation: Conversation) => conversationPartner(conversation, me())._id

function addMessage(conversation: Conversation, _content: string | MessageContent) {
  return qvCall('addMessage', { _content, _to: receiverOf(conversation), _target: tabOf(conversation) })
}

/**
 * The event is tracked before the message goes out, so it counts attempts, including those the
 * server then refuses.
 */
export function sendTextMessage(conversation: Conversation, text: string): Promise<void> {
  analyticsTrack(TRACKING_EVENTS.clients.chat.PRO_CLIENTS_CHAT_SEND_MESSAGE, {
    receiver: receiverOf(conversation),
  })
  // Takes off one newline at the very end: "Hi\n" is sent as "Hi", while "Hi\n\n" keeps its first
  // newline, as do breaks inside the text.
  return addMessage(conversation, text.replace(/\n$/, ''))
}

export function uploadChatMedia(conversation: Conversation, file: File): Promise<void> {
  const { _id, managerId: professionalId, clientId } = conversation
  // The message can only be built in the callback, because both its id and its type come from the
  // stored file. Whatever isn't marked chatVideo is posted as a photo.
  return sendFile(_id, file, { type: 'fromChat', professionalId, clientId, conversation: _id }, (stored) =>
    addMessage(conversation, {
      type: stored.meta.type === 'chatVideo' ? 'video' : 'photo',
      id: postedName(stored),
    }),
  )
}

export async function sendVoiceNote(conversation: Conversation): Promise<void> {
  await recordVoiceNote(
    { from: me(), to: receiverOf(conversation) },
    { byPhone: true, post: (note) => addMessage(conversation, note) },
  )
}

/**
 * If the server call fails, the error goes on to the caller and the success notice is not shown.
 */
export async function removeChatMessage({ _id, conversationId }: ChatMessage): Promise<void> {
  const isSure = await confirmedDeletion({ text: t('modals.newevent.INFORMDELETE') })
  if (!isSure) return
  await qvCall('removeMessage', _id, conversationId)
  showDone(t('rovorizovide.PERFECT'), t('modals.newevent.MESSAGEDELETE'))
}

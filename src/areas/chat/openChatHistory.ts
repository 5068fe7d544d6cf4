import type { Client, Professional } from '@/records'
import { callWhileLoading, openDialog } from '@/shell/kit'

/** For the team's leader: the last messages between a trainer and a client. */
export async function openChatHistory(trainer: Professional, client: Client): Promise<void> {
  const messages = await callWhileLoading('getChatsByCol', trainer._id, client._id, 150)
  await openDialog(() => import('./messages/chatsHistoryModal.vue'), { trainer, client, messages })
}

import type { Client, Professional } from '@/records'
import { callWhileLoading, openDialog } from '@/shell/kit'

/** For whoever leads the team: the last of what one trainer and a client have written to each other. */
export async function openChatHistory(trainer: Professional, client: Client): Promise<void> {
  const messages = await callWhileLoading('getChatsByCol', trainer._id, client._id, 150)
  await openDialog(() => import('./messages/chatsHistoryModal.vue'), { trainer, client, messages })
}

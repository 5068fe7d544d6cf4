/*
 * Deletes a client tag once the user has confirmed, with a dialog that lists what still uses it.
 * Uses are looked up by the tag's name, while the deletion goes by its id.
 */
import { callWhileLoading, confirmed, tellDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

/**
 * Keyed by the `type` of each use that `allItemsTags` answers with.
 */
const users = {
  subscriptionPlans: 'clients.tags.SUSCRAUTO',
  addons: 'clients.tags.PAYAUTO',
  communityGroups: 'clients.tags.GROUPS',
}

/** Asks first, and says who and what loses the tag. */
export async function deleteTag(_tagId: string, _tagName: string, clients: number): Promise<void> {
  // Awaited before the dialog, whose text needs the answer; if it fails, nothing is asked or
  // deleted.
  const uses = await qvCall('allItemsTags', { _tagName })
  const isSure = await confirmed({
    title: `${t('clients.tags.DELETETAGTEXT')} ${_tagName}`,
    text: [
      ...uses.map(({ type, count }) => t(users[type], { count })),
      ...(clients > 0 ? [t('clients.tags.CLIENTS', { count: clients })] : []),
      t('clients.tags.AREYOUSURE'),
    ].join('<br>'),
    cancel: t('payments.resume.CANCEL'),
    confirm: `${t('clients.tags.CONFIRM')} ${_tagName}`,
    danger: true,
  })
  if (!isSure) return
  await callWhileLoading('deleteClientTags', { _tagId })
  tellDone(t('clients.tags.DELETEFINAL'), t('clients.tags.DELETETAG'))
}

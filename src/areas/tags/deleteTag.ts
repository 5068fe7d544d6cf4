/*
 * Deletes a client tag once the user has confirmed it. The server first tells where the tag is
 * used, and the question is put together from that, line by line; only then is the deletion called
 * and its outcome shown.
 */
import { placesText } from '@/areas/library'
import { escaped } from '@/records'
import { callWhileLoading, confirmed, reasonText, showMessage, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, qvCall, replicas } from '@/shell/live'

/** The uses of a tag for which the question has a sentence of its own. The others are listed in one. */
const users: Record<string, string> = {
  subscriptionPlans: 'clients.tags.SUSCRAUTO',
  addons: 'clients.tags.PAYAUTO',
  communityGroups: 'clients.tags.GROUPS',
}

/** Asks first, and says who and what loses the tag. */
export async function deleteTag(_tagId: string, _tagName: string, clients: number): Promise<void> {
  const own = caller().professional!._id
  const uses = await qvCall('allItemsTags', { _tagName, _professionalId: own })
  // An empty array adds no line, so uses without a sentence of their own drop out here and are
  // gathered in `others`.
  const lines = uses.flatMap(({ type, count }) => (users[type] ? t(users[type], { count }) : []))
  const isSold = uses.some(({ type }) => type === 'subscriptionPlans' || type === 'addons')
  // Only asked of a tag that a plan or an add-on hands out, and only if it has automations.
  if (isSold && replicas.Tags.get(_tagId)?.automations.length) lines.push(t('clients.tags.STILL_RUNS'))
  const others = uses.filter(({ type }) => !users[type])
  if (others.length > 0) lines.push(t('library.uses.ALSO', { places: placesText(others) }))
  if (others.some(({ type }) => type === 'liveSessions' || type === 'appointments'))
    lines.push(t('clients.tags.CLOSES'))
  if (clients > 0) lines.push(t('clients.tags.CLIENTS', { count: clients }))
  // With one add-on and no clients, the add-on's sentence stands alone. The name is escaped
  // because the lines are joined as HTML.
  if (clients > 0 || uses.length === 0) lines.push(t('clients.tags.AREYOUSURE', { name: escaped(_tagName) }))
  const isSure = await confirmed({
    title: t('clients.tags.DELETETAGTEXT', { name: _tagName }),
    text: lines.join('<br>'),
    cancel: t('payments.resume.CANCEL'),
    confirm: t('clients.tags.CONFIRM', { name: _tagName }),
    danger: true,
  })
  if (!isSure) return
  try {
    await callWhileLoading('deleteClientTags', { _tagId, _profId: own, _type: 'client' })
  } catch (error) {
    return showMessage(escaped(reasonText(error)), { icon: 'error' })
  }
  showDone(t('clients.tags.DELETEFINAL'), t('clients.tags.DELETETAG'))
}

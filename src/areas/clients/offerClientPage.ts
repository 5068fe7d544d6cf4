import { confirmed } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'

/** Shows what was done for a client, and offers to open the client's page. */
export async function offerClientPage(
  clientId: string,
  name: string,
  done: { title: string; text: string },
): Promise<void> {
  const goTo = await confirmed({
    ...done,
    icon: 'success',
    cancel: t('clients.table.CLOSE'),
    confirm: t('clients.table.GOTO', { name }),
  })
  if (goTo) await router.push({ name: 'clientInformation', params: { clientId } })
}

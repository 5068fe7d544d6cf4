import { confirmed } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'

/** Tells what was done for a client, and opens his page if that is wished. */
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

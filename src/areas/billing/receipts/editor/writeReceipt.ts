import { asWritten, escaped } from '@/records'
import type { Receipt, ReceiptContent } from '@/records/receipts'
import { confirmed, openDialog, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { mailReceipt } from '../receiptsUtils'

export type SavedReceipt = ReceiptContent & Pick<Receipt, 'clientName' | 'clientSurname'>

/**
 * Opens the editor, and offers to mail the saved receipt. Resolves once all questions are answered, with the receipt
 * if one was saved.
 */
export async function writeReceipt(clientId?: string): Promise<SavedReceipt | undefined> {
  const receipt = await openDialog(() => import('./newReceiptModal.vue'), { clientId })
  if (!receipt) return undefined
  const [name, surname] = [receipt.clientName, receipt.clientSurname].map((part) => escaped(asWritten(part)))
  const isWanted = await confirmed({
    icon: 'success',
    title: t('dashboard.swal.GENERATEDRECEIPT'),
    text: t('dashboard.swal.GENERATEDRECEIPTTEXT', { name, surname }),
    cancel: t('dashboard.swal.SENDLATER'),
    confirm: t('dashboard.swal.SENDBYMAIL'),
  })
  if (isWanted && (await mailReceipt(receipt)))
    showDone(t('dashboard.swal.SENDCLIENT'), t('dashboard.swal.SENDCLIENTMESSAGE'))
  return receipt
}

import type { Receipt, ReceiptContent } from '@/records/receipts'
import { confirmed, confirmedDeletion, openDialog, showDone, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, Clients, qvCall } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { analyticsTrack } from '@/shell/tracking'
import { writtenForClient } from '@/shell/words/forClient'
import { TRACKING_EVENTS } from './tracking'
import { stateText } from './words'

const events = TRACKING_EVENTS.clients.payments

/** True if the work succeeded. If it failed, a message says why. */
async function carriedOut(work: Promise<unknown>): Promise<boolean> {
  try {
    await work
    return true
  } catch (error) {
    toastFailure(error)
    return false
  }
}

export function showReceipt(receipt: Receipt): void {
  void openDialog(() => import('./sheet/viewReceiptModal.vue'), { receipt })
}

export function openForPrinting({ _id: id }: Receipt): void {
  window.open(router.resolve({ name: 'openReceipt', params: { id } }).href, '_blank')
}

/** Mails the receipt in the client's language. */
export function mailReceipt(receipt: ReceiptContent): Promise<boolean> {
  const send = async () => {
    const { createMail } = await import('./sheet/createMail')
    const client = Clients.get(receipt.clientId) ?? { _id: receipt.clientId }
    const [markup, title] = await writtenForClient(client, () => [
      createMail(receipt),
      t('payments.resume.RECEIPT'),
    ])
    await qvCall('sendPrint', { _id: client._id }, { _id: caller().professional!._id }, markup, title)
  }
  return carriedOut(send())
}

export async function sendReceiptByMail(receipt: Receipt): Promise<void> {
  analyticsTrack(events.PRO_CLIENTS_PAYMENTS_RECEIPT_EMAIL_SEND)
  if (await mailReceipt(receipt)) showDone(t('dashboard.swal.SEND'), t('dashboard.swal.RECEIPTSEND'))
}

export async function changeStateReceipt({ _id: receiptId, state }: Receipt): Promise<boolean> {
  analyticsTrack(events.PRO_CLIENTS_PAYMENTS_RECEIPT_EDIT_STATUS_DISPLAY)
  const newState = state === 'pending' ? 'payed' : 'pending'
  const isSure = await confirmed({
    title: t('payments.general.UPDATEINVOICE', { newState: stateText(newState) }),
    cancel: t('payments.resume.CANCEL'),
    confirm: t('payments.general.UPDATESTATE'),
  })
  if (!isSure || !(await carriedOut(qvCall('updateReceiptState', { receiptId, newState })))) return false
  showDone(t('rovorizovide.PERFECT'), t('payments.general.UPDATEDINVOICE'))
  return true
}

export async function deleteReceiptById(receiptId: string): Promise<boolean> {
  const isSure = await confirmedDeletion({
    text: t('dashboard.swal.IFDELETERECEIPT'),
    cancel: t('dashboard.swal.NOCANCEL'),
    confirm: t('dashboard.swal.YESELIMINATE'),
    work: () => qvCall('removeReceipt', { receiptId }),
  })
  if (!isSure) return false
  showDone(t('dashboard.swal.ELIMINATED'), t('dashboard.swal.DELETEDRECEIPTINFO'))
  return true
}

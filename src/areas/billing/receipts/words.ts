import { fullName } from '@/records'
import type { PayMethod, Receipt, ReceiptContent, ReceiptState } from '@/records/receipts'
import { t } from '@/shell/language'
import { Clients } from '@/shell/live'

const methodTexts: Record<PayMethod, string> = {
  bankCard: 'payments.resume.BANKCARD',
  transfer: 'payments.resume.BANKTRANSFER',
  bizum: 'payments.resume.BIZUM',
  cash: 'payments.resume.CASH',
  paypal: 'payments.resume.PAYPAL',
}

export const methodType = (method: PayMethod) => t(methodTexts[method])

export const stateText = (state: ReceiptState) =>
  t(state === 'payed' ? 'payments.general.PAYED' : 'payments.general.PENDING')

/** The client's present name or, if the client's record isn't at hand, the name on the receipt. */
export function clientName(receipt: ReceiptContent & Partial<Receipt>): string {
  return fullName(Clients.get(receipt.clientId)) || `${receipt.clientName} ${receipt.clientSurname}`
}

export function productName({ products }: ReceiptContent): string {
  return products.length > 1 ? t('payments.general.MULTIPLEPRODUCTS') : (products[0]?.name ?? '-')
}

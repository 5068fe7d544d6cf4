import type { ReceiptContent } from '@/records/receipts'
import { markupOf } from '@/shell/kit/output'
import ViewReceipt from './viewReceipt.vue'

export const createMail = (receipt: ReceiptContent) => markupOf(ViewReceipt, { receipt, mailed: true })

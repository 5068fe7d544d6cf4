import { noScriptFrame } from '@/records/outside'
import type { ReceiptContent } from '@/records/receipts'
import { markupOf } from '@/shell/kit/output'
import { services } from '@/shell/outside/services'
import ViewReceipt from './viewReceipt.vue'

export const createMail = (receipt: ReceiptContent) =>
  noScriptFrame(services.value.tagManager) + markupOf(ViewReceipt, { receipt, mailed: true })

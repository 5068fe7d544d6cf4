import { moneyText } from '@/records'
import type { Receipt } from '@/records/receipts'
import { isLargeScreen } from '@/shell/device/screen'
import type { Command, TableConfiguration } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { analyticsTrack } from '@/shell/tracking'
import { dayDashed, dayShort } from '@/shell/words/dates'
import {
  changeStateReceipt,
  deleteReceiptById,
  openForPrinting,
  sendReceiptByMail,
  showReceipt,
} from '../receiptsUtils'
import { TRACKING_EVENTS } from '../tracking'
import { productName } from '../words'
import { addressee, stateChip } from './columns'

function see(receipt: Receipt) {
  analyticsTrack(TRACKING_EVENTS.clients.payments.PRO_CLIENTS_PAYMENTS_RECEIPT_PAGE_VIEW)
  showReceipt(receipt)
}

const remove = ({ _id }: Receipt) => deleteReceiptById(_id)

const rowActions = (): Command<Receipt>[] => [
  { type: 'see', action: see },
  { type: 'change-status', action: changeStateReceipt },
  { type: 'export', action: openForPrinting },
  { type: 'send-mail', action: sendReceiptByMail },
  { type: 'delete', action: remove },
]

const cardActions = (): Command<Receipt>[] => [
  { type: 'see', text: t('payments.externalPays.SEEDOCUMENT'), action: showReceipt },
  { type: 'change-status', text: t('payments.externalPays.CHANGESTATUS'), action: changeStateReceipt },
  { type: 'send-mail', text: t('payments.externalPays.SENDMAIL'), action: sendReceiptByMail },
  { type: 'delete', text: t('payments.externalPays.REMOVE'), action: remove },
]

/** The rows of the receipts' own page. */
export function pageLook(): TableConfiguration<Receipt> {
  const dayText = isLargeScreen() ? dayShort : dayDashed
  return {
    fields: [
      { label: t('payments.resume.DATE'), field: 'date', formatter: ({ date }) => dayText(date) },
      {
        label: t('payments.resume.CLIENTWORD'),
        field: 'clientId',
        formatter: addressee,
        class: 'text-break',
      },
      { label: t('leads.PRODUCT'), field: 'products', formatter: productName, class: 'text-break' },
      {
        label: t('payments.general.TOTALTOPAY'),
        field: 'total',
        formatter: ({ total, currency }) => moneyText(total, currency),
        class: 'text-nowrap',
      },
      { label: t('payments.externalPays.STATUS'), field: 'state', formatter: stateChip },
    ],
    commands: { group: true, hideHeader: true, actions: isLargeScreen() ? rowActions() : cardActions() },
    placeholders: { noResults: t('clients.table.NORESULTS'), firstRow: t('receipts.FIRST') },
  }
}

/*
 * Shows one external receipt as a drawer row, with its state as a chip, its number of products,
 * its total and a link to the client's payments.
 */
import { moneyText } from '@/records'
import type { API_BUSINESS_DASHBOARD } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import { profileOf, type DrawerRow } from '../drawerRow'

type Listed = Awaited<ReturnType<typeof API_BUSINESS_DASHBOARD.getFinanceExternalReceiptList>>['rows'][number]

/**
 * The caller picks the colour of an unpaid receipt. Any type other than 'payed' counts as pending,
 * and a discount of 0 leaves the second description out.
 */
export function receiptRow(receipt: Listed, currency: string, pendingChip: 'warning' | 'error'): DrawerRow {
  const { client, clientId, imageId, totalProducts, disscount, total, type } = receipt
  return {
    title: client,
    avatar: imageId,
    chipType: type === 'payed' ? 'ok' : pendingChip,
    chipText: t(type === 'payed' ? 'payments.general.PAYED' : 'payments.general.PENDING'),
    description: t('businessDashboard.finance.PRODUCTS', { count: totalProducts }),
    description2: disscount.value ? t('businessDashboard.finance.DISCOUNTINCLUDE') : undefined,
    bottomText: moneyText(total, currency),
    linkToRedirect: profileOf(clientId, 'payments'),
  }
}

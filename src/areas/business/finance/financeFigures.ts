import { Zap } from 'lucide-vue-next'
import { isSample, type BusinessPeriod } from '@/records/business'
import { API_BUSINESS_DASHBOARD as API } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import { money } from '../common/figures'
import type { Metric } from '../common/metric'

/** Together, so that cards and charts are always of one period. */
export async function loadFinanceFigures(period: BusinessPeriod) {
  const [indicators, externalReceipts, externalSells, quelvoBalance] = await Promise.all([
    API.getFinanceIndicators(period),
    API.getFinanceExternalReceipt(period),
    API.getFinanceExternalSells(period),
    API.getFinanceQuelvoBalance(period),
  ])
  return { period, indicators, externalReceipts, externalSells, quelvoBalance }
}

export type FinanceFigures = Awaited<ReturnType<typeof loadFinanceFigures>>

const emptyIf = (emptyState: boolean, tooltip: string) =>
  emptyState ? { emptyState, tooltipText: t(tooltip) } : {}

export function financeMetrics({ indicators, quelvoBalance }: FinanceFigures): Metric[] {
  const { totalSells, totalQuelvoSells, totalExternalSells, totalRefundsAndUnPaid } = indicators
  const hasSold = totalQuelvoSells > 0 && !isSample(quelvoBalance)
  const notAvailable = t('businessDashboard.finance.NOTAVAILABLE')
  return [
    {
      icon: Zap,
      value: money(totalSells.toFixed(2)),
      description: t('businessDashboard.finance.indicators.TOTALSELLS'),
      ...emptyIf(!totalSells, 'businessDashboard.finance.tooltips.INDICATORS'),
    },
    {
      icon: 'cart',
      value: hasSold ? money(totalQuelvoSells) : notAvailable,
      description: t('businessDashboard.finance.indicators.QUELVOSELLS'),
      goToLink: '/pagos',
      ...emptyIf(!hasSold, 'businessDashboard.finance.tooltips.EMPTYBALANCE'),
    },
    {
      icon: 'receipt',
      value: totalExternalSells ? money(totalExternalSells) : notAvailable,
      description: t('businessDashboard.finance.indicators.EXTERNALSELLS'),
      goToLink: '/pagos-externos',
      ...emptyIf(!totalExternalSells, 'businessDashboard.finance.tooltips.EMPTYRECEIPTS'),
    },
    {
      icon: 'close',
      value: money(totalRefundsAndUnPaid),
      description: t('businessDashboard.finance.indicators.UNPAIDANDREFUNDS'),
      ...emptyIf(!totalRefundsAndUnPaid, 'businessDashboard.finance.tooltips.EMPTYREFUNDS'),
    },
  ]
}

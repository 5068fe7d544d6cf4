/*
 * Loads the finance figures of a period, one set for each currency, and turns a set into headline
 * cards. The professional's own currency is asked first, because its indicators name the
 * currencies to load. Each set carries its own period with its currency, which the cards use to
 * write amounts. Sets that hold samples instead of real figures are filtered out per block, and
 * sample sales are not shown as earned.
 */
import { Zap } from '@lucide/vue'
import { moneyText, preferencesOf } from '@/records'
import { isSample, type BusinessPeriod, type FinancePeriod } from '@/records/business'
import { API_BUSINESS_DASHBOARD as API } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import type { Metric } from '../common/metric'

/** All figures are loaded together, so that cards and charts always show the same period. */
async function figuresIn(period: FinancePeriod) {
  // The four calls run side by side, and one failure rejects the set as a whole.
  const [indicators, externalReceipts, externalSells, quelvoBalance] = await Promise.all([
    API.getFinanceIndicators(period),
    API.getFinanceExternalReceipt(period),
    API.getFinanceExternalSells(period),
    API.getFinanceQuelvoBalance(period),
  ])
  return { period, indicators, externalReceipts, externalSells, quelvoBalance }
}

export type FinanceFigures = Awaited<ReturnType<typeof figuresIn>>

/**
 * One set of figures for each currency in which money has moved: a professional who changes the currency still has
 * sales in the former one.
 */
export async function loadFinanceFigures(period: BusinessPeriod): Promise<FinanceFigures[]> {
  const { currency: own } = preferencesOf(caller().professional).payments
  // This has to finish before the rest can start, since the list of currencies comes with it.
  const first = await figuresIn({ ...period, currency: own })
  const { currencies } = first.indicators
  // The order of currencies is kept, and the set already loaded is reused: with EUR as own
  // currency and USD, EUR in the list, only USD is loaded anew. If the own currency isn't in the
  // list its set is dropped, and an empty list gives no sets.
  return Promise.all(
    currencies.map((currency) => (currency === own ? first : figuresIn({ ...period, currency }))),
  )
}

/** The sets that have real figures for a block. If none has, the samples of the first set are shown. */
export function filling(all: FinanceFigures[], block: 'quelvoBalance' | 'externalReceipts') {
  const real = all.filter((figures) => !isSample(figures[block]))
  // One sample set is enough to fill a block, so with three sets of samples only the first is
  // returned. No sets at all give an empty array.
  return real.length > 0 ? real : all.slice(0, 1)
}

/**
 * Spread last into a card: when there is something to show it adds nothing, so the card has
 * neither emptyState nor a tooltip.
 */
const emptyIf = (emptyState: boolean, tooltip: string) =>
  emptyState ? { emptyState, tooltipText: t(tooltip) } : {}

export function financeMetrics({ period, indicators, quelvoBalance }: FinanceFigures): Metric[] {
  const money = (amount: number | string) => moneyText(amount, period.currency)
  const { totalSells, totalQuelvoSells, totalExternalSells, totalRefundsAndUnPaid } = indicators
  // The balance is checked too, because a total above zero mustn't pass for real sales while the
  // balance is a sample; the card then reads not available.
  const hasSold = totalQuelvoSells > 0 && !isSample(quelvoBalance)
  const notAvailable = t('businessDashboard.finance.NOTAVAILABLE')
  // The total is rounded to two decimals first, so a sum such as 0.1 + 0.2 is handed on as 0.30.
  // toFixed gives a string, which is why money takes both kinds.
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

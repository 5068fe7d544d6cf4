/*
 * Turns the counted client figures into the four headline cards of the clients tab. Each number
 * passes through one helper that also marks zero as empty, and names and tooltips are translated
 * on each call.
 */
import { Clock } from '@lucide/vue'
import type { API_BUSINESS_DASHBOARD } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import type { Metric } from '../common/metric'

export type Kpis = Awaited<ReturnType<typeof API_BUSINESS_DASHBOARD.countAllKpis>>

/**
 * Zero stays a visible number but marks the card as empty: 0 gives value 0 with emptyState true,
 * 12 gives value 12 with false.
 */
const counted = (value: number) => ({ value, emptyState: value === 0 })

export function clientMetrics({ indicators }: Kpis): Metric[] {
  const { totalClients, newClientsCount, usualClientsCount, averagePermanenceTimeCount: stay } = indicators
  // Order counts in the last card: its own value comes after the spread and replaces the counted
  // one, so a stay of 0 reads as not available while emptyState stays true.
  return [
    {
      icon: 'user',
      ...counted(totalClients),
      description: t('businessDashboard.client.indicators.CLIENT_TOTAL'),
      tooltipText: t('businessDashboard.client.tooltips.TOTAL_CLIENTS'),
    },
    {
      icon: 'add',
      ...counted(newClientsCount),
      description: t('businessDashboard.client.indicators.NEW_CLIENTS'),
      tooltipText: t('businessDashboard.client.tooltips.NEW_CLIENTS'),
      goToLink: '/clientes/listado',
    },
    {
      icon: 'heart',
      ...counted(usualClientsCount),
      description: t('businessDashboard.client.indicators.RECURRENT_CLIENTS'),
      tooltipText: t('businessDashboard.client.tooltips.RECURRENT_CLIENTS'),
    },
    {
      icon: Clock,
      ...counted(stay),
      value: stay || t('businessDashboard.finance.NOTAVAILABLE'),
      description: t('businessDashboard.client.indicators.PERMANENCE'),
      tooltipText: t('businessDashboard.client.tooltips.PERMANENCE'),
    },
  ]
}

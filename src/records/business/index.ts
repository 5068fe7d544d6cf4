/** What the figures of a business are sorted into, on both sides. */

/** The groups of the clients' funnel with their statuses, in the order in which they are shown. */
export const funnel = {
  contacted: ['leadsClients', 'noRegisteredClientsCount'],
  waiting: ['notScheduledPlanClientsCount', 'pendingToInitClientsCount'],
  actives: ['notSuscribedClientsCount', 'suscribedClientsCount'],
  inRisk: [
    'canceledClientsCount',
    'endedClientsCount',
    'payErrorClientsCount',
    'pendingComplianceClientsCount',
  ],
  finalized: ['archivedClientsCount', 'removedClientsCount'],
} as const

export type FunnelGroup = keyof typeof funnel
export type FunnelStatus = (typeof funnel)[FunnelGroup][number]
export type GroupCounts = Partial<Record<FunnelStatus, number>> & { total: number }

export const evolutionSeries = ['new', 'total', 'archived', 'removed'] as const

export type EvolutionSeries = (typeof evolutionSeries)[number]

/** The parts of a day's balance. What the last two hold is taken off. */
export const balanceGroups = ['Nuevos', 'Renovaciones', 'Reembolsos', 'Cancelaciones'] as const

export type BalanceGroup = (typeof balanceGroups)[number]

/**
 * A number of whole days. The first is the day after `from`, and the last is the day of `to`. If both are on the same
 * day, the period is that day.
 */
export interface BusinessPeriod {
  from: Date
  to: Date
}

/** Amounts in different currencies make no sum, so each has figures of its own. */
export interface FinancePeriod extends BusinessPeriod {
  currency: string
}

/** A block with nothing to show for the period gets samples, so that people see what it is for. */
export const isSample = ({ dataPopulation }: { dataPopulation: string }) => dataPopulation === 'fake'

import type { Client } from '../people'

/**
 * How many clients somebody looks after, and how much of their tasks they do on average, if they have any. The sample
 * client doesn't count.
 */
export function workloadOf(clients: Client[]) {
  const plans = clients.filter(({ personalData }) => !personalData.demo).map((one) => one.subscriptionData)
  const activeClientsGuest = plans.filter(({ status }) => status === 'activeGuest').length
  const mean = (period: 'week' | 'month') => {
    const shares = plans.flatMap(({ compliance }) => compliance?.[period] ?? [])
    if (shares.length === 0) return undefined
    return Math.round(shares.reduce((sum, share) => sum + share, 0) / shares.length)
  }
  return {
    calculatedClients: { activeClientsPay: plans.length - activeClientsGuest, activeClientsGuest },
    compliance: { week: mean('week'), month: mean('month') },
  }
}

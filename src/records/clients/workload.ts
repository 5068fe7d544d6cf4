import type { Client } from '../people'

/** How many clients somebody looks after, and how much of their tasks they do on average. The sample client is none. */
export function workloadOf(clients: Client[]) {
  const plans = clients.filter(({ personalData }) => !personalData.demo).map((one) => one.subscriptionData)
  const activeClientsGuest = plans.filter(({ status }) => status === 'activeGuest').length
  const mean = (period: 'week' | 'month') => {
    const shares = plans.flatMap(({ compliance }) => compliance?.[period] ?? [])
    return Math.round(shares.reduce((sum, share) => sum + share, 0) / (shares.length || 1))
  }
  return {
    calculatedClients: { activeClientsPay: plans.length - activeClientsGuest, activeClientsGuest },
    compliance: { week: mean('week'), month: mean('month') },
  }
}

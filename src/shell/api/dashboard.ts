/*
 * Offers the backend calls behind the dashboard's lists as methods built by `apiOf`; their names
 * carry no prefix.
 */
import { apiOf } from '@/shell/live'

export const API_DASHBOARD = apiOf({
  getClientsPendingActivities: 'getClientsPendingActivities',
  getClientsWithoutPlanning: 'getClientsWithoutPlanning',
  getDueDatesClientStatus: 'getDueDatesClientStatus',
  getEndSubsClientStatus: 'getEndSubsClientStatus',
  getRecentTasks: 'getRecentTasks',
})

/*
 * Offers two backend calls about a client as methods built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_CLIENT = apiOf({
  getClientById: 'client.getClientById',
  getNutriPlan: 'client.getNutriPlan',
})

/*
 * Offers the backend call `calEventNutri.getById` as a method built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_CAL_EVENT_NUTRI = apiOf({
  getById: 'calEventNutri.getById',
})

/*
 * Offers the backend call `checkVersionQuelvoManager` as a method built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_SYSTEM = apiOf({
  checkVersionQuelvoManager: 'checkVersionQuelvoManager',
})

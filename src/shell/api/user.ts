import { apiOf } from '@/shell/live'

export const API_USER = apiOf({
  loginWithQuelvoByToken: 'loginWithQuelvoByToken',
})

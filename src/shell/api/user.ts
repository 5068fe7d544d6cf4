/*
 * Offers backend calls around signing up and logging in as methods built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_USER = apiOf({
  checkEmailConditionToSignup: 'checkEmailConditionToSignup',
  clientPasswordCheck: 'clientPasswordCheck',
  loginWithQuelvoByToken: 'loginWithQuelvoByToken',
})

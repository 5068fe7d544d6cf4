import { apiOf } from '@/shell/live'

export const API_USER = apiOf({
  checkEmailConditionToSignup: 'checkEmailConditionToSignup',
  loginWithQuelvoByToken: 'loginWithQuelvoByToken',
})

/*
 * Passes the accounts area's login event names to `trackingEvents` and exports the result.
 */
import { trackingEvents } from '@/shell/tracking'

export const TRACKING_EVENTS = trackingEvents({
  login: [
    'PRO_LOGIN_S',
    'CLI_LOGIN_S',
    'PRO_Login_recover_password',
    'CLI_LOGIN_RECOVER_PASSWORD',
    'LOGIN_RECOVER_PASSWORD_ADD_EMAIL',
  ],
})

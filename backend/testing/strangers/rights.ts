import { clientFields, type GrantedRight } from '@/records'
import { personalData } from '@backend/areas/clients/profile/account'
import type { Place } from './onPurpose'

/** What a collaborator can only do with a certain right, also for clients whom he looks after. */
export interface Covered {
  to: 'read' | 'make' | 'write'
  in: Place
  /** The whole record when left out. */
  fields?: string[]
  /** A collaborator sees what is on his own calendar even without the right. */
  ofColleagues?: true
}

const personal = (fields: string[]) => fields.map((field) => `personalData.${field}`)
const standing = (fields: string[]) => fields.map((field) => `subscriptionData.${field}`)

/** Each right has its rows; whether additions to the library wait for a review is for the tests of the library. */
// prettier-ignore
export const covered: Record<Exclude<GrantedRight, 'validateContent'>, [Covered, ...Covered[]]> = {
  user_info: [
    { to: 'read', in: 'Clients', fields: clientFields.contactFields },
    { to: 'read', in: 'Users', fields: ['emails'] },
    { to: 'read', in: 'Leads', fields: ['email'] },
  ],
  addNewClientsCol: [
    { to: 'read', in: 'Guests' },
    { to: 'write', in: 'Guests' },
  ],
  editUserInfo: [
    { to: 'write', in: 'Clients', fields: ['tags', ...personal(['email', 'services', ...Object.keys(personalData)])] },
    { to: 'write', in: 'Clients', fields: standing(['mode', 'configChat', 'archived', 'archivedAt']) },
  ],
  accessPlanAndProducts: [
    { to: 'write', in: 'Clients', fields: standing(['status', 'plan_id', 'stripeSubscription', 'cancel_at_period_end', 'planActive', 'offeredPlans', 'offeredAddons', 'sessionVouchers', 'voucherSeries']) },
    { to: 'read', in: 'Receipts' },
    { to: 'write', in: 'Receipts' },
    { to: 'write', in: 'SubscriptionPlans' },
    { to: 'write', in: 'Addons' },
  ],
  addForms: [{ to: 'write', in: 'Forms' }],
  fileClient: [{ to: 'write', in: 'Clients', fields: ['documentAccess'] }],
  accessSessions: [
    { to: 'make', in: 'LiveSessions' },
    { to: 'make', in: 'Appointments' },
  ],
  calendarCols: [
    { to: 'read', in: 'LiveSessions', ofColleagues: true },
    { to: 'read', in: 'CalEventsProf', ofColleagues: true },
    { to: 'read', in: 'Reminders', ofColleagues: true },
  ],
}

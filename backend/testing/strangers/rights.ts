import {
  mayAccessPayments,
  mayAddClients,
  mayAddForms,
  mayEditClientInfo,
  maySeeClientInfo,
  mayUseClientFiles,
  type TeamRight,
} from '@/records'
import type { Place } from './onPurpose'

/** What a collaborator needs a right of his team for, also with the clients whom he looks after. */
interface Covered {
  by: TeamRight
  to: 'read' | 'write'
  in: Place
  /** The whole record when left out. */
  fields?: string[]
}

const personal = (fields: string[]) => fields.map((field) => `personalData.${field}`)
const standing = (fields: string[]) => fields.map((field) => `subscriptionData.${field}`)

// prettier-ignore
export const covered: Covered[] = [
  { by: maySeeClientInfo, to: 'read', in: 'Clients', fields: personal(['email', 'phone', 'prefix', 'originURL']) },
  { by: maySeeClientInfo, to: 'read', in: 'Users', fields: ['emails'] },
  { by: maySeeClientInfo, to: 'read', in: 'Leads', fields: ['email'] },
  { by: mayAddClients, to: 'read', in: 'Guests' },
  { by: mayAddClients, to: 'write', in: 'Guests' },
  { by: mayEditClientInfo, to: 'write', in: 'Clients', fields: ['tags', ...personal(['name', 'surname', 'email', 'phone', 'birthdate', 'gender', 'services', 'allergies', 'injuries', 'notes'])] },
  { by: mayEditClientInfo, to: 'write', in: 'Clients', fields: standing(['mode', 'configChat', 'archived', 'archivedAt']) },
  { by: mayAccessPayments, to: 'write', in: 'Clients', fields: standing(['status', 'plan_id', 'stripeSubscription', 'cancel_at_period_end', 'planActive', 'offeredPlans', 'offeredAddons', 'sessionVouchers', 'voucherSeries']) },
  { by: mayAccessPayments, to: 'read', in: 'Receipts' },
  { by: mayAccessPayments, to: 'write', in: 'Receipts' },
  { by: mayAccessPayments, to: 'write', in: 'SubscriptionPlans' },
  { by: mayAccessPayments, to: 'write', in: 'Addons' },
  { by: mayAddForms, to: 'write', in: 'Forms' },
  { by: mayUseClientFiles, to: 'write', in: 'Clients', fields: ['documentAccess'] },
]

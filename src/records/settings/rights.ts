import type { Professional } from '../people'
import { hasRole, type Caller } from '../people/rights'
import { preferencesOf, type CollaboratorRights } from './preferences'

/**
 * Something that a professional may always do, and a collaborator only if the `leader` of the team allows it. The
 * backend declares `who: staffWho(mayAddClients)`, a screen asks `may(mayAddClients)`. Both read the leader's record
 * as it is now.
 */
export type TeamRight = (caller: Caller, leader: Professional | undefined) => boolean

export type GrantedRight = Exclude<keyof CollaboratorRights, 'visibility'>

export function grantedBy(field: GrantedRight): TeamRight {
  return ({ user }, leader) =>
    hasRole(user, 'professional') ||
    (hasRole(user, 'collaborator') && leader !== undefined && preferencesOf(leader).colab[field])
}

export const mayAddClients = grantedBy('addNewClientsCol')

/** Seeing a client's personal data, such as the e-mail address and the phone. */
export const maySeeClientInfo = grantedBy('user_info')

export const mayEditClientInfo = grantedBy('editUserInfo')

/** Whether the caller may end a trainer's assignment to a client. Trainers may always end their own. */
export const mayUnassign =
  (trainerId: string): TeamRight =>
  (caller, leader) =>
    caller.professional?._id === trainerId || mayEditClientInfo(caller, leader)

export const mayUseClientFiles = grantedBy('fileClient')

/** Writing new questionnaires. Everybody in the team may send existing ones to clients. */
export const mayAddForms = grantedBy('addForms')

export const mayAccessSessions = grantedBy('accessSessions')

export const maySeeTeamCalendars = grantedBy('calendarCols')

/** Plans, products, refunds and the other screens of the payments. */
export const mayAccessPayments = grantedBy('accessPlanAndProducts')

import type { Professional } from '../people'
import { hasRole, type Caller } from '../people/rights'
import { preferencesOf, type CollaboratorRights } from './preferences'

/**
 * What a professional may always do, and a collaborator where the `leader` of his team lets him. The backend declares
 * `who: staffWho(mayAddClients)`, a screen asks `may(mayAddClients)`. Both read the leader's record as it is now.
 */
export type TeamRight = (caller: Caller, leader: Professional | undefined) => boolean

export type GrantedRight = Exclude<keyof CollaboratorRights, 'visibility'>

export function grantedBy(field: GrantedRight): TeamRight {
  return ({ user }, leader) =>
    hasRole(user, 'professional') ||
    (hasRole(user, 'collaborator') && leader !== undefined && preferencesOf(leader).colab[field])
}

export const mayAddClients = grantedBy('addNewClientsCol')

/** A client's personal data, such as his e-mail address and his phone. */
export const maySeeClientInfo = grantedBy('user_info')

export const mayEditClientInfo = grantedBy('editUserInfo')

/** Whether the caller may take a trainer off a client. Everybody may give up a client whom he looks after himself. */
export const mayUnassign =
  (trainerId: string): TeamRight =>
  (caller, leader) =>
    caller.professional?._id === trainerId || mayEditClientInfo(caller, leader)

export const mayUseClientFiles = grantedBy('fileClient')

/** Writing questionnaires of his own. Anybody may send one to his clients. */
export const mayAddForms = grantedBy('addForms')

export const mayAccessSessions = grantedBy('accessSessions')

export const maySeeTeamCalendars = grantedBy('calendarCols')

/** Plans, products and the other screens of the payments. */
export const mayAccessPayments = grantedBy('accessPlanAndProducts')

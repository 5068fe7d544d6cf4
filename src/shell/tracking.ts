import { log } from './log'

type Events<Path extends string, Key extends string> = { readonly [K in Key]: `${Path}.${K}` }

/** Each event is named by its place in the catalogue, so no two are the same. */
function events<Path extends string, Key extends string>(path: Path, ...keys: Key[]): Events<Path, Key> {
  return Object.fromEntries(keys.map((key) => [key, `${path}.${key}`])) as Events<Path, Key>
}

/** What people do that is worth counting; each area adds what its screens report. */
export const TRACKING_EVENTS = {
  login: events(
    'login',
    'PRO_LOGIN_S',
    'CLI_LOGIN_S',
    'PRO_Login_recover_password',
    'CLI_LOGIN_RECOVER_PASSWORD',
    'LOGIN_RECOVER_PASSWORD_ADD_EMAIL',
  ),
  businessDashboard: events('businessDashboard', 'PRO_MENU_PAYMENTS_CLICK'),
  mgm: events('mgm', 'PRO_MGM', 'PRO_MGMCli_menu'),
  clients: {
    addclient: events(
      'clients.addclient',
      'PRO_CLIENTS_ADD_CLIENT_MODAL_VIEW',
      'PRO_CLIENTS_ADD_CLIENT_CONFIRMATION',
      'PRO_CLIENTS_ADD_CLIENT_INVITATION_SEND',
      'PRO_CLIENTS_ADD_CLIENT_CLOSE',
    ),
    archives: events('clients.archives', 'PRO_CLIENTS_ARCHIVES_VIEW'),
    chat: events('clients.chat', 'PRO_CLIENTS_CHAT_SECTION_VIEW'),
    general: events('clients.general', 'PRO_CLIENTS_NEW_PASSWORD_SENT', 'PRO_CLIENTS_PROFILE_UPDATED'),
    information: events(
      'clients.information',
      'PRO_CLI_PROFILE_EDIT_EMAIL',
      'PRO_CLI_PROFILE_RECOVER_PASSWORD_CONFIRM_M',
    ),
    list: events('clients.list', 'PRO_CLIENTS_LIST_FILTER', 'PRO_CLI_CREATE_SAVE'),
    lists: events('clients.lists', 'PRO_CLIENTS_LISTS_PAGE_VIEW'),
    notes: events(
      'clients.notes',
      'PRO_CLIENTS_NOTE_CREATION_VIEW',
      'PRO_CLIENTS_NOTE_CREATED',
      'PRO_CLIENTS_NOTE_CREATION_CANCEL',
      'PRO_CLIENTS_NOTE_CREATION_CLOSE',
      'PRO_CLIENTS_NOTES_NOTE_PAGE_VIEW',
      'PRO_CLIENTS_NOTES_NOTE_EDIT_VIEW',
      'PRO_CLIENTS_NOTES_DELETION_CONFIRMATION',
      'PRO_CLIENTS_NOTES_DELETION_COMPLETE',
      'PRO_CLIENTS_NOTES_FILTER',
      'PRO_CLIENTS_NOTES_SEARCH',
    ),
  },
}

/** Reports what somebody did, and on a failure why. No service listens yet: events only show in the log. */
export function analyticsTrack(
  event: string,
  properties: Record<string, unknown> = {},
  error?: unknown,
): void {
  log('analyticsTrack', event, properties, ...(error === undefined ? [] : [error]))
}

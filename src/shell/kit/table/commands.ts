/*
 * Decides which commands a table row offers to a caller, and holds the default icon and text key
 * of every command type. `isOffered` reduces row and caller to two facts, ownership and the
 * professional role, and looks up the command's `see` rule with them. The looks play no part in
 * that decision.
 */
import { hasRole, type Caller } from '@/records'
import type { IconName } from '@/shell/kit'
import type { Command, CommandType, SeeRule, TableRow } from './configuration'

const rules: Record<SeeRule, (isOwn: boolean, isProfessional: boolean) => boolean> = {
  all: () => true,
  owner: (isOwn) => isOwn,
  noOwner: (isOwn) => !isOwn,
  onlyPt: (_, isProfessional) => isProfessional,
  ownerOrPt: (isOwn, isProfessional) => isOwn || isProfessional,
  noOwnerNoPt: (isOwn, isProfessional) => !isOwn && !isProfessional,
}

export function isOffered<Row extends TableRow>(
  { see, show }: Command<Row>,
  row: Row,
  caller: Caller,
): boolean {
  // A row without an owner counts as own for everybody. An owned row is never own for a caller
  // without a `professional`, since its owner is compared with undefined.
  const isOwn = !row.owner || row.owner === caller.professional?._id
  // `show` can only narrow the rule, and runs only once the rule has agreed. For a professional
  // and somebody else's row, the default `ownerOrPt` agrees while `owner` refuses.
  return rules[see ?? 'ownerOrPt'](isOwn, hasRole(caller.user, 'professional')) && (show?.(row) ?? true)
}

interface Look {
  icon: IconName
  /** A text's key. */
  text: string
  danger?: boolean
}

/**
 * The `Record` type makes a command type without a look a compile error.
 */
export const commandLooks: Record<CommandType, Look> = {
  see: { icon: 'eye', text: 'table.SEE' },
  edit: { icon: 'edit', text: 'table.EDIT' },
  delete: { icon: 'bin', text: 'table.DELETE', danger: true },
  copy: { icon: 'copy', text: 'table.COPY' },
  assign: { icon: 'userAdd', text: 'table.ASSIGN' },
  unassign: { icon: 'userRemove', text: 'table.UNASSIGN' },
  'assign-groups': { icon: 'group', text: 'table.ASSIGN_GROUPS' },
  'see/edit': { icon: 'edit', text: 'table.SEE_EDIT' },
  validate: { icon: 'success', text: 'table.VALIDATE' },
  document: { icon: 'document', text: 'table.DOCUMENT' },
  export: { icon: 'download', text: 'table.EXPORT' },
  'send-mail': { icon: 'mail', text: 'table.SEND_MAIL' },
  'change-status': { icon: 'refresh', text: 'table.CHANGE_STATUS' },
  'show-link': { icon: 'link', text: 'table.SHOW_LINK' },
  giveAccess: { icon: 'unlock', text: 'clients.clientside.documents.GIVEACCESSGENERAL' },
  'remove-access': { icon: 'lock', text: 'table.REMOVE_ACCESS', danger: true },
  chatOwner: { icon: 'chat', text: 'table.CHAT_OWNER' },
  rightArrow: { icon: 'right', text: 'table.OPEN' },
  'lead-to-client': { icon: 'userAdd', text: 'table.LEAD_TO_CLIENT' },
  'chat-with-lead': { icon: 'chat', text: 'table.CHAT_WITH_LEAD' },
  'delete-lead': { icon: 'bin', text: 'table.DELETE_LEAD', danger: true },
}

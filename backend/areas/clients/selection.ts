import {
  activeClients,
  getRegex,
  hasRole,
  isStaff,
  mayUseClient,
  refuse,
  teamOf,
  type Caller,
  type Client,
  type Professional,
} from '@/records'
import type { ClientFilters, ClientTable, ManyClients } from '@/records/contract/clients'
import type { Selector } from '@/store'
import type { Context } from '@backend/engine/area'
import { oneOf, text, texts } from '@backend/engine/given'

/** All clients whom the caller may use: the same people as by `mayUseClient`. */
export function clientsOf(caller: Caller): Selector {
  const { user, professional } = caller
  if (!professional) refuse('not-allowed')
  return {
    'subscriptionData.professionalId': teamOf(caller),
    ...(!hasRole(user, 'professional') && { 'subscriptionData.collaboratorId': professional._id }),
  }
}

const firstAssigned = 'subscriptionData.collaboratorId.0'

const tables: Record<ClientTable, Selector> = {
  allActiveClients: activeClients,
  asigned: { ...activeClients, [firstAssigned]: { $exists: true } },
  pending: { ...activeClients, [firstAssigned]: { $exists: false } },
  archived: { status: { $ne: 'lead' }, 'subscriptionData.archived': true },
  leads: { status: 'lead' },
}

/**
 * Who is meant by a table and its filters. The list, its numbers and the commands for many clients all ask here, so
 * that the same people are shown, counted and changed.
 */
export function selectClients(
  caller: Caller,
  table: ClientTable = 'allActiveClients',
  {
    _searchClients = '',
    _filterTags = [],
    _andOrTags,
    _filter = {},
    _excludedClients = [],
  }: ClientFilters = {},
): Selector {
  const { status = [], professional = [] } = _filter
  const parts = [clientsOf(caller), tables[oneOf(Object.keys(tables) as ClientTable[], table)]]
  parts.push(...matching(_searchClients, ['personalData.name', 'personalData.surname', 'personalData.email']))
  if (_filterTags.length > 0)
    parts.push({ tags: { [_andOrTags === 'and' ? '$all' : '$in']: texts(_filterTags) } })
  if (status.length > 0) parts.push({ 'subscriptionData.status': { $in: texts(status) } })
  if (professional.length > 0) parts.push({ 'subscriptionData.collaboratorId': { $in: texts(professional) } })
  if (_excludedClients.length > 0) parts.push({ _id: { $nin: texts(_excludedClients) } })
  return { $and: parts }
}

/** Each word must stand in one of the fields, so that "jose nav" finds José Navarro. */
export function matching(search: string, fields: string[]): Selector[] {
  const words = text(search)
    .split(/\s+/)
    .filter(Boolean)
    .map((word) => getRegex(word))
  return words.map((word) => ({ $or: fields.map((field) => ({ [field]: word })) }))
}

/**
 * Whom a command for many is about: all whom the list would show, or those who were ticked. Ticked clients whom somebody
 * has deleted or taken over meanwhile are left out.
 */
export function chosenClients(context: Context, ids: string[] | null, choice: ManyClients): Client[] {
  const { store, professional } = context
  if (!professional) refuse('not-allowed')
  if (choice._allClients)
    return store.Clients.find(selectClients(context, choice._table, choice._findFilters))
  const ticked = [...new Set(texts(ids ?? []))].flatMap((id) => store.Clients.get(id) ?? [])
  if (ticked.some(({ subscriptionData }) => subscriptionData.professionalId !== teamOf(context)))
    refuse('not-allowed')
  return ticked.filter((client) => mayUseClient(context, client))
}

/** One of the clients whom a professional or collaborator looks after. */
export function clientOf(context: Context, id: string): Client {
  const client = context.store.Clients.get(text(id))
  return isStaff(context.user) && mayUseClient(context, client) ? client : refuse('not-allowed')
}

/** One of those who look after the team's clients, its leader among them. */
export function teamMember(context: Context, id: string): Professional {
  const team = teamOf(context) ?? refuse('not-allowed')
  const member = context.store.Professionals.get(text(id))
  return member && (member._id === team || member.subscriptionData.teamProfessional === team)
    ? member
    : refuse('not-allowed')
}

import type { Selector } from '@/store'
import type { Readers } from '../collections'
import { activeClients, isActiveClient, type Client, type ClientTag } from '../people'
import { hasRole, meetsOthers, teamAround, type Caller } from '../people/rights'
import { offersToClients } from '../settings/footer'
import type { CommunityGroup, GroupAudience } from './group'

type TagReader = Pick<Readers, 'Tags'>
type Reach = GroupAudience & Pick<CommunityGroup, 'team'>

/** An entry is a tag's id or, in older groups, its name. */
export function tagFor(entry: string, teamTags: ClientTag[]): ClientTag | undefined {
  return teamTags.find(({ _id }) => _id === entry) ?? teamTags.find(({ name }) => name === entry)
}

function namesOf({ Tags }: TagReader, team: string, entries: string[]): string[] {
  const teamTags = Tags.find({ team, type: 'client' })
  return entries.flatMap((entry) => tagFor(entry, teamTags)?.name ?? [])
}

/**
 * Selects the clients of a group. No list of them is stored, so a client who gets or loses a tag is in or out at
 * once.
 */
export function membersOf(records: TagReader, { team, tags, tagsLogic }: Reach): Selector {
  const active = { 'subscriptionData.professionalId': team, ...activeClients }
  if (tags === 'all') return active
  const names = namesOf(records, team, tags)
  return { ...active, tags: tagsLogic === 'or' || names.length === 0 ? { $in: names } : { $all: names } }
}

/** Whether `membersOf` would select this client. */
export function isMember(records: TagReader, { team, tags, tagsLogic }: Reach, client: Client): boolean {
  if (client.subscriptionData.professionalId !== team || !isActiveClient(client)) return false
  if (tags === 'all') return true
  const names = namesOf(records, team, tags)
  const carried = names.filter((name) => client.tags?.includes(name)).length
  return carried > 0 && (tagsLogic === 'or' || carried === names.length)
}

/**
 * Whether the caller belongs to the group: its professional, the collaborators whom it names, and its clients. Only
 * for the backend, since a client's browser has no tags.
 */
export function isInGroup(
  caller: Caller,
  group: CommunityGroup | undefined,
  records: Pick<Readers, 'Tags' | 'Professionals'>,
): boolean {
  const { user, professional, client } = caller
  if (!group || group.team !== teamAround(caller)) return false
  if (professional) return hasRole(user, 'professional') || group.collaboratorId.includes(professional._id)
  const isOffered = offersToClients(records.Professionals.get(group.team), 'community')
  return !!client && isOffered && meetsOthers(caller) && isMember(records, group, client)
}

/** Whether somebody who is in the group may publish there. */
export function canPublish(group: CommunityGroup | undefined, caller: Caller): boolean {
  if (!group || group.owner !== teamAround(caller)) return false
  const { contentOwner } = group.permissions
  if (hasRole(caller.user, 'professional') || contentOwner === 'all') return true
  return contentOwner === (caller.professional ? 'cols' : 'clients')
}

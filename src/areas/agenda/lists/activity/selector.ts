/*
 * Translates the choices made for the activity log into a selector in MongoDB's style. `people`
 * settles whose entries are wanted, from the profile, the chosen persons and the role of the
 * asker; `activitySelector` adds venue, session types and actions to it. These parts sit side by
 * side in one object, so an entry has to meet them all.
 */
import type { ActivityType, SessionTypeChoice, Venue } from '@/records/agenda'

export interface ActivityChoices {
  profile: 'all' | 'clients' | 'team'
  /** In the order chosen. */
  clients: { _id: string; fullName: string }[]
  members: string[]
  /** A member's box has been pressed since the profile was chosen. */
  teamEdited: boolean
  venue: Venue | 'both'
  types: SessionTypeChoice[]
  actions: ActivityType[]
}

export const noPeople = () => ({ clients: [], members: [], teamEdited: false })

export const noActivityChoices = (): ActivityChoices => ({
  profile: 'all',
  ...noPeople(),
  venue: 'both',
  types: [],
  actions: [],
})

export interface Asker {
  own: string
  leader: string
  collaborators: string[]
  seesTeam: boolean
}

const among = (ids: string[]) => ({ $in: ids })
const present = { $exists: true } as const

/**
 * The first branch that fits decides, so their order matters: under the profile "all", chosen
 * clients are looked at before members.
 */
function people({ profile, members, teamEdited, ...chosen }: ActivityChoices, asker: Asker) {
  const { own, leader, seesTeam } = asker
  const clients = chosen.clients.map(({ _id }) => _id)
  const team = among([...asker.collaborators, leader])
  const isLeader = own === leader
  const his = { collaboratorId: among([own]) }
  const byMembers = { ownerId: among(members) }

  if (profile === 'team') {
    // An untouched list of members stands for the whole team. Once a box has been pressed, an
    // empty list sets no condition on people instead.
    if (!teamEdited) return { ownerId: team }
    return members.length > 0 ? byMembers : {}
  }
  if (profile === 'clients') {
    if (clients.length > 0) return { $or: [{ clientId: among(clients) }] }
    return isLeader ? { professionalId: team, clientId: present } : his
  }
  // For a leader, clients and members share one list of owners. For anyone else the members play
  // no part once clients are chosen.
  if (clients.length > 0)
    return isLeader ? { ownerId: among([...members, ...clients]) } : { clientId: among(clients) }
  if (members.length === 0) return isLeader ? { $or: [{ ownerId: team }, { professionalId: own }] } : {}
  if (isLeader)
    return {
      $or: [byMembers, { collaboratorId: among(members) }, { professionalId: own, clientId: present }],
    }
  return seesTeam ? { $or: [byMembers, his] } : his
}

/** A filter for the backend, which decides by itself what the user may see at all. */
export function activitySelector(choices: ActivityChoices, asker: Asker) {
  const { venue, types, actions } = choices
  // Spreading `false` adds nothing, so a choice left open leaves no key behind.
  return {
    ...people(choices, asker),
    ...(venue !== 'both' && { 'liveSession.sessionType': venue }),
    ...(types.length > 0 && { 'liveSession.categorySession._id': among(types.map(({ _id }) => _id)) }),
    ...(actions.length > 0 && { type: among(actions) }),
  }
}

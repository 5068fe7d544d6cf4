import { refuse, teamOf } from '@/records'
import { AGENDA_LIMITS as most, mayChangeItem, type AgendaKind, type Venue } from '@/records/agenda'
import { refuseDeletedTags, teamMember, webLink } from '@backend/access'
import { cardioPicture } from '@backend/areas/training/cardio'
import { is } from '@backend/engine'
import { chosenSessionType } from '../types/shapes'

/** The id of somebody on whose calendar the caller may put an item of this kind. */
export const ownerFor = (kind: AgendaKind) =>
  is.transformed(is.idOf(teamMember), (owner, caller) =>
    mayChangeItem(caller, kind, { owner, team: teamOf(caller)! }) ? owner : refuse('not-allowed'),
  )

/** The same for a stored item. If its owner has left the team, the form still sends him, which changes nothing. */
export const ownerOfStored = (kind: AgendaKind) =>
  is.either([
    ownerFor(kind),
    is.transformed(is.id, (id, { store }) =>
      store.Professionals.get(id) ? refuse('not-allowed') : undefined,
    ),
  ])

/** The ids of those tags that the team has. They are sent by id or by name. */
const teamTags = is.transformed(is.list(is.id, 100), (tags, caller) => {
  const known = caller.store.Tags.find({ team: teamOf(caller)!, type: 'client' })
  const standing = known.filter(({ _id, name }) => tags.includes(_id) || tags.includes(name))
  if (standing.length === 0) refuseDeletedTags(tags, caller)
  return standing.map(({ _id }) => _id)
})

/** The fields of agenda items. All but the first three may be left out. */
export const field = {
  title: is.filled(most.title),
  date: is.date,
  duration: is.whole(0, most.minutes),
  details: is.optional(is.text(most.details)),
  flag: is.optional(is.boolean),
  sessionType: is.optional(is.oneOf(['online', 'face2face'])),
  url: is.optional(webLink(most.link)),
  sessionSource: is.optional(is.oneOf(['session', 'live'])),
  location: is.optional(is.text(most.location)),
  categorySession: is.optional(chosenSessionType),
  /** Empty means no picture. */
  image: is.optional(cardioPicture),
  limit: is.optional(
    is.either([
      is.whole(0, most.places),
      is.transformed(is.text(5), (typed) => (/^\d*$/.test(typed) ? typed : refuse('invalid-argument'))),
    ]),
  ),
  tags: is.optional(is.either([is.exactly('public'), teamTags])),
  tagsLogic: is.optional(is.oneOf(['and', 'or'])),
  seriesMark: is.optional(is.id),
  recurrence: is.optional(is.list(is.optional(is.boolean, false), 7)),
  /** Ids, or records of which only the id counts. Whose they may be is checked where they are used. */
  people: is.optional(
    is.transformed(is.list(is.either([is.id, is.object({ _id: is.id })]), 10_000), (people) => [
      ...new Set(people.map((one) => (typeof one === 'string' ? one : one._id))),
    ]),
  ),
}

/** Leaves out fields that are `undefined`. */
export function given<Fields extends object>(fields: Fields): Fields {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields
}

interface SentVenue {
  sessionType?: Venue
  url?: string
  sessionSource?: 'session' | 'live'
  location?: string
}

/** The fields to store for where an item takes place. An item in person loses its link, and one online its place. */
export function venueOf({ sessionType, url, sessionSource, location }: SentVenue) {
  const fields = given({ sessionType, joinURL: url, source: sessionSource, location })
  if (sessionType === 'face2face') return { ...fields, joinURL: undefined, source: undefined }
  return sessionType === 'online' ? { ...fields, location: undefined } : fields
}

/** A session holds its link under both names. */
export function sessionVenueOf(sent: SentVenue) {
  const venue = venueOf(sent)
  return 'joinURL' in venue ? { ...venue, url: venue.joinURL } : venue
}

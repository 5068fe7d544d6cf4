import type { Selector } from '@/store'
import type { AgendaKind, Venue } from './items'
import { agendaKindNames, agendaKinds } from './kinds'
import type { SessionTypeChoice } from './sessionTypes'

export type YesOrNo = 'yes' | 'no'

/** Each list holds the boxes that are ticked. Ticking both boxes of a pair means the same as ticking neither. */
export interface SessionChoices {
  venues: Venue[]
  sources: ('session' | 'live')[]
  types: SessionTypeChoice[]
  bookable: (YesOrNo | 'tags')[]
  tags: { _id: string; name: string }[]
  voucher: YesOrNo[]
  series: YesOrNo[]
}

export interface AgendaChoices extends SessionChoices {
  kinds: (AgendaKind | 'birthday')[]
}

/** A kind without a selector is not shown at all. */
export type AgendaSelectors = Partial<Record<AgendaKind, Selector>>

export function noSessionChoices(): SessionChoices {
  return { venues: [], sources: [], types: [], bookable: [], tags: [], voucher: [], series: [] }
}

export const noAgendaChoices = (): AgendaChoices => ({ ...noSessionChoices(), kinds: [] })

/** Only a session that clients book can cost them a voucher. */
export const asksForVoucher = ({ bookable }: SessionChoices) => bookable.some((box) => box !== 'no')

const only = <Box>(pair: Box[]) => (pair.length === 1 ? pair[0] : undefined)

/** A flag that is off may be missing as well. */
function flag(field: string, pair: YesOrNo[]): Selector {
  return only(pair) ? { [field]: only(pair) === 'yes' ? true : { $ne: true } } : {}
}

const inSeries = (kind: AgendaKind, { series }: SessionChoices): Selector =>
  only(series) ? { [agendaKinds[kind].series]: { $exists: only(series) === 'yes' } } : {}

const atVenue = ({ venues }: SessionChoices): Selector => (only(venues) ? { sessionType: only(venues) } : {})

export function sessionSelector(choices: SessionChoices): Selector {
  const { venues, sources, types, bookable, tags, voucher } = choices
  const byTags = bookable.includes('tags') && !bookable.includes('yes')
  const yesOrNo = bookable.filter((box) => box !== 'tags')
  return {
    ...atVenue(choices),
    ...(only(venues) === 'online' && only(sources) && { source: only(sources) }),
    ...(types.length > 0 && { 'categorySession._id': { $in: types.map(({ _id }) => _id) } }),
    ...flag('public', yesOrNo),
    ...(byTags && { tags: { $in: tags.flatMap(({ _id, name }) => [_id, name.trim()]), $ne: 'public' } }),
    ...(asksForVoucher(choices) && flag('useVoucher', voucher)),
    ...inSeries('liveSession', choices),
  }
}

/**
 * If all members are chosen, `undefined`: the calendars of the whole team also hold sessions of people who have left
 * it.
 */
export const calendarsToShow = (asked: string[], team: { _id: string }[]) =>
  team.every(({ _id }) => asked.includes(_id)) ? undefined : asked

/** Selects what is on these members' calendars, or on everybody's. */
export function onCalendars(kind: AgendaKind, members: string[] | undefined): Selector {
  if (!members) return {}
  const { guests } = agendaKinds[kind]
  const among = { $in: members }
  return guests ? { $or: [{ owner: among }, { [guests]: among }] } : { owner: among }
}

export const everyKind: AgendaSelectors = Object.fromEntries(agendaKindNames.map((kind) => [kind, {}]))

/** Meetings name no owner: those to which the chosen members are invited stay in sight. */
export function agendaSelectors(choices: AgendaChoices, owners: string[] | undefined): AgendaSelectors {
  const has = (kind: AgendaChoices['kinds'][number]) => choices.kinds.includes(kind)
  const owned = owners ? { owner: { $in: owners } } : {}
  // A birthday belongs to the leader, but is also on the calendars of those who look after the client.
  const reminded = owners ? { $or: [owned, { type: 'birthday', professionals: { $in: owners } }] } : {}
  if (choices.kinds.length === 0) {
    return {
      liveSession: { ...owned, ...inSeries('liveSession', choices) },
      calEventProf: inSeries('calEventProf', choices),
      reminder: reminded,
      privateEvent: owned,
    }
  }
  const reminder = {
    ...reminded,
    ...(has('reminder') ? inSeries('reminder', choices) : { type: 'birthday' }),
    ...(!has('birthday') && { type: { $ne: 'birthday' } }),
  }
  return {
    ...(has('liveSession') && { liveSession: { ...owned, ...sessionSelector(choices) } }),
    ...(has('calEventProf') && {
      calEventProf: { ...atVenue(choices), ...inSeries('calEventProf', choices) },
    }),
    ...((has('reminder') || has('birthday')) && { reminder }),
    ...(has('privateEvent') && { privateEvent: { ...owned, ...inSeries('privateEvent', choices) } }),
  }
}

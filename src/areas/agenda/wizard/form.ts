import type { ClientChoice, Person } from '@/areas/clients'
import {
  busy,
  dayOfItem,
  endOf,
  isAllDay,
  placesOf,
  wholeDay,
  type AgendaKind,
  type Audience,
  type KindAndItem,
  type LiveSession,
  type SessionTypeChoice,
  type Venue,
} from '@/records/agenda'
import { clockIn, momentIn } from '@/records/figures/dates'
import type { RecurrenceChoice, SeriesStart } from '@/records/planning'

/** What is entered in all steps, for all kinds at once, so that changing the kind loses nothing that was typed. */
export interface WizardForm {
  type: AgendaKind
  title: string
  owner: string
  /** The name of an owner who has left the team. */
  ownerName?: string
  details: string
  categorySession?: SessionTypeChoice
  image?: string
  sessionType?: Venue
  sessionSource?: 'session' | 'live'
  videoLink: string
  link: string
  location: string
  /** What colleagues see of a private event. */
  preview?: 'title' | typeof busy
  /** Of a meeting from the short form, or a copy of one: whether colleagues who aren't invited may read it. */
  visibilityPublic?: boolean

  /** "YYYY-MM-DD" and "HH:mm" */
  day: string
  startHour: string
  endHour: string
  allDay: boolean
  repetition?: RecurrenceChoice

  bookable?: 'true' | 'trueTag' | 'false'
  tags: string[]
  tagsLogic: 'and' | 'or'
  limit?: number
  useVoucher?: boolean
  /** Nothing until the picker has been used. */
  clients?: ClientChoice
  /** Invited to a meeting, or reminded. */
  team: Person[]
}

export type Hours = Pick<WizardForm, 'startHour' | 'endHour'>
export type People = Pick<WizardForm, 'clients' | 'team'>

export const emptyForm = (type: AgendaKind, owner: string): WizardForm => ({
  type,
  owner,
  title: '',
  details: '',
  videoLink: '',
  link: '',
  location: '',
  day: '',
  startHour: '',
  endHour: '',
  allDay: false,
  tags: [],
  tagsLogic: 'or',
  team: [],
})

/**
 * Fills the form from an item, all but its people. Fields that bind an item to its series or tell of its bookings
 * aren't part of the form.
 */
export function formOf({ kind, item }: KindAndItem, zone: string): WizardForm {
  const start = clockIn(zone, item.date)
  const allDay = isAllDay(item)
  const end = clockIn(zone, endOf(item))
  const form: WizardForm = {
    ...emptyForm(kind, item.owner),
    ownerName: item.ownerName,
    title: item.title,
    details: item.details ?? '',
    day: dayOfItem(zone, item),
    allDay,
    ...(!allDay && { startHour: start.format('HH:mm'), endHour: end.format('HH:mm') }),
  }
  if (kind === 'reminder') return form
  form.location = item.location ?? ''
  if (kind === 'privateEvent') return { ...form, preview: item.publicName === busy ? busy : 'title' }
  form.sessionType = item.sessionType
  if (kind === 'calEventProf')
    return { ...form, link: item.joinURL ?? '', visibilityPublic: item.visibilityPublic }
  return { ...form, ...sessionFormOf(item) }
}

type SessionLike = Pick<
  LiveSession,
  'categorySession' | 'image' | 'source' | 'joinURL' | 'url' | 'public' | 'limit' | 'useVoucher'
> &
  Audience

/** What a session has in common with an offer of appointments. */
export function sessionFormOf(item: SessionLike): Partial<WizardForm> {
  const byTag = Array.isArray(item.tags)
  return {
    categorySession: item.categorySession,
    image: item.image,
    sessionSource: item.source,
    [item.source === 'session' ? 'videoLink' : 'link']: item.joinURL ?? item.url ?? '',
    bookable: item.public ? (byTag ? 'trueTag' : 'true') : 'false',
    tags: Array.isArray(item.tags) ? item.tags : [],
    tagsLogic: item.tagsLogic ?? 'or',
    limit: placesOf(item) || undefined,
    useVoucher: !!item.useVoucher,
  }
}

const moment = (zone: string, day: string, hour: string) => momentIn(zone, clockIn(zone, `${day}T${hour}`))

export const startOf = ({ day, startHour, allDay }: WizardForm, zone: string) =>
  moment(zone, day, allDay || !startHour ? '12:00' : startHour)

/** A timed item ends on the day on which it starts. */
export const minutesOf = (form: WizardForm, zone: string) =>
  (moment(zone, form.day, form.endHour).getTime() - startOf(form, zone).getTime()) / 60_000

/**
 * Moves the start, and the end with it while both stay in one day: it would shorten a session unseen. `before` holds
 * the hours from before the typing, which passes through other hours on its way.
 */
export function startAt(form: WizardForm, before: Hours, startHour: string): void {
  form.startHour = startHour
  if (!startHour || !before.startHour || before.startHour >= before.endHour) return
  const clock = (hour: string) => clockIn('UTC', `2000-01-01T${hour}`)
  const end = clock(before.endHour).add(clock(startHour).diff(clock(before.startHour)))
  form.endHour = end.isSame(clock(startHour), 'day') ? end.format('HH:mm') : before.endHour
}

export const seriesOf = (form: WizardForm, zone: string, home = zone): SeriesStart => ({
  zone,
  ...(!form.allDay && { home }),
  start: startOf(form, zone),
  addDay: true,
  endsLater: true,
})

export const isBookable = ({ bookable }: WizardForm) => bookable === 'true' || bookable === 'trueTag'

const ids = (people: Person[] = []) => people.map(({ _id }) => _id)

/** The item as it is reviewed and sent. */
export function recordOf(form: WizardForm, zone: string) {
  const { title, owner, details, location, allDay } = form
  const common = {
    title: title.trim(),
    owner,
    details,
    date: startOf(form, zone),
    duration: allDay ? 0 : minutesOf(form, zone),
    allDay: false,
  }
  const clients = { participants: ids(form.clients?.people), inverseSearch: !!form.clients?.inverseSearch }
  const others = ids(form.team).filter((id) => id !== owner)
  switch (form.type) {
    case 'liveSession':
      return { ...common, type: form.type, ...clients, ...sessionFields(form) }
    case 'calEventProf':
      return {
        ...common,
        type: form.type,
        ...(allDay && { duration: wholeDay }),
        sessionType: form.sessionType,
        ...(form.sessionType === 'online' ? { url: form.link.trim() } : { location }),
        participants: others,
        visibilityPublic: form.visibilityPublic,
        public: false,
      }
    case 'reminder':
      return {
        ...common,
        type: form.type,
        allDay,
        ...clients,
        professionals: [...others, owner],
        public: false,
      }
    case 'privateEvent':
      return {
        ...common,
        type: form.type,
        location,
        publicName: form.preview === 'title' ? common.title : busy,
      }
  }
}

export type WizardRecord = ReturnType<typeof recordOf>

export function sessionFields(form: WizardForm) {
  const { categorySession, image, sessionType, sessionSource, location, tagsLogic } = form
  const url = sessionSource === 'session' ? form.videoLink : form.link.trim()
  const byTag = form.bookable === 'trueTag'
  return {
    categorySession,
    ...(image && { image }),
    sessionType: sessionType!,
    ...(sessionType === 'online' && { url, joinURL: url, sessionSource }),
    ...(sessionType !== 'online' && { location }),
    public: isBookable(form),
    limit: isBookable(form) ? String(form.limit ?? '') : '',
    ...(isBookable(form) && { useVoucher: !!form.useVoucher }),
    tags: byTag ? form.tags : ('public' as const),
    ...(byTag && { tagsLogic }),
  }
}

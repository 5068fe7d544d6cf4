/*
 * Decides how an item of the agenda looks: its icon, title, name of its kind and colour. Icons and
 * titles depend on the item itself, whereas names and colours come from fixed tables.
 */
import { Cake, Flag, Handshake, Lock, MapPin, Video } from '@lucide/vue'
import {
  eventIcon,
  isBirthday,
  showsAsBusy,
  type AgendaKind,
  type Concealable,
  type Venue,
} from '@/records/agenda'
import { caller } from '@/shell/live'
import { t } from '@/shell/language'

/** The fields that decide how an item looks. An item that isn't saved yet has them too. */
interface Shown extends Concealable {
  title: string
  sessionType?: Venue
}

/**
 * The keys have to match what `eventIcon` returns, since `iconOfItem` looks them up without a
 * fallback.
 */
export const eventIcons = {
  'icon-icon-misc-videocamera-outline-2': Video,
  'icon-icon-misc-location': MapPin,
  'icon-icon-misc-meeting': Handshake,
  'icon-icon-misc-lock': Lock,
  'icon-icon-misc-flag': Flag,
  'icon-icon-events-cake': Cake,
}

export const iconOfItem = (kind: AgendaKind, item: Shown) => eventIcons[eventIcon(kind, item)]

export function titleOfItem(item: Shown): string {
  // Comes before the birthday check, so that an item shown as busy reveals neither its title nor
  // that it is a birthday.
  if (showsAsBusy(caller(), item)) return t('createEventFlow.BUSSY')
  return isBirthday(item) ? t('dashboard.nexttasks.BIRTHDAYOF', { name: item.title }) : item.title
}

/**
 * Holds keys rather than texts, so that the translation happens when a name is asked for.
 */
const names = {
  liveSession: 'modals.newevent.SESSION',
  calEventProf: 'createEventFlow.MEETING',
  reminder: 'createEventFlow.REMINDER',
  privateEvent: 'createEventFlow.PRIVATE',
}

export const nameOfKind = (kind: AgendaKind) => t(names[kind])

/** A session takes its type's colour. */
export const kindColours = {
  calEventProf: '#58CBD6',
  allDayMeeting: '#ad1456',
  reminder: '#E1EAFC',
  privateEvent: '#EF868D',
}

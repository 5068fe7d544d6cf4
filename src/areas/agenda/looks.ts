import { Cake, Flag, Handshake, Lock, MapPin, Video } from 'lucide-vue-next'
import { isBirthday, showsAsBusy, type AgendaKind, type Venue } from '@/records/agenda'
import { caller } from '@/shell/live'
import { t } from '@/shell/language'

/** As much as tells how an item looks: an unsaved one has it too. */
interface Shown {
  title: string
  owner: string
  sessionType?: Venue
  publicName?: string
}

const icons = {
  liveSession: ({ sessionType }: Shown) => (sessionType === 'face2face' ? MapPin : Video),
  calEventProf: () => Handshake,
  reminder: (item: Shown) => (isBirthday(item) ? Cake : Flag),
  privateEvent: () => Lock,
}

export const iconOfItem = (kind: AgendaKind, item: Shown) => icons[kind](item)

export function titleOfItem(item: Shown): string {
  if (showsAsBusy(caller(), item)) return t('createEventFlow.BUSSY')
  return isBirthday(item) ? `${t('dashboard.nexttasks.BIRTHDAYOF')} ${item.title}` : item.title
}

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

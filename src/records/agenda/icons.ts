/*
 * Picks an icon name by kind, then tells birthdays from other reminders and sessions by venue;
 * `EventIcon` is the union of the names returned.
 */
import { isBirthday, type AgendaKind, type Venue } from './items'

/** The name under which an item's icon travels. */
export function eventIcon(kind: AgendaKind, item: { title: string; sessionType?: Venue }) {
  if (kind === 'calEventProf') return 'icon-icon-misc-meeting'
  if (kind === 'privateEvent') return 'icon-icon-misc-lock'
  if (kind === 'reminder') return isBirthday(item) ? 'icon-icon-events-cake' : 'icon-icon-misc-flag'
  // A session without a venue gets the camera too.
  return item.sessionType === 'face2face' ? 'icon-icon-misc-location' : 'icon-icon-misc-videocamera-outline-2'
}

export type EventIcon = ReturnType<typeof eventIcon>

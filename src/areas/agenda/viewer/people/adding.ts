/*
 * Adds one chosen person to an existing meeting or reminder and reports the outcome on screen.
 * Somebody whose id is already among the item's calendars is turned away before any backend call.
 * Otherwise the call that fits the kind is awaited, and only then do the success message and the
 * result true follow. A rejected call therefore shows no success and reaches the caller as an
 * error.
 */
import type { Person } from '@/areas/clients'
import { calendarsOf, type KindAndItem } from '@/records/agenda'
import { quelvoSwal, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

/**
 * Also the input of bookFound in useBookings, which reads only the person and ignores the type.
 */
export interface Candidate {
  type: 'client' | 'professional'
  person: Person
}

/** Adds somebody to a meeting or a reminder; false for a colleague who takes part already. */
export async function addParticipant(
  { kind, item }: KindAndItem,
  { type, person }: Candidate,
): Promise<boolean> {
  if (calendarsOf(kind, item).includes(person._id)) {
    const words = { title: t('modals.viewevent.ISASSIGN'), text: t('modals.viewevent.NOTTWICE') }
    // Not awaited: the message has no buttons and runs on its own timer of 1.5 seconds, so the
    // caller gets its false at once.
    void quelvoSwal({ ...words, icon: 'error', buttons: false, timer: 1500 })
    return false
  }
  // Only the reminder call is given the type, because it has to tell clients from professionals.
  // Every kind other than a reminder falls through to the meeting call, so callers must pass
  // nothing but meetings and reminders.
  if (kind === 'reminder') await qvCall('addReminder', item._id, person._id, type)
  else await qvCall('addMeetingToCol', item._id, person._id)
  const text = type === 'client' ? t('modals.viewevent.CLIENTSUCCESS') : t('modals.viewevent.COLSUCCESS')
  showDone(t('rovorizovide.PERFECT'), text)
  return true
}

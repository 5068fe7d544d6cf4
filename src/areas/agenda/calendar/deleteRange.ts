/*
 * Deletes the agenda items in a selected span once the user has confirmed. `deleteRange` picks the
 * deletable items, asks the server about lost bookings if sessions are among them, puts the
 * question, then picks again and hands on only what was found both times. `removeAll` sends the
 * calls and reports how they went.
 */
import { agendaKinds, deletableIn, type KindAndItem } from '@/records/agenda'
import { colabAccessSessions } from '@/shell/account/roles'
import {
  callWhileLoading,
  confirmed,
  quelvoSwal,
  reasonText,
  startLoading,
  stopLoading,
  showDone,
  toast,
} from '@/shell/kit'
import type { CalendarSpan } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'
import { clockAt } from '@/shell/words/dates'
import { textOfLostPlaces } from '../lostPlaces'

/** A selection of a single slot is taken for a slip of the hand. */
export const isSpan = ({ start, end }: CalendarSpan) => end.getTime() - start.getTime() > 30 * 60_000

/** Deletes, after a question, those of the items on show that begin in a span. What a filter hides stays. */
export async function deleteRange(
  span: CalendarSpan,
  shown: () => KindAndItem[],
  calendars: string[],
  inHours: boolean,
): Promise<void> {
  // A function and not a list, so that each call reads `shown()` afresh. Sessions also need the
  // right that `colabAccessSessions` reports.
  const inSpan = () =>
    deletableIn(span, shown(), calendars, caller()).filter(
      ({ kind }) => kind !== 'liveSession' || colabAccessSessions(),
    )
  // Noted before the question opens, so that an item which turns up in the span meanwhile is not
  // deleted unasked.
  const marked = new Set(inSpan().map(({ item }) => item._id))
  const sessions = idsOfSessions(inSpan())
  const places = sessions.length > 0 ? textOfLostPlaces(await callWhileLoading('bookingsLost', sessions)) : ''
  if (!(await isSure(span, inHours, places))) return
  // While the question was open, a colleague may have moved an item away or put another there.
  const found = inSpan().filter(({ item }) => marked.has(item._id))
  if (found.length > 0) return removeAll(found)
  // Reached when nothing is left to delete, including when the span held nothing from the start,
  // as the question is put in that case too.
  const [title, text] = [t('dashboard.swal.NOEVENTS'), t('dashboard.swal.NOEVENTDAY')]
  void quelvoSwal({ title, text, icon: 'info', buttons: false, timer: 1500 })
}

function isSure({ start, end }: CalendarSpan, inHours: boolean, places: string): Promise<boolean> {
  // A span of whole days ends at the start of the day after the last one, so an end of 6 March is
  // named as 5 March.
  const [from, to] = inHours
    ? [clockAt(start), clockAt(end)].map((clock) => clock.format('HH:mm DD-MM'))
    : [clockAt(start), clockAt(end).subtract(1, 'day')].map((clock) => clock.format('DD-MM-YYYY'))
  return confirmed({
    title: t('dashboard.swal.DELETEALLTASK'),
    text: `${t('dashboard.swal.YOUWANT', { from, to })} ${places}`,
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('dashboard.swal.YESDELETE'),
  })
}

const idsOfSessions = (found: KindAndItem[]) =>
  found.filter(({ kind }) => kind === 'liveSession').map(({ item }) => item._id)

async function removeAll(found: KindAndItem[]): Promise<void> {
  const sessions = idsOfSessions(found)
  startLoading()
  // Sessions go in one call, other kinds in one call per item. The `false` entries count as
  // fulfilled, and `allSettled` waits for every answer, so one failure neither hides the others
  // nor skips `stopLoading`.
  const answers = await Promise.allSettled([
    sessions.length > 0 && qvCall('deleteMeetingMasive', sessions),
    ...found.map(({ kind, item }) => kind !== 'liveSession' && qvCall(agendaKinds[kind].remove, item._id)),
  ])
  stopLoading()
  const reasons = answers.flatMap((answer) => (answer.status === 'rejected' ? reasonText(answer.reason) : []))
  if (reasons.length === 0) showDone(t('dashboard.swal.DELETE'), t('dashboard.swal.EVENTS'))
  // After a partial failure only the reasons appear, without the success message; the set shows a
  // reason shared by several items once.
  for (const reason of new Set(reasons)) toast(reason, 'danger')
}

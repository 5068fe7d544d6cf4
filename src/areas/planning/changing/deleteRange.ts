import { textOfLostPlaces } from '@/areas/agenda'
import { fullName } from '@/records'
import { isNutritionDay, type AnyTask } from '@/records/planning'
import { now } from '@/shell/clock'
import { confirmed, quelvoSwal, reasonText, startLoading, stopLoading, showDone, toast } from '@/shell/kit'
import type { CalendarSpan } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { Clients, qvCall } from '@/shell/live'
import { clockAt, dateSlashed, dateDashed } from '@/shell/words/dates'

const lastMoment = ({ end }: CalendarSpan) => new Date(end.getTime() - 1)

/**
 * A session that has begun counts as completed, even if nobody has noted who came. Deleting it also cancels the
 * client's booking, which would give the session back to his voucher.
 */
const countsAsCompleted = ({ completed, type, date }: AnyTask) =>
  completed || (type === 'liveSession' && date <= now())

/** Marked hours contain only sessions. The calendar shows all other tasks for the whole day, above its hours. */
const isMarked = ({ start, end, allDay }: CalendarSpan, { type, date }: AnyTask) =>
  date >= start && date < end && (allDay || type === 'liveSession')

/** Asks, and then deletes the tasks in a time span of the calendar. Tasks that the filter hides are kept. */
export async function deleteRange(
  span: CalendarSpan,
  shown: () => AnyTask[],
  inHours: boolean,
): Promise<void> {
  const marked = shown().filter((task) => isMarked(span, task))
  if (marked.length === 0) return tellEmpty(span)
  /** The current state of the marked tasks: the client may complete one while a question is open. */
  const asTheyAre = () => marked.map((task) => shown().find(({ _id }) => _id === task._id) ?? task)
  const client = Clients.get(marked[0]!.clientId)!
  const places = textOfLostPlaces({
    count: marked.filter(({ type, date }) => type === 'liveSession' && date > now()).length,
    clients: 1,
    untold: client.subscriptionData.pendingInvitation ? [fullName(client)] : [],
  })
  if (!(await isSure(span, inHours, places))) return
  const isAll = !asTheyAre().some(countsAsCompleted) || (await asksForAll())
  const chosen = asTheyAre().filter((task) => isAll || !countsAsCompleted(task))
  if (chosen.length > 0) return removeAll(chosen)
  void quelvoSwal({
    title: t('clients.clientside.planification.NOEVENTS_TITLE'),
    text: t('clients.clientside.planification.NOEVENTS_BODY'),
    icon: 'info',
    buttons: { confirm: { text: t('dashboard.swal.OK'), type: 'primary', closeModal: true } },
  })
}

function tellEmpty(span: CalendarSpan): void {
  const [first, last] = [span.start, lastMoment(span)].map((day) => dateDashed(day))
  void quelvoSwal({
    title: t('dashboard.swal.NOEVENTS'),
    text: span.allDay
      ? t('dashboard.swal.NOEVENTDAYDELETE', { first, last })
      : t('dashboard.swal.NOEVENTDAY'),
    icon: 'warning',
    buttons: { confirm: { text: t('dashboard.swal.CONFIRM'), type: 'primary', closeModal: true } },
  })
}

function isSure(span: CalendarSpan, inHours: boolean, places: string): Promise<boolean> {
  const [originDate, newDate] = inHours
    ? [span.start, span.end].map((moment) => clockAt(moment).format('HH:mm DD-MM'))
    : [span.start, lastMoment(span)].map((day) => dateSlashed(day))
  return confirmed({
    title: t('modals.moveAgendaEvent.REMOVE_ALL_EVENTS'),
    text: `${t('clients.clientside.planification.DELETEVENTS', { originDate, newDate })} ${places}`,
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('dashboard.swal.YESDELETE'),
  })
}

/**
 * If the question is closed without a choice, the promise never resolves: nothing is deleted and the span stays
 * marked.
 */
const asksForAll = () =>
  quelvoSwal({
    title: t('clients.clientside.planification.ASKDELETEVENTS'),
    text: t('clients.clientside.planification.NOTRETURN'),
    icon: 'warning',
    buttons: {
      all: {
        text: t('clients.clientside.planification.DELETEFINAL'),
        value: true,
        type: 'secondary',
        closeModal: true,
      },
      confirm: {
        text: t('clients.clientside.planification.OKDELETE'),
        value: false,
        type: 'primary',
        closeModal: true,
      },
    },
  })

const remove = (task: AnyTask) =>
  isNutritionDay(task)
    ? qvCall('removeEventNutritionToClient', { _calEventNutrition: task })
    : qvCall('removeEventToClient', task)

async function removeAll(tasks: AnyTask[]): Promise<void> {
  startLoading()
  const outcomes = await Promise.allSettled(tasks.map(remove))
  stopLoading()
  const failures = outcomes.filter((outcome) => outcome.status === 'rejected')
  if (!failures[0])
    return showDone(t('dashboard.swal.DELETE'), t('clients.clientside.planification.DELETEOK'))
  const counted = t('clients.clientside.planification.NOT_DELETED', {
    failed: failures.length,
    total: tasks.length,
  })
  toast(`${counted} ${reasonText(failures[0].reason)}`, 'danger')
}

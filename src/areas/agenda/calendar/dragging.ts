/*
 * Handles an item that was dragged or stretched in the calendar. Both handlers first let
 * `isRefused` check the change, then open the same dialog with either a new `date` or a new length
 * in `minutes`; they save nothing themselves.
 */
import { isAllDay, isBirthday, mayChangeItem } from '@/records/agenda'
import { openDialog, showMessage } from '@/shell/kit'
import type { CalendarChange } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { clockAt, formatHour, momentOf } from '@/shell/words/dates'
import type { AgendaElement } from './elements'

type Change = CalendarChange<AgendaElement>

/** The item stays where it was dropped until the question is answered. */
export async function dropItem(change: Change): Promise<void> {
  const { of } = change.item
  // A drop may not turn a whole-day item into one with hours, or the other way round.
  if (isRefused(change, change.allDay !== isAllDay(of.item))) return
  // An item for a whole day keeps the hour at which it is stored.
  const day = clockAt(change.start).format('YYYY-MM-DD')
  const date = change.allDay ? momentOf(clockAt(`${day}T${formatHour(of.item.date)}`)) : change.start
  await openDialog(() => import('./moveAgendaEvent.vue'), { of, date })
}

export async function resizeItem(change: Change): Promise<void> {
  if (isRefused(change, change.allDay)) return
  // Measured between the ends of the change: 10:00 to 11:30 gives 90.
  const minutes = Math.round((change.end!.getTime() - change.start.getTime()) / 60_000)
  await openDialog(() => import('./moveAgendaEvent.vue'), { of: change.item.of, minutes })
}

/**
 * Only the first reason that applies is shown: birthday, then missing permission, then the
 * whole-day rule. With none, `why` is false and the change goes ahead.
 */
function isRefused({ item: { of } }: Change, changesWholeDay: boolean): boolean {
  const why = isBirthday(of.item)
    ? 'agenda.calendar.BIRTHDAY_STAYS'
    : !mayChangeItem(caller(), of.kind, of.item)
      ? 'modals.moveAgendaEvent.CANTMOVEBODY'
      : changesWholeDay && 'agenda.calendar.WHOLE_DAY_STAYS'
  if (why) showMessage(t(why), { title: t('modals.moveAgendaEvent.CANTMOVETITLE'), icon: 'error' })
  return Boolean(why)
}

import { computed } from 'vue'
import { Session } from '@/realtime'
import { groupsOf, taskGroups, type TaskGroup, type TaskTypeFilter } from '@/records/planning'
import { isCalendarView, type CalendarView } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { today } from '@/shell/words/dates'

/** A professional's view of client calendars, which is kept when he goes on to another client. */
declare module '@/realtime/session' {
  interface SessionKeys {
    agendaModeViewClient: CalendarView
    /** The day on show, "YYYY-MM-DD"; undefined while that is today. */
    'default-date-calendar': string
    calEventsShow: TaskTypeFilter
  }
}
Session.keep('agendaModeViewClient')

export const view = computed({
  get() {
    const stored = Session.get('agendaModeViewClient')
    return isCalendarView(stored) ? stored : 'month'
  },
  set: (chosen: CalendarView) => Session.set('agendaModeViewClient', chosen),
})

/** The day on show. Each page needs its own, so that `today()` is up to date when it opens. */
export const useShownDay = () =>
  computed({
    get: () => Session.get('default-date-calendar') ?? today(),
    set: (chosen) => Session.set('default-date-calendar', chosen === today() ? undefined : chosen),
  })

export const filter = computed({
  get: () => Session.get('calEventsShow'),
  set: (chosen) => Session.set('calEventsShow', chosen),
})

const groupNames: Record<TaskGroup, string> = {
  workcheck: 'modals.editclientprofile.TRAINNING',
  nutritioncheck: 'generalwords.NUTRY',
  evolutioncheck: 'generalwords.EVOLUTION',
  comunicationcheck: 'termnsconditions.SERVICES13',
  programscheck: 'generalwords.PROGRAMS',
}

export const groupChoices = () => taskGroups.map((value) => ({ value, label: t(groupNames[value]) }))

export function typeFilterLabel(): string {
  const names = groupsOf(filter.value).map((group) => t(groupNames[group]))
  return names.join(', ') || t('generalwords.ALLTASKS')
}

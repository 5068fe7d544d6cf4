import { computed } from 'vue'
import { Session } from '@/realtime'
import { groupsOf, taskGroups, type TaskGroup, type TaskTypeFilter } from '@/records/planning'
import { isCalendarView, type CalendarView } from '@/shell/kit/calendar'
import { t } from '@/shell/language'
import { today } from '@/shell/words/dates'

/** How a professional looks at his clients' calendars: it stays as he goes from one client to the next. */
declare module '@/realtime/session' {
  interface SessionKeys {
    agendaModeViewClient: CalendarView
    /** "YYYY-MM-DD"; nothing while it goes with the days. */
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

/** Today is asked anew by each page that opens. */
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

import { computed, ref, shallowRef } from 'vue'
import { Session } from '@/realtime'
import { maySeeTeamCalendars } from '@/records'
import { agendaSelectors, calendarsToShow, noAgendaChoices, type AgendaChoices } from '@/records/agenda'
import { may } from '@/shell/account/preferences'
import { teamMembers } from '@/shell/account/team'
import { isCalendarView, type CalendarView } from '@/shell/kit/calendar'
import { caller, Professionals } from '@/shell/live'
import { today } from '@/shell/words/dates'
import { same } from '@/store'

declare module '@/realtime/session' {
  interface SessionKeys {
    agendaModeView: CalendarView
    /**
     * "YYYY-MM-DD": the day that the calendar was last moved to. Empty for today, so that the calendar moves on with
     * the days.
     */
    agendaDay: string
  }
}
Session.keep('agendaModeView')

export const view = computed({
  get() {
    const stored = Session.get('agendaModeView')
    return isCalendarView(stored) ? stored : 'month'
  },
  set: (chosen: CalendarView) => Session.set('agendaModeView', chosen),
})

/** What a visit to the agenda shows. Each visit begins with the user's own calendar and without a filter. */
export function useAgendaView() {
  if (!isCalendarView(Session.get('agendaModeView'))) view.value = 'month'
  const own = caller().professional!._id
  const ticked = ref([own])
  const calendars = computed({
    get() {
      if (!may(maySeeTeamCalendars)) return [own]
      // A colleague may have been dismissed since.
      const members = ticked.value.filter((id) => Professionals.get(id))
      return members.length > 0 || ticked.value.length === 0 ? members : [own]
    },
    set: (members) => (ticked.value = members),
  })
  /** The filter's boxes as they were left, applied or not. */
  const choices = shallowRef(noAgendaChoices())
  const applied = shallowRef<AgendaChoices>()

  return {
    day: computed({
      get: () => Session.get('agendaDay') ?? today(),
      set: (day) => Session.set('agendaDay', day === today() ? undefined : day),
    }),
    calendars,
    choices,
    /** Follows the calendars, so that one which is ticked later is filtered too, and not left out. */
    filter: computed(
      () => applied.value && agendaSelectors(applied.value, calendarsToShow(calendars.value, teamMembers())),
    ),
    show: (members: string[]) => (ticked.value = members),
    applyChoices: () => (applied.value = same(choices.value, noAgendaChoices()) ? undefined : choices.value),
    reset() {
      ticked.value = [own]
      applied.value = undefined
    },
  }
}

export type AgendaView = ReturnType<typeof useAgendaView>

/*
 * Describes, for each kind of library item, where it is found, how the publishing dialog words it
 * and which call puts it into a group. Workouts and video sessions are copied from their replica
 * into a calendar event by announced and go out through addCalEventCommunity. A program is sent by
 * its id through addProgramToGroup. What the user entered reaches all three as one Entered, from
 * which each takes what it needs.
 */
import { trackAssignment } from '@/areas/planning'
import { taskDate } from '@/records/planning'
import { t } from '@/shell/language'
import { caller, qvCall, replicas } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import { verticalText } from '@/shell/words/verticals'

/**
 * Follows the keys of the table below, so a new entry there extends this type too.
 */
export type ItemKind = keyof typeof itemKinds

export interface Entered {
  itemId: string
  comment: string
  addToCalendar: boolean
  /** "YYYY-MM-DD" */
  day: string
  viewProgram: boolean
}

interface Kind {
  publication: 'allWorkouts' | 'videoSessions' | 'allPrograms'
  from: 'Workouts' | 'VideoSessions' | 'Programs'
  /**
   * A function, so the texts are looked up when the dialog needs them and not once at import.
   */
  words(): { title: string; introduction: string; name: string; choose: string; button: string; done: string }
  publish(groupId: string, itemId: string, entered: Entered): Promise<unknown>
}

function announced(groupId: string, item: { _id: string }, { comment, addToCalendar, day }: Entered) {
  // Without addToCalendar this is false, and spreading false adds nothing, so the chosen day is
  // not sent.
  const date = addToCalendar && { date: taskDate(getTimeZone(), 'workout', day) }
  // Later spreads win: the caller's id and the date replace fields of the same name in the library
  // item.
  const calEvent = { ...item, professionalId: caller().professional?._id, ...date }
  return { comment, calEvent, addToCalendar, groupId, workoutOnly: true }
}

/** What the library has to offer a group. */
export const itemKinds = {
  workout: {
    publication: 'allWorkouts',
    from: 'Workouts',
    words: () => ({
      title: verticalText('modals.newitemcommunity.PUBLICWORKOUT'),
      introduction: verticalText('modals.newitemcommunity.WORKOUTTEXT'),
      name: verticalText('clients.groups.WORKOUT'),
      choose: t('modals.newitemcommunity.SELECTWORKOUT'),
      button: t('clients.groups.PUBLIC'),
      done: verticalText('modals.newitemcommunity.WORKOUTASIGN'),
    }),
    publish(groupId, itemId, entered) {
      trackAssignment('workout')
      // The replica has to hold the chosen workout by now; the exclamation mark only quiets the
      // compiler.
      const sent = announced(groupId, replicas.Workouts.get(itemId)!, entered)
      // Set after the spread, so a completed value on the library item can't carry over into the
      // group.
      const calEvent = { ...sent.calEvent, completed: false }
      return qvCall('addCalEventCommunity', { ...sent, calEvent, type: 'workout' })
    },
  },

  videoSession: {
    publication: 'videoSessions',
    from: 'VideoSessions',
    words: () => ({
      title: t('modals.newitemcommunity.PUBLICSESSION'),
      introduction: t('modals.newitemcommunity.SESSIONTEXT'),
      name: t('clients.groups.VIDEOSESS'),
      choose: t('modals.editsession.SELECTSESSION'),
      button: t('clients.groups.PUBLIC'),
      done: t('modals.newitemcommunity.VIDEOASIGN'),
    }),
    publish(groupId, itemId, entered) {
      const sent = announced(groupId, replicas.VideoSessions.get(itemId)!, entered)
      return qvCall('addCalEventCommunity', { ...sent, type: 'videoSession' })
    },
  },

  program: {
    publication: 'allPrograms',
    from: 'Programs',
    words: () => ({
      title: t('modals.newitemcommunity.PUBLICPROGRAM'),
      introduction: t('modals.newitemcommunity.PROGRAMTEXT'),
      name: t('clients.groups.PROGRAM'),
      choose: t('modals.newitemcommunity.SELECTYOU'),
      button: t('modals.newitemcommunity.PUBLICPROGRAM'),
      done: t('modals.newitemcommunity.PROGRAMASIGN'),
    }),
    // Here the day is the start date and is sent even when addToCalendar is false. The entered
    // comment is not passed on.
    publish(groupId, programId, { day: startDate, addToCalendar, viewProgram }) {
      trackAssignment('assign_program')
      return qvCall('addProgramToGroup', { groupId, startDate, addToCalendar, programId, viewProgram })
    },
  },
} satisfies Record<string, Kind>

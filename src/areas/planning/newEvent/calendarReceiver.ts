/*
 * Turns what a card hands over into task contents and passes them to `placing`, which works out
 * the dates, sends, closes the dialog and reports success. Most cards go through `place`. The two
 * editors and live sessions call `datesOf` themselves and stop when it gives undefined, which
 * leaves the dialog open with its fields showing why.
 */
import { openCardioEditor } from '@/areas/training'
import { refuse } from '@/records'
import { isDayOver, taskDate } from '@/records/planning'
import type { CardioActivity } from '@/records/training/cardio'
import { now } from '@/shell/clock'
import { quelvoSwal, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { clockAt, getTimeZone, today } from '@/shell/words/dates'
import { selectByLang } from '@/shell/words/localTexts'
import { createSession, trackNewSession } from '../session/createSession'
import { planInEditor, workoutPlaced } from './newWorkout'
import type { usePlacing } from './placing'
import type { TaskReceiver } from './receiver'
import { trackAssignment } from './tracking'

/** Adds what the dialog's cards hand over to the client's calendar, on the chosen day and its repetitions. */
export function calendarReceiver(placing: ReturnType<typeof usePlacing>): TaskReceiver {
  const { clientId, day, repetition, datesOf, send, place, close } = placing
  const cardioDone = () => ({ title: t('modals.newevent.NEWCARDIO'), text: t('modals.newevent.NEWCARDIOOK') })

  /** All tasks of a series count as made on its first day. */
  function cardioTask(name: CardioActivity['name']) {
    const start = taskDate(getTimeZone(), 'cardio', day.value)
    const title = selectByLang(name) ?? ''
    return { type: 'cardio' as const, title, removed: false, createdAt: start, updatedAt: start }
  }

  // Without a day no hour counts as over, so `message` goes on to `place`, where the fields show
  // what is missing.
  const isOver = (hour: string) =>
    !!day.value && taskDate(getTimeZone(), 'programMsg', day.value, hour) < now()

  /** 09:00 or, if today's has passed, the next hour. After 23:00 the next hour belongs to tomorrow. */
  function usualHour() {
    // At 14:20 today this gives 15:00. At 23:10 it gives 00:00, which is already over on the
    // chosen day, so 09:00 is returned; a past day ends there too.
    const nextHour = clockAt().add(1, 'hour').format('HH:00')
    return isOver('09:00') && !isOver(nextHour) ? nextHour : '09:00'
  }

  return {
    clientId,
    usualHour,

    workout: (workout) =>
      place([{ type: 'workout', title: workout.name, workout }], workoutPlaced(!!repetition.value)),

    writeWorkout(from) {
      const dates = datesOf('workout')
      if (!dates) return
      close()
      void planInEditor(clientId, dates, from)
    },

    // An empty list must not reach `place`, which reads the type of the first task and would
    // throw.
    bodyChecks: (checks) =>
      checks.length === 0
        ? close()
        : place(checks, { title: t('modals.newevent.NEWTASK'), text: t('modals.newevent.NEWTASKOK') }),

    async cardio({ _id, name }, cardioText) {
      // `cardioTask` needs a day before `place` gets to check it; calling `datesOf` here makes the
      // fields show why nothing is added.
      if (!day.value && !datesOf('cardio')) return
      await place([{ ...cardioTask(name), cardioLibraryId: _id, cardioText }], cardioDone())
    },

    async writeCardio() {
      const dates = datesOf('cardio')
      if (!dates) return
      const outcome = await openCardioEditor({
        destination: {
          take({ name, ...planned }) {
            // `place` would do the tracking, closing and message, but this path calls `send`
            // directly, and the dialog stays open until the editor reports "saved".
            trackAssignment('cardio')
            return send([{ ...cardioTask(name), ...planned }], dates)
          },
        },
      })
      if (outcome !== 'saved') return
      close()
      showDone(cardioDone().title, cardioDone().text)
    },

    video: ({ _id: videoSessionId, name: title, url, description }, notes) =>
      place([{ type: 'videoSession', title, videoSessionId, url, description, ...(notes && { notes }) }], {
        title: t('modals.newevent.NEWVIDEO'),
        text: t('modals.newevent.NEWVIDEOOK'),
      }),

    async session({ hour, ...session }) {
      trackNewSession(session)
      const dates = datesOf('liveSession', hour)
      if (!dates) return
      await createSession(clientId, session, dates, !!repetition.value)
      close()
      showDone(t('modals.newevent.NEWSESSION'), t('modals.newevent.NEWSESSIONOK'))
    },

    message({ hour, text, note }) {
      // A series may begin in the past: its messages for past days are not sent.
      const hasBegun = !!repetition.value && day.value < today()
      // Days are "YYYY-MM-DD" strings, so `<` follows the calendar. A series from yesterday
      // passes, while one starting today at an hour already gone is refused like a single message.
      if (isOver(hour) && !hasBegun) refuse('message-in-the-past')
      const said = note ? { msgText: null, content: note } : { msgText: text }
      return place(
        [{ type: 'programMsg', title: t('modals.newevent.MESSAGEPROGRAM'), ...said }],
        { title: t('modals.newevent.NEWPROGRAMESS'), text: t('modals.newevent.NEWPROGRAMESSTEXT') },
        hour,
      )
    },

    async form({ _id: formId }) {
      // Unlike messages, a series of questionnaires is turned down as a whole when its first day
      // is over.
      if (day.value && isDayOver(taskDate(getTimeZone(), 'programForm', day.value), now())) {
        close()
        void quelvoSwal({
          text: t('modals.newevent.PROGRAMFORM'),
          icon: 'error',
          buttons: false,
          timer: 5000,
        })
        return
      }
      const title = t('modals.newevent.FORMPROGRAM')
      await place([{ type: 'programForm', title, formId }], { title, text: t('modals.newevent.FORMOK') })
    },
  }
}

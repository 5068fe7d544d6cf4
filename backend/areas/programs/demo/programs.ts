/*
 * Fills the demo with programs by expanding the short outlines into full program content.
 * `programOf` lays out the weeks and places a task for each line, `taskOf` looks up the items in
 * the store, and `endOf` adds what happens when the program ends. The libraries of workouts,
 * videos, forms and the rest therefore have to be filled first. The finished programs are added
 * through the same method that a professional's page would call, under that professional's name
 * and at a past date.
 */
import { choiceOfType } from '@/records/agenda'
import {
  addTask,
  addWeek,
  daysOf,
  newProgramBody,
  withEndTask,
  type EndTask,
  type ProgramContent,
  type TaskDraft,
} from '@/records/programs'
import { inLanguage } from '@/records/library'
import type { Demo } from '@backend/demo'
import {
  coachOutlines,
  outlineToReview,
  rivalOutline,
  trainerOutline,
  type Line,
  type Outline,
} from './outlines'

export function fillPrograms(demo: Demo): void {
  const { as, day } = demo
  const { coach, trainer, rival } = demo.teams
  // The four programs are added 160, 125, 90 and 55 days ago. They have to be built one after the
  // other, since an outline's `next` is looked up among the programs stored so far.
  coachOutlines.forEach((outline, place) =>
    as(coach, day(35 * place - 160)).call('addProgramPrivate', programOf(demo, coach._id, outline)),
  )
  as(trainer, day(-24)).call('addProgramPrivate', programOf(demo, coach._id, trainerOutline))
  as(rival, day(-40)).call('addProgramPrivate', programOf(demo, rival._id, rivalOutline))
}

/**
 * A function, because the content can be built only once the demo's library is there.
 */
export const programToReview = (demo: Demo) => programOf(demo, demo.teams.coach._id, outlineToReview)

function programOf(demo: Demo, team: string, outline: Outline): ProgramContent {
  const { name, description, weeks, everyWeek, once, next } = outline
  // `addWeek` and `addTask` return the changed program, so each result has to be assigned again or
  // the step is lost.
  let program = newProgramBody()
  while (program.weeks.length < weeks) program = addWeek(program)
  for (const { dayNumber } of daysOf(program)) {
    // Maps the day of the program to a weekday from 1 to 7: day 8 gives 1, and day 14 gives 7.
    // Weekly lines come before those of the single day, so 'Primeros pasos' opens with its workout
    // and then the welcome message.
    const lines = [...(everyWeek[((dayNumber - 1) % 7) + 1] ?? []), ...(once?.[dayNumber] ?? [])]
    for (const line of lines) program = addTask(program, dayNumber, taskOf(demo, team, line), demo.now)
  }
  return {
    name,
    description,
    weeksCounter: weeks,
    program: withEndTask(program, endOf(outline, demo.now)),
    nextProgram: next && {
      nextProgramId: demo.store.Programs.findOne({ team, name: next.name })!._id,
      startDate: 'daysBeforeProg',
      daysBefore: next.daysBefore,
    },
  }
}

/**
 * A program has at most one end task. `days` is text for the archiving and a number for the next
 * program.
 */
function endOf({ next, archiveAfter }: Outline, updatedAt: Date): EndTask | undefined {
  if (archiveAfter)
    return {
      type: 'archiveClient',
      title: `Archivar ${archiveAfter} días después`,
      days: String(archiveAfter),
    }
  return (
    next && {
      id: 'nextidProgram',
      type: 'nextProgramStart',
      title: 'Siguiente programa',
      cardioText: next.name,
      days: next.daysBefore,
      updatedAt,
    }
  )
}

function taskOf({ store, now }: Demo, team: string, line: Line): TaskDraft {
  const stamps = { removed: false, createdAt: now, updatedAt: now }
  // Only the kinds whose second entry is a name use this as a filter. Body stats and photos have
  // no second entry, hence the fallback.
  const named = { team, name: line[1] ?? '' }
  switch (line[0]) {
    case 'workout':
      // The task carries the whole workout, while forms and nutrition plans are given by id only.
      return { type: 'workout', title: named.name, workout: store.Workouts.findOne(named)! }
    case 'cardio': {
      const [, cardioLibraryId, cardioText] = line
      const title = inLanguage(store.Cardio.get(cardioLibraryId)!.name, 'es')
      return { type: 'cardio', title, cardioLibraryId, cardioText }
    }
    case 'video': {
      // Renames the library's fields to those of the task: `_id` becomes `videoSessionId`, and
      // `name` becomes `title`.
      const {
        _id: videoSessionId,
        name: title,
        description,
        url,
        thumbnailUrl,
      } = store.VideoSessions.findOne(named)!
      const video = { videoSessionId, professionalId: team, title, description, url, thumbnailUrl, ...stamps }
      return { type: 'videoSession', title, video: { ...video, type: 'videoSession', completed: false } }
    }
    case 'session': {
      // The line's time, such as '18:00', goes into `date`; the day itself follows from the task's
      // place in the program.
      const [, title, type, date] = line
      const categorySession = choiceOfType(store.SessionTypes.findOne({ team, 'name.default': type })!)
      const session = {
        owner: team,
        title,
        details: '',
        date,
        duration: 60,
        joinURL: '',
        categorySession,
        ...stamps,
      }
      return { type: 'liveSession', title, session: { ...session, sessionType: 'face2face' } }
    }
    case 'message':
      return { type: 'programMsg', title: 'Mensaje programado', msgText: line[1], time: '9' }
    case 'form':
      return {
        type: 'programForm',
        title: 'Cuestionario',
        formId: store.Forms.findOne(named)!._id,
        time: '12',
      }
    case 'plan':
      return {
        type: 'nutrition',
        title: named.name,
        nutritionPlanId: store.NutritionPlans.findOne(named)!._id,
      }
    case 'bodyStats':
      return { type: 'bodyStats', title: 'Medidas corporales' }
    case 'bodyPhoto':
      return { type: 'bodyPhoto', title: 'Fotos de progreso' }
  }
}

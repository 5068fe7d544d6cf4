/*
 * Fills the calendars of a demo's clients with past and coming tasks. For each client, generators
 * yield the training, the measurements and some extras; these are stored together, and the
 * client's last activity and achievements are then derived from what is completed, including tasks
 * that programs had already placed. Photo checks are a separate pass. What is done and how well
 * follows from the client's place in the list and the day's offset, so it doesn't vary by chance.
 */
import type { Client } from '@/records'
import type { NewTask } from '@/records/planning'
import { inLanguage } from '@/records/library'
import type { Demo } from '@backend/demo'
import { dayMs } from '@backend/engine'
import { awardAchievements } from '../achievements'
import { addTasks, noteActivity } from '../writing'
import { habitOf } from './habits'
import { doneCardio, doneWorkout, type Occasion } from './results'

const [daysBack, daysAhead] = [91, 30]

/** Three months back and one ahead. The figures of the client list come from these. */
export function fillTasks(demo: Demo): void {
  demo.store.Clients.all().forEach((client, place) => {
    const { pendingInvitation, waitingForOfferedPlan, status = '' } = client.subscriptionData
    if (pendingInvitation || waitingForOfferedPlan || status.startsWith('incomplete')) return
    // These must be in the store before this runs; otherwise they are missing from the activity
    // and the achievements.
    const ofPrograms = demo.store.CalEvents.find({ clientId: client._id, programOrigin: { $ne: null } })
    const own = [...training(demo, client, place), ...checks(demo, client), ...extras(demo, client, place)]
    addTasks(demo, own)
    const tasks = [...own, ...ofPrograms.filter(({ type }) => type !== 'programMsg')]
    // A client may have nothing done, and the maximum of an empty list would be no valid date,
    // hence the check on the length.
    const done = tasks.filter(({ completed }) => completed).map(({ date }) => date.getTime())
    // The clock is set to the last finished task, so the client seems active then and not at the
    // moment the demo was filled.
    if (done.length > 0) noteActivity({ ...demo, now: new Date(Math.max(...done)) }, client._id)
    // Each finished workout is reported with its own date as the present and the running total, so
    // the third one passes 3.
    tasks
      .filter(({ type, completed }) => type === 'workout' && completed)
      .forEach(({ date }, before) =>
        awardAchievements({ ...demo, now: date }, client._id, 'workout', before + 1),
      )
  })
}

function placed({ _id, subscriptionData }: Client, title: string, date: Date, now: Date) {
  // A week ahead of the task, but not in the future: a task in 3 days was made 4 days ago, one in
  // 30 days is made now.
  const createdAt = new Date(Math.min(date.getTime() - 7 * dayMs, now.getTime()))
  // The first collaborator plans the tasks if there is one, otherwise the professional the client
  // belongs to.
  const professionalId = subscriptionData.collaboratorId?.[0] ?? subscriptionData.professionalId
  return { clientId: _id, professionalId, title, date, createdAt, updatedAt: date < now ? date : createdAt }
}

function* training({ store, day, now }: Demo, client: Client, place: number): Generator<NewTask> {
  const { professionalId: team, ended_at, archivedAt } = client.subscriptionData
  const habit = habitOf(client.tags)
  const library = store.Workouts.find({ team })
  // The team needs at least one workout in its library, as the first one stands in for a missing
  // name.
  const workouts = habit.workouts.map((name) => library.find((one) => one.name === name) ?? library[0]!)
  const activity = store.Cardio.get(habit.cardio.id)!
  const video = store.VideoSessions.findOne({ team, name: habit.video })
  // Some have nothing planned ahead: the home page reminds their coach.
  const end = ended_at ?? archivedAt ?? day(place % 9 === 5 ? -1 : daysAhead)
  // The share of past tasks that get done: 0.9 for the first client, between 0.4 and 0.99 for the
  // others. The second has 0.4 + 0.29 = 0.69.
  const diligence = place === 0 ? 0.9 : 0.4 + ((place * 29) % 60) / 100
  // The days of a week from Sunday: W is a workout, C cardio, V a video. Every second client is a day later.
  const week = place % 6 === 0 ? '-WCW-WV' : '-W-W-C-'
  // Advances only when a workout is really planned, so days that are passed over don't break the
  // rotation.
  let turn = 0

  for (let offset = -daysBack; offset <= daysAhead; offset++) {
    const date = day(offset)
    // The 7 keeps the index from going negative: for every second client, Sunday gives (0 + 7 - 1)
    // % 7 = 6, the letter of Saturday.
    const kind = week[(date.getDay() + 7 - (place % 2)) % 7]
    if (kind === '-' || date < client.createdAt || date > end) continue
    // A program brings its own tasks. Its end date is exclusive, so ordinary training resumes on
    // that day.
    if (client.programs?.some(({ startDate, endDate }) => date >= startDate && date < endDate)) continue
    // Today's task is still open. The luck below swaps the two arguments, so how well a task goes
    // is not tied to whether it was done.
    const completed = offset < 0 && chance(place, offset) < diligence
    // Grows by a fifth of a per cent a day: a man starts at 1.3 × 0.818, about 1.06, and reaches
    // 1.3 today.
    const strength = (client.personalData.gender === 'male' ? 1.3 : 0.9) * (1 + offset / 500)
    const occasion: Occasion = { date, luck: chance(offset, place), strength }
    const common = (title: string) => ({ ...placed(client, title, date, now), completed })

    if (kind === 'W') {
      const { _id, name, description, mode, exercises } = workouts[turn++ % workouts.length]!
      const workout = { _id, name, description, mode, exercises }
      yield {
        ...common(name),
        type: 'workout',
        workout: completed ? doneWorkout(workout, occasion) : workout,
      }
    } else if (kind === 'C') {
      const { objective, minutes, speed } = habit.cardio
      yield {
        ...common(inLanguage(activity.name, 'es')),
        type: 'cardio',
        cardioLibraryId: activity._id,
        cardioText: objective,
        image: activity.image,
        ...(completed && { resultCardio: doneCardio(occasion, minutes, speed) }),
      }
    } else if (video) {
      yield {
        ...common(video.name),
        type: 'videoSession',
        videoSessionId: video._id,
        url: video.url,
        description: video.description,
        ...(completed && { resultCardio: doneCardio(occasion, 15) }),
      }
    }
  }
}

/** The measurements in a client's file were asked for, and so are the next. */
function* checks({ day, now }: Demo, client: Client): Generator<NewTask> {
  const { ended_at, archivedAt } = client.subscriptionData
  if (ended_at ?? archivedAt) return
  const asked = (date: Date) => ({
    ...placed(client, 'Medidas corporales', date, now),
    type: 'bodyStats' as const,
  })
  // Older measurements stay in the client's file but get no task, as the calendar begins 91 days
  // back.
  for (const result of client.evolution?.checks ?? []) {
    if (result.date >= day(-daysBack)) yield { ...asked(noonOf(result.date)), completed: true, result }
  }
  if (client.tags?.includes('vip')) yield* [asked(day(4)), asked(day(18))]
}

function* extras({ day, now }: Demo, client: Client, place: number): Generator<NewTask> {
  if (!client.tags?.includes('vip')) return
  yield { ...placed(client, 'Fotos de progreso', day(4), now), type: 'bodyPhoto' }
  // At 8 in the morning of day 17, because its text announces the measurement of day 18.
  yield {
    ...placed(client, 'Mensaje programado', day(17, 8), now),
    type: 'programMsg',
    msgText: `Buenos días, ${client.personalData.name}. Mañana toca medirse: en ayunas, como siempre.`,
  }
  // Between 6 and 10 days ago, depending on the place. The professional set here overrides the
  // collaborator that the shared fields may have chosen.
  yield {
    ...placed(client, 'Ruta por la sierra', day(-6 - (place % 5)), now),
    professionalId: client.subscriptionData.professionalId,
    type: 'registerActivity',
    completed: true,
    payload: {
      details: 'Con amigos, hasta el mirador. Las bajadas, con cuidado.',
      effort: 6,
      distance: 11.4,
      steps: 16_200,
      calories: 780,
      timeHour: '3',
      timeMinute: '10',
      timeSecond: '',
    },
  }
}

/** The same for the photos, which are handed in last of all. */
export function fillPhotoChecks(demo: Demo): void {
  for (const client of demo.store.Clients.all()) {
    // The same limit as for the measurements, so no photo task precedes the rest of the calendar.
    const recent = (client.evolution?.photos ?? []).filter(({ date }) => date >= demo.day(-daysBack))
    const tasks = recent.map((photo): NewTask => ({
      ...placed(client, 'Fotos de progreso', noonOf(photo.date), demo.now),
      type: 'bodyPhoto',
      completed: true,
      photo,
    }))
    addTasks(demo, tasks)
  }
}

/**
 * Measurements and photos carry a day as midnight UTC. Its UTC parts are read and noon is set in
 * local time; taking the moment as it is would show the day before in zones west of UTC.
 */
const noonOf = (day: Date) => new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate(), 12)

/** From 0 to 1; it looks like chance, and is the same each time. */
const chance = (a: number, b: number) => Math.abs(Math.sin(a * 12.9898 + b * 78.233) * 43_758.5453) % 1

/*
 * Fills the agenda of the demo teams with classes, meetings, reminders and private events around
 * the current week. The entries are made by calling the backend's own methods through `demo.as`,
 * as a member at a past moment, so each is planned before it takes place. `dateOf` turns a week
 * and a slot into a date. Clients, tags and session types are looked up in the store, so they have
 * to be there first.
 */
import type { Methods, Professional } from '@/records'
import { busy, wholeDay } from '@/records/agenda'
import { keepAllBirthdays } from '@backend/areas/planning/birthdays'
import type { Demo } from '@backend/demo'

type Member = keyof Demo['teams']

/** Weekday from Monday (0), hour and minute. */
type Slot = [weekday: number, hour: number, minute?: number]

/**
 * One weekly class, which `fillCourse` repeats for each entry of `weeks`.
 */
interface Course {
  by: Member
  title: string
  type: string
  at: Slot
  minutes: number
  /** A room, or a link. */
  where: string
  /**
   * Names looked up among the clients of the team, where one that is not found is left out. An
   * empty list takes up to two of the team's clients instead.
   */
  clients: string[]
  /** Clients may book it; 0 is any number. */
  places?: number
  /**
   * The name of a tag that the team must already have, since its id is read without a check.
   * Without a tag the class is sent as `public`.
   */
  tag?: string
  details?: string
}

// prettier-ignore
const courses: Course[] = [
  { by: 'coach', title: 'Yoga de mañana', type: 'Yoga', at: [0, 9], minutes: 60, where: 'Sala grande', places: 10,
    clients: ['Leonie', 'Marlene', 'Charlotte', 'Paula', 'Núria', 'Greta'], details: 'Trae tu esterilla y ropa cómoda.' },
  { by: 'coach', title: 'Personal: Charlotte', type: 'Personal training', at: [1, 11], minutes: 60, where: 'Sala de fuerza',
    clients: ['Charlotte'] },
  { by: 'coach', title: 'Pilates', type: 'Pilates', at: [2, 10], minutes: 50, where: 'Sala pequeña', places: 4,
    tag: 'espalda sana', clients: ['Paula', 'Carmen', 'Tomás'] },
  { by: 'coach', title: 'Movilidad online', type: 'Mobility', at: [3, 19], minutes: 45, places: 0,
    where: 'https://meet.estudionorte.test/movilidad', clients: ['Eva', 'Greta', 'Sophie', 'Irene'] },
  { by: 'coach', title: 'Fuerza en grupo', type: 'Training', at: [4, 17, 30], minutes: 75, where: 'Sala de fuerza', places: 4,
    clients: ['Hugo', 'Irene', 'Pablo', 'Marcos'] },
  { by: 'trainer', title: 'HIIT', type: 'HIIT', at: [1, 18], minutes: 45, where: 'Sala grande', places: 8,
    clients: ['Pablo', 'Felix', 'Marcos', 'Ainhoa', 'Irene'] },
  { by: 'trainer', title: 'Rodaje largo', type: 'Training', at: [5, 9, 30], minutes: 90, where: 'Entrada del parque',
    places: 12, tag: 'running', clients: ['José', 'Ainhoa', 'Adrián'] },
  { by: 'rival', title: 'Boxing basics', type: 'Boxing', at: [2, 18], minutes: 60, where: 'The ring', places: 8, clients: [] },
]

/** Counted from this one. */
const weeks = [-3, -2, -1, 0, 1, 2, 3, 4]

/** A studio's week, with what is over and what is to come. */
export function fillAgenda(demo: Demo): void {
  for (const course of courses) fillCourse(demo, course)
  fillMeetings(demo)
  fillRemindersAndPrivateEvents(demo)
  keepAllBirthdays(demo)
}

/**
 * On a Wednesday `sinceMonday` is 2, so week 1 with the slot [0, 9] gives 7 + 0 - 2 = 5 days from
 * today, the next Monday at nine.
 */
function dateOf({ day, now }: Demo, week: number, [weekday, hour, minute = 0]: Slot): Date {
  // `getDay` counts from Sunday as 0; adding 6 modulo 7 makes Monday 0 and Sunday 6.
  const sinceMonday = (now.getDay() + 6) % 7
  return new Date(day(7 * week + weekday - sinceMonday, hour).getTime() + minute * 60_000)
}

/**
 * A member without `teamProfessional` leads a team of his own, whose id is his own id.
 */
const teamOfMember = ({ _id, subscriptionData }: Professional) => subscriptionData.teamProfessional ?? _id

function fillCourse(
  demo: Demo,
  { by, title, type, at, minutes, where, clients, places, tag, details }: Course,
) {
  const { store, teams, now } = demo
  const team = teamOfMember(teams[by])
  const ours = { 'subscriptionData.professionalId': team }
  const named = store.Clients.find({ ...ours, 'personalData.name': { $in: clients } })
  const participants = (clients.length > 0 ? named : store.Clients.find(ours, { limit: 2 })).map(
    ({ _id }) => _id,
  )
  // Marks the eight sessions as one series, and is how they are found again below.
  const repeatSession = `sesionRepeat_${demo.newId()}`
  // The earliest class can lie 27 days back (three weeks, and a Monday seen from a Sunday), so a
  // call made 30 days ago still plans it ahead. A `places` of 0 is sent as an empty limit, while a
  // missing one also makes the class not public.
  demo.as(teams[by], demo.day(-30, 10)).call('createMeetingMasive', {
    _tagsSelected: tag ? [store.Tags.findOne({ team, name: tag })!._id] : 'public',
    _tagsLogic: 'or',
    _liveSessionPayload: {
      ...{ title, details, participants, repeatSession },
      ...(where.startsWith('https')
        ? { sessionType: 'online', url: where, sessionSource: 'live' }
        : { sessionType: 'face2face', location: where }),
      duration: minutes,
      categorySession: store.SessionTypes.findOne({ team, 'name.default': type }),
      public: places !== undefined,
      limit: places || '',
    },
    _dateTimeArray: weeks.map((week) => dateOf(demo, week, at)),
  })

  // Sorted by date, so that `turn` counts from the oldest class and the absences below come out
  // the same each time.
  store.LiveSessions.find({ repeatSession, date: { $lt: now } }, { sort: { date: 1 } }).forEach(
    (session, turn) => {
      const after = demo.as(teams[by], session.date)
      participants.forEach((clientId, place) => {
        // The absent place moves down by one with each class: the sixth client misses the first,
        // the fifth misses the second. With four clients nobody is absent before the third.
        const assistance = (place + turn) % 6 !== 5
        after.call('assistanceSessionBooked', {
          _sessionId: session._id,
          clientId,
          participants: [{ clientId, assistance }],
        })
      })
    },
  )

  // Somebody can't make it next week.
  const next = store.LiveSessions.findOne({ repeatSession, date: dateOf(demo, 1, at) })!
  // The cancellation is dated by the weekday of the class: yesterday at 16:00 for a Monday class,
  // two days ago for a Tuesday one. It takes the first client in the order of the store, not of
  // the course's list.
  if (participants.length > 4)
    demo
      .as(teams[by], demo.day(-1 - at[0], 16))
      .call('cancelLiveSessionClientVoucher', next._id, participants[0]!)
}

function fillMeetings(demo: Demo): void {
  const { coach, trainer, nutritionist, rival } = demo.teams
  // Dated 30 days back for the same reason as the classes, since the team meeting also begins
  // three weeks ago.
  const meet = (owner: Professional, meeting: Parameters<Methods['createCalEventProf']>[0]) =>
    demo.as(owner, demo.day(-30)).call('createCalEventProf', meeting, owner._id)
  const inOffice = { sessionType: 'face2face', location: 'Oficina' } as const
  // Made once outside the loop, so that the weekly team meetings share one mark and form a series.
  const repeatEvent = demo.newId()
  for (const week of weeks) {
    meet(coach, {
      ...{
        ...inOffice,
        repeatEvent,
        title: 'Reunión de equipo',
        details: 'Altas, bajas y la semana que viene.',
      },
      ...{ date: dateOf(demo, week, [0, 13]), duration: 45, participants: [trainer._id, nutritionist._id] },
    })
  }
  meet(nutritionist, {
    ...{ ...inOffice, title: 'Revisar menús del reto', participants: [trainer._id] },
    ...{ date: dateOf(demo, 0, [3, 12]), duration: 60 },
  })
  meet(coach, {
    title: 'Curso de primeros auxilios',
    date: dateOf(demo, 1, [5, 9]),
    duration: wholeDay,
    visibilityPublic: true,
  })
  meet(rival, { title: 'Landlord', date: dateOf(demo, 1, [1, 10]), duration: 30, visibilityPublic: false })
}

function fillRemindersAndPrivateEvents(demo: Demo): void {
  const { coach, trainer, nutritionist, rival } = demo.teams
  // Twenty days back is enough here: the earliest entry is in week -2 on a Thursday, at most 17
  // days ago.
  const as = (member: Professional) => demo.as(member, demo.day(-20))
  for (const [member, title, week, weekday] of [
    [coach, 'Pedir bandas nuevas', -1, 2],
    [coach, 'Enviar facturas', 0, 4],
    [trainer, 'Revisar las máquinas', 1, 0],
    [rival, 'Order chalk', 0, 3],
  ] as const) {
    // A reminder takes the whole day and has no length. Noon keeps it away from both ends of that
    // day.
    const reminder = { title, date: dateOf(demo, week, [weekday, 12]), duration: 0, allDay: true }
    as(member).call('createReminder', { reminder })
  }
  for (const [member, title, week, at, duration, hidden] of [
    [coach, 'Dentista', 0, [2, 16], 60, true],
    [coach, 'Comida con Ana', -2, [3, 14], 90, true],
    [trainer, 'Fisioterapeuta', 0, [3, 10], 60, true],
    [nutritionist, 'Congreso de nutrición', 0, [4, 9], 240, false],
    [rival, 'School run', 0, [1, 15], 45, true],
  ] as const) {
    // A hidden event gets `busy` as its public name, and the others show their own title. The slot
    // is spread into a new array because `as const` makes it readonly, which `Slot` is not.
    const event = { title, date: dateOf(demo, week, [...at]), duration, publicName: hidden ? busy : title }
    as(member).call('createPrivateEvent', event)
  }
}

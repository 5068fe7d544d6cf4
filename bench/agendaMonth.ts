/*
 * Measures how long the backend takes to send a month of a team's agenda. The store is filled with
 * twelve equally full months before the backend is used, then each month is asked for once through
 * four publications together. `timeUntilSent` gives its figures directly and not as a promise, so
 * the months run one after another.
 */
import { busy } from '@/records/agenda'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import type { Row } from './measure'
import { both, timeUntilSent } from './sending'

const number = 2000
const members = ['coach', ...Array.from({ length: 9 }, (_, place) => `member${place}`)]
/** Every run asks for another month, so that none gains from what an earlier run has left in memory. */
const months = Array.from({ length: 12 }, (_, month) => month)
/**
 * Day 0 is the last day of the month before: `dayOf(1, 0, 23)` is 31 January at 23:00, which ends
 * the period that `dayOf(0, 1)` begins.
 */
const dayOf = (month: number, day: number, hour = 0) => new Date(Date.UTC(2040, month, day, hour))
const publications = ['LiveSessions', 'CalEventsProf', 'RemindersProf', 'PrivateEventsProf']

/** Seven of ten items are sessions, with six clients each. */
function addItem({ store, now, newId }: Context, month: number, place: number): void {
  // Ten items in a row share an owner, so every member gets each kind. Place 25 gives
  // `members[2]`, which is member1, a session (25 % 10 is 5) and day 27 (2 + 25).
  const owner = members[Math.floor(place / 10) % members.length]!
  const item = {
    ...{ _id: newId(), title: 'Morning yoga', details: 'Bring your mat.', owner, team: 'coach' },
    ...{
      date: dayOf(month, 2 + (place % 26), 12),
      duration: 60,
      allDay: false,
      removed: false,
      createdAt: now,
    },
  }
  if (place % 10 === 0) return void store.CalEventsProf.insert({ ...item, participants: members.slice(0, 3) })
  if (place % 10 === 1)
    return void store.Reminders.insert({ ...item, participants: [], professionals: [owner] })
  if (place % 10 === 2) return void store.PrivateEvents.insert({ ...item, publicName: busy })
  // The six clients are fresh ids without client records of their own.
  const participants = Array.from({ length: 6 }, newId)
  const booking = { canceled: false, bookedBy: 'client', bookedDate: now } as const
  store.LiveSessions.insert({
    ...{ ...item, participants, sessionType: 'face2face', public: true, limit: 10, tags: 'public' },
    categorySession: { _id: 'yoga', name: { default: 'Yoga' }, color: 'type-custom_3' },
    participantsLog: participants.map((clientId) => ({ clientId, ...booking })),
    clientsQueue: [],
  })
}

export async function agendaMonthRows(): Promise<Row[]> {
  const backend = await startTestBackend((context) => {
    for (const name of members) addStaff(context, name, name === 'coach' ? {} : { leader: 'coach' })
    for (const month of months) for (let place = 0; place < number; place++) addItem(context, month, place)
  })
  try {
    const runs = months.map((month) =>
      timeUntilSent(
        backend.service,
        publications.map((name) => [`all${name}ByMonth`, dayOf(month, 1), dayOf(month + 1, 0, 23), members]),
        number,
      ),
    )
    return [{ name: `A month of ${number} items of a team of ten is sent (goal: 20 ms)`, result: both(runs) }]
  } finally {
    await backend.stop()
  }
}

/*
 * Fills the demo with offers of appointments, bookings and a waiting list. It goes through the
 * backend's own methods, called as the professional or client concerned, so the demo data obey the
 * same rules as real use. Each offer is published first; then its clients book one after another,
 * each taking the first slot still free. Professionals, clients, session types and group sessions
 * must already be in the store, because they are looked up there.
 */
import { bookingPreferencesOf, type Client } from '@/records'
import type { AvailabilitySlot } from '@/records/agenda'
import { freeSlots } from '@/records/booking'
import type { Demo } from '@backend/demo'

interface Offer {
  by: keyof Demo['teams']
  title: string
  details?: string
  /**
   * The default name of a session type, which must exist in the owner's team.
   */
  type: string
  /** A room, or a link. */
  where: string
  minutes: number
  /**
   * Minutes kept free after each appointment; left out, there is no buffer.
   */
  after?: number
  useVoucher?: boolean
  /** Days of the week: 0 is Monday. */
  weekdays: number[]
  /**
   * The same hours apply to each of the chosen weekdays.
   */
  hours: AvailabilitySlot[]
  /** First names of those who have booked. */
  clients: string[]
}

// prettier-ignore
const offers: Offer[] = [
  { by: 'coach', title: 'Entrenamiento personal', details: 'Una sesión a tu medida, a solas en la sala de fuerza.',
    type: 'Personal training', where: 'Sala de fuerza', minutes: 50, after: 10, useVoucher: true, weekdays: [0, 1, 2, 3, 4],
    hours: [{ start: '08:00', end: '12:00' }, { start: '15:00', end: '17:00' }], clients: ['Eva', 'Sergio'] },
  { by: 'trainer', title: 'Revisión de técnica', details: 'Por videollamada. Ten a mano un vídeo de tus últimas series.',
    type: 'Training', where: 'https://meet.estudionorte.test/tecnica', minutes: 30, weekdays: [1, 3],
    hours: [{ start: '16:00', end: '20:00' }], clients: ['Pablo', 'Ainhoa'] },
  { by: 'rival', title: 'Pad work', type: 'Boxing', where: 'The ring', minutes: 45, weekdays: [0, 4],
    hours: [{ start: '17:00', end: '20:00' }], clients: [] },
]

const dayNames = ['Lunes', 'Martes', 'Miércoles', 'Jueves', 'Viernes', 'Sábado', 'Domingo']

/** Offers with some appointments, and people waiting for the next session that is full. */
export function fillBookings(demo: Demo): void {
  for (const offer of offers) fillOffer(demo, offer)

  const { store, now, teams } = demo
  // Takes the earliest such session after day 1. It has to be full already, since
  // `joinWaitingList` refuses when there is a free place.
  const full = store.LiveSessions.findOne(
    { team: teams.coach._id, title: 'Fuerza en grupo', date: { $gt: demo.day(1) } },
    { sort: { date: 1 } },
  )!
  for (const client of clientsCalled(demo, ['Sergio', 'Carmen']))
    demo.as(client, now).call('joinWaitingList', full._id)
}

/**
 * Finds clients of the coach only, also for offers of his trainer. They come in the order of the
 * store, not of `names`, and a name that isn't found is passed over.
 */
const clientsCalled = ({ store, teams }: Demo, names: string[]): Client[] =>
  store.Clients.find({
    'subscriptionData.professionalId': teams.coach._id,
    'personalData.name': { $in: names },
  })

function fillOffer(
  demo: Demo,
  { by, type, where, minutes, after, weekdays, hours, clients, ...about }: Offer,
) {
  const { store, day, now } = demo
  const owner = demo.teams[by]
  // A leader has no `teamProfessional`, so his own id is that of the team.
  const team = owner.subscriptionData.teamProfessional ?? owner._id
  // Published as if a week ago. The 60 days run from then, so the offer lasts until day 53.
  const _id = demo.as(owner, day(-7)).call('createAppointment', {
    appointment: {
      ...about,
      ...(where.startsWith('https')
        ? { sessionType: 'online', url: where, sessionSource: 'live' }
        : { sessionType: 'face2face', location: where }),
      owner: owner._id,
      categorySession: store.SessionTypes.findOne({ team, 'name.default': type })!,
      date: { type: 'nextDays', days: 60, dates: { startDate: day(-7), endDate: day(53) } },
      duration: { number: minutes, prev: 'minutes', type: 'preset' },
      durationAfter: after ? { number: after, prev: 'minutes', type: 'preset' } : undefined,
      slots: dayNames.map((name, position) => {
        // All seven days are sent; those not chosen are marked as such and have no hours.
        const selected = weekdays.includes(position)
        return { position, name, selected, slots: selected ? hours : [] }
      }),
    },
  })

  const preferences = bookingPreferencesOf(store.Professionals.get(team))
  clientsCalled(demo, clients).forEach((client, place) => {
    // Asked anew for each client, so that `taken` includes what the clients before him have
    // booked.
    const { offer, zone, taken } = demo.as(client).call('offerToBook', _id)!
    // Spreads the bookings: the first client looks from day 2 on, the second from day 4, both up
    // to day 14.
    const later = { start: day(2 + 2 * place, 0), end: day(14) }
    const [_dateTime] = freeSlots(offer, { zone, taken, preferences, now }, later)
    demo.as(client).call('createMeeting', { _liveSessionPayload: offer, _dateTime: _dateTime! })
  })
}

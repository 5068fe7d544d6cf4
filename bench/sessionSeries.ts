import { getArrayDatesRepetition } from '@/records/planning'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'

const zone = 'Europe/Madrid'
const participants = Array.from({ length: 30 }, (_, i) => `client${i}`)

function fill(context: Context): void {
  addStaff(context, 'coach')
  for (const _id of participants) {
    addClientOf(context, 'coach', _id)
  }
}

/** The time from the call to its answer, which includes bookings, tasks and mails. */
export async function sessionSeriesRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    const tomorrow = new Date(Date.now() + 86_400_000)
    const weekDays = Array.from({ length: 7 }, (_, day) => day === tomorrow.getDay())
    const _dateTimeArray = getArrayDatesRepetition(1, 52, weekDays, tomorrow, zone)
    const [stored, moved]: [number[], number[]] = [[], []]
    for (const repeatSession of ['a', 'b', 'c']) {
      const _liveSessionPayload = {
        title: 'Yoga',
        duration: 60,
        sessionType: 'face2face',
        participants,
        repeatSession,
      } as const
      stored.push(
        await timed(() => page.call('createMeetingMasive', { _liveSessionPayload, _dateTimeArray })),
      )
      const first = backend.service.records.LiveSessions.findOne({ repeatSession }, { sort: { date: 1 } })!
      const payloadSession = { time: '19:30', timeZone: zone, diffHours: 24 * 60 }
      moved.push(
        await timed(() =>
          page.call('updateRepeatSessions', { liveSessionId: first._id, repeatSession, payloadSession }),
        ),
      )
    }
    return [
      {
        name: 'A weekly series of a year is stored for 30 clients (goal 500 ms)',
        result: shown(median(stored)),
      },
      { name: 'The whole series moves to another day and hour', result: shown(median(moved)) },
    ]
  } finally {
    await backend.stop()
  }
}

import { fullName, isActiveClient, type Client } from '@/records'
import type { Reminder } from '@/records/agenda'
import { clockIn } from '@/records/figures/dates'
import { same } from '@/store'
import { job, type Context } from '@backend/engine'

/**
 * Brings a client's birthdays on the agenda in line with the client's record. Call it after changing what they show.
 */
export function keepBirthdays({ store, now, newId }: Context, clientId: string): void {
  const client = store.Clients.get(clientId)
  const stored = store.Reminders.find({ 'payload._id': clientId })
  const wanted = client && isActiveClient(client) ? birthdaysOf(client, now) : []
  const fits = (reminder: Reminder, birthday: Birthday) => same(reminder, { ...reminder, ...birthday })

  for (const reminder of stored) {
    if (!wanted.some((birthday) => fits(reminder, birthday))) store.Reminders.remove(reminder._id)
  }
  for (const birthday of wanted) {
    if (!stored.some((reminder) => fits(reminder, birthday)))
      store.Reminders.insert({ ...birthday, _id: newId(), createdAt: now })
  }
}

export function keepAllBirthdays(context: Context): void {
  for (const { _id } of context.store.Clients.find({})) keepBirthdays(context, _id)
}

/** Each new year, the birthday of the year after it is added. */
export const renewBirthdays = job({ every: 'day', run: keepAllBirthdays })

type Birthday = Omit<Reminder, '_id' | 'createdAt'>

/**
 * The client's birthdays of last year, this year and the next, for the leader and everybody who looks after the
 * client.
 */
function birthdaysOf(client: Client, now: Date): Birthday[] {
  const { birthdate } = client.personalData
  const { professionalId: team, collaboratorId = [] } = client.subscriptionData
  if (!birthdate) return []
  const name = fullName(client)
  return [-1, 0, 1].map((years) => ({
    type: 'birthday',
    title: name,
    owner: team,
    team,
    // The 29th of February becomes the 28th.
    date: clockIn('UTC', birthdate)
      .year(now.getUTCFullYear() + years)
      .startOf('day')
      .toDate(),
    duration: 0,
    allDay: true,
    removed: false,
    participants: [],
    professionals: [...new Set([team, ...collaboratorId])],
    payload: {
      _id: client._id,
      name,
      archived: false,
      ...(client.imgId && { imgId: client.imgId }),
    },
  }))
}

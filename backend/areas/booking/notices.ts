import { bookingPreferencesOf, fullName } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { clockIn, dayText } from '@/records/figures/dates'
import { zoneShownTo } from '@/records/planning'
import { dailyRation, senderOf } from '@backend/access'
import { mailClients } from '@backend/areas/agenda/writing/mails'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { job, mailsIn, minuteMs } from '@backend/engine'
import { preferencesAround, type Booking } from './access'

const mail = mailsIn({
  en: {
    booked: {
      SUBJECT: '__client__ has booked “__title__”',
      TEXT: 'Hello __name__,\n\n__client__ has booked “__title__” (__day__ at __hour__). It is in your agenda.\n\nQuelvo',
    },
    cancelled: {
      SUBJECT: '__client__ has cancelled “__title__”',
      TEXT: 'Hello __name__,\n\n__client__ will not come to “__title__” on __day__ at __hour__. Your agenda is up to date.\n\nQuelvo',
    },
  },
  es: {
    booked: {
      SUBJECT: '__client__ ha reservado «__title__»',
      TEXT: 'Hola, __name__:\n\n__client__ ha reservado «__title__» del __day__ a las __hour__. Ya está en tu agenda.\n\nQuelvo',
    },
    cancelled: {
      SUBJECT: '__client__ ha cancelado «__title__»',
      TEXT: 'Hola, __name__:\n\n__client__ no irá a «__title__» el __day__ a las __hour__. Tu agenda ya está al día.\n\nQuelvo',
    },
  },
  de: {
    booked: {
      SUBJECT: '__client__ hat „__title__“ gebucht',
      TEXT: 'Hallo __name__,\n\n__client__ hat „__title__“ gebucht: __day__, __hour__ Uhr. Die Buchung steht in deiner Agenda.\n\nQuelvo',
    },
    cancelled: {
      SUBJECT: '__client__ hat „__title__“ storniert',
      TEXT: 'Hallo __name__,\n\n__client__ kommt am __day__ um __hour__ Uhr nicht zu „__title__“. Deine Agenda ist schon aktualisiert.\n\nQuelvo',
    },
  },
})

/** Somebody may book and cancel all day long. */
const newsOfClient = dailyRation('booking news of', 50, 'too-many-mails')

/** Tells whoever runs the session, where the team has asked for that. */
export function tellOwner(context: Booking, news: 'booked' | 'cancelled', session: LiveSession): void {
  const { store, client, team } = context
  const { bookSessionNotify, cancelSessionNotify } = preferencesAround(context)
  const owner = store.Professionals.get(session.owner)
  const account = store.Users.get(owner?.userId)
  if (!owner || !account || !(news === 'booked' ? bookSessionNotify : cancelSessionNotify)) return
  const clock = clockIn(zoneShownTo(owner, store.Professionals.get(team)), session.date)
  const language = account.profile.language ?? context.language
  const [day, hour] = [dayText(language, clock), clock.format('HH:mm')]
  const words = mail(language, news, {
    name: owner.personalData.name,
    client: fullName(client),
    title: session.title,
    day,
    hour,
  })
  if (!newsOfClient.allows(context, client._id)) return
  context.mail({ to: account.emails[0]!.address, sender: senderOf(context), ...words })
  pushSessionNews(context, owner, `${day}, ${hour}`, words.subject)
}

/** Each hour looks at the next stretch of an hour, so a session is told of once: 30 to 90 minutes ahead. */
export const tellOfComingSessions = job({
  every: 'hour',
  lateByMs: 30 * minuteMs,
  run(context) {
    const { store, now } = context
    const ahead = (minutes: number) => new Date(now.getTime() + minutes * minuteMs)
    const date = { $gte: ahead(30), $lt: ahead(90) }
    for (const leader of store.Professionals.find({ 'subscriptionData.teamProfessional': null })) {
      if (!bookingPreferencesOf(leader).startSessionNotify) continue
      const sessions = store.LiveSessions.find({ team: leader._id, date, removed: false })
      mailClients(context, 'starting', sessions, ({ participants }) => participants)
    }
  },
})

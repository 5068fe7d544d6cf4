import { bookingPreferencesOf, fullName, type Client } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { clockIn, dayText } from '@/records/figures/dates'
import { zoneShownTo } from '@/records/planning'
import { dailyRation, senderOf } from '@backend/access'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { mailsIn, type Context } from '@backend/engine'
import { untilBegun } from './clientMails'
import type { Change } from './clients'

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
    given: {
      SUBJECT: 'You are in charge of “__title__”',
      TEXT: 'Hello __name__,\n\n“__title__” (__day__ at __hour__) is now yours. It is in your agenda.\n\nQuelvo',
      TEXT_plural:
        'Hello __name__,\n\n__count__ sessions are now yours, the first of them “__title__” (__day__ at __hour__). They are in your agenda.\n\nQuelvo',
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
    given: {
      SUBJECT: 'Llevas «__title__»',
      TEXT: 'Hola, __name__:\n\nahora llevas tú «__title__» (__day__ a las __hour__). Ya está en tu agenda.\n\nQuelvo',
      TEXT_plural:
        'Hola, __name__:\n\nahora llevas tú __count__ sesiones; la primera es «__title__» (__day__ a las __hour__). Ya están en tu agenda.\n\nQuelvo',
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
    given: {
      SUBJECT: 'Du leitest jetzt „__title__“',
      TEXT: 'Hallo __name__,\n\n„__title__“ leitest jetzt du: __day__, __hour__ Uhr. Die Einheit steht in deiner Agenda.\n\nQuelvo',
      TEXT_plural:
        'Hallo __name__,\n\n__count__ Einheiten leitest jetzt du, als erste „__title__“: __day__, __hour__ Uhr. Sie stehen in deiner Agenda.\n\nQuelvo',
    },
  },
})

/** Somebody may book and cancel all day long. */
const newsFrom = dailyRation('booking news of', 50, 'too-many-mails')

/** Whoever runs a session hears which clients book and cancel, where his team has asked for that. */
export function tellOwner(context: Context, client: Client, before: LiveSession, session: LiveSession): void {
  const [had, has] = [before, session].map(({ participants }) => participants.includes(client._id))
  if (had === has) return
  const wants = bookingPreferencesOf(context.store.Professionals.get(session.team))
  if (!(has ? wants.bookSessionNotify : wants.cancelSessionNotify)) return
  if (newsFrom.allows(context, client._id))
    write(context, has ? 'booked' : 'cancelled', [session], fullName(client))
}

/** Of the sessions that a colleague has made over to them. */
export function tellNewOwners(context: Context, changes: Change[]): void {
  const given = new Map<string, LiveSession[]>()
  for (const { known, session } of changes) {
    const { owner, removed, date } = session
    if (owner !== known.owner && owner !== known.takenBy && !removed && date > context.now)
      given.set(owner, [...(given.get(owner) ?? []), session])
  }
  for (const [owner, sessions] of given)
    if (newsFrom.allows(context, owner)) write(context, 'given', sessions)
}

/** To the owner of the sessions, with the first of them. */
function write(
  context: Context,
  news: Parameters<typeof mail>[1],
  sessions: LiveSession[],
  client?: string,
): void {
  const { store } = context
  const first = sessions.reduce((a, b) => (b.date < a.date ? b : a))
  const owner = store.Professionals.get(first.owner)
  const account = store.Users.get(owner?.userId)
  if (!owner || !account) return
  const clock = clockIn(zoneShownTo(owner, store.Professionals.get(first.team)), first.date)
  const language = account.profile.language ?? context.language
  const [day, hour] = [dayText(language, clock), clock.format('HH:mm')]
  const about = { client, title: first.title, day, hour, count: sessions.length }
  const words = mail(language, news, { name: owner.personalData.name, ...about })
  const until = untilBegun(context, sessions)
  context.mail({ to: account.emails[0]!.address, sender: senderOf(context), ...words, until })
  pushSessionNews(context, owner, `${day}, ${hour}`, words.subject)
}

/*
 * Tells clients that sessions are called off or that a full session has room again, by mail and
 * then by push. The two exported functions decide who is concerned and by which sessions; `write`
 * does the rest for one client at a time, in his language and time zone. `mailFreePlace` needs the
 * session as it was and as it is, because only the difference is news.
 */
import { endOf, freePlaces, type LiveSession } from '@/records/agenda'
import { clockIn, dayText } from '@/records/figures/dates'
import { notifyClient, senderOf } from '@backend/access'
import { zoneShownToClient } from '@backend/areas/accounts/whereabouts'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { mailsIn, type Context } from '@backend/engine'

/**
 * The names between double underscores are the keys that `write` fills in, so renaming one means
 * changing it there and in every language.
 */
const mail = mailsIn({
  en: {
    calledOff: {
      SUBJECT: 'Cancelled: __title__',
      TEXT: 'Hello __name__,\n\n“__title__” will not take place on these dates:\n\n__dates__\n\nYour calendar is up to date.\n\n__professional__',
    },
    freePlace: {
      SUBJECT: 'A place is free: __title__',
      TEXT: 'Hello __name__,\n\nA place has become free in “__title__” (__dates__). It goes to whoever books first:\n\n__link__\n\n__professional__',
      BUTTON: 'Book the place',
    },
  },
  es: {
    calledOff: {
      SUBJECT: 'Cancelada: __title__',
      TEXT: 'Hola, __name__:\n\nSe ha cancelado «__title__» en estas fechas:\n\n__dates__\n\nTu calendario ya está al día.\n\n__professional__',
    },
    freePlace: {
      SUBJECT: 'Hay una plaza libre: __title__',
      TEXT: 'Hola, __name__:\n\nHa quedado libre una plaza en «__title__» (__dates__). Será para quien reserve primero:\n\n__link__\n\n__professional__',
      BUTTON: 'Reservar la plaza',
    },
  },
  de: {
    calledOff: {
      SUBJECT: 'Abgesagt: __title__',
      TEXT: 'Hallo __name__,\n\n„__title__“ fällt an diesen Terminen aus:\n\n__dates__\n\nDein Kalender ist schon aktualisiert.\n\n__professional__',
    },
    freePlace: {
      SUBJECT: 'Ein Platz ist frei: __title__',
      TEXT: 'Hallo __name__,\n\nin „__title__“ (__dates__) ist ein Platz frei geworden. Wer zuerst bucht, bekommt ihn:\n\n__link__\n\n__professional__',
      BUTTON: 'Platz buchen',
    },
  },
})

/**
 * Needs at least one session, and all of them from one team, since the first one's team decides
 * who signs.
 */
function write(context: Context, kind: 'calledOff' | 'freePlace', clientId: string, sessions: LiveSession[]) {
  const { store, rootUrl } = context
  const client = store.Clients.get(clientId)
  const account = store.Users.get(client?.userId)
  // Without an account there is nobody to notify, so the client is passed over silently.
  if (!client || !account) return
  const { team } = sessions[0]!
  const titles = [...new Set(sessions.map(({ title }) => title))]
  // A team's id is the id of its leader.
  const leader = store.Professionals.get(team)!
  const language = account.profile.language ?? context.language
  const sender = senderOf(context, leader)
  // The title is added to the dates only if there are several: two dates of “Yoga” stay bare, but
  // with “Pilates” among them each line says which session it means.
  const lines = sessions.map(({ date, title }) => {
    const clock = clockIn(zoneShownToClient(context, client), date)
    const when = `${dayText(language, clock)}, ${clock.format('HH:mm')}`
    return titles.length > 1 ? `${when}: ${title}` : when
  })
  const words = mail(language, kind, {
    name: client.personalData.name,
    title: titles.join(', '),
    dates: lines.join('\n'),
    link: rootUrl,
    professional: sender.name,
  })
  // The push message repeats the mail's subject and goes out only if `notifyClient` reports
  // success.
  if (notifyClient(context, client, { sender, ...words }))
    pushSessionNews(context, client, sender.name, words.subject)
}

/** One mail for each client, however many of the sessions he had booked or waited for. What is over needs no word. */
export function mailCalledOff(context: Context, sessions: LiveSession[]): void {
  // The end counts, not the start: an hour's session that began at 10:00 is still worth a mail at
  // 10:30.
  const coming = sessions.filter((session) => endOf(session) > context.now)
  const concerned = ({ participants, clientsQueue }: LiveSession) => [...participants, ...clientsQueue]
  // The set keeps a client who is in several sessions from getting several mails. Each id comes
  // from `coming`, so `his` is never empty, as `write` requires.
  for (const clientId of new Set(coming.flatMap(concerned))) {
    const his = coming.filter((session) => concerned(session).includes(clientId))
    write(context, 'calledOff', clientId, his)
  }
}

/** To those who wait, once a session that was full has room again. */
export function mailFreePlace(context: Context, before: LiveSession, session: LiveSession): void {
  // Going from 0 free places to 1 sends mails, going from 1 to 2 doesn't, as those who wait could
  // have booked before. Once the session has begun, nobody is told.
  if (freePlaces(before) > 0 || freePlaces(session) <= 0 || session.date <= context.now) return
  for (const clientId of session.clientsQueue) write(context, 'freePlace', clientId, [session])
}

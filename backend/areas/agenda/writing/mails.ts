/*
 * Holds the mails that tell clients about their sessions, in three languages, and sends them.
 * mailClients first goes through the sessions and notes for each client the first that concerns
 * him and how many do. Only then does it write, in the language of his account and the time zone
 * shown to him. A push notice follows when notifyClient reports success.
 */
import { fullName } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { clockIn, dayText } from '@/records/figures/dates'
import { notifyClient, senderOf } from '@backend/access'
import { zoneShownToClient } from '@backend/areas/accounts/whereabouts'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { mailsIn, type Context } from '@backend/engine'

/**
 * Fixes the greeting of a language once; each mail then adds its subject, the text for one session
 * and the text for several. The subject has no plural form, so it must read well for both.
 */
const letter = (greeting: string) => (SUBJECT: string, one: string, series: string) => {
  // The closing line is filled with the sender's name.
  const text = (body: string) => `${greeting}\n\n${body}\n\n__professional__`
  return { SUBJECT, TEXT: text(one), TEXT_plural: text(series) }
}
/**
 * German goes on in lower case after the comma of the greeting, so German texts start with a small
 * letter unless they open with a title or a number.
 */
const [en, es, de] = [letter('Hello __name__,'), letter('Hola, __name__:'), letter('Hallo __name__,')]

/**
 * A text can use only the placeholders that mailClients fills: name, professional, title, day,
 * hour and count. Each language needs the same five kinds of mail, because the kind is chosen
 * without regard to the language.
 */
const mail = mailsIn({
  en: {
    booked: en(
      'You have a place in “__title__”',
      'You have a place in “__title__” on __day__ at __hour__. It is on your calendar.',
      'You have a place in __count__ sessions of “__title__”, the first on __day__ at __hour__. They are on your calendar.',
    ),
    moved: en(
      'A new time for “__title__”',
      '“__title__” now takes place on __day__ at __hour__. Your place is kept.',
      '__count__ sessions of “__title__” have a new time. The next is on __day__ at __hour__, and your places are kept.',
    ),
    movedInQueue: en(
      'A new time for “__title__”',
      '“__title__” now takes place on __day__ at __hour__. You are still on the waiting list.',
      '__count__ sessions of “__title__” have a new time. The next is on __day__ at __hour__, and you are still on their waiting lists.',
    ),
    starting: en(
      '“__title__” starts at __hour__',
      '“__title__” starts soon, at __hour__.',
      '__count__ of your sessions start soon. The first is “__title__”, at __hour__.',
    ),
    takenOff: en(
      'Your place in “__title__” is cancelled',
      'Your place in “__title__” on __day__ at __hour__ has been cancelled.',
      'Your places in __count__ sessions of “__title__” have been cancelled, from the one on __day__ at __hour__.',
    ),
  },
  es: {
    booked: es(
      'Tienes plaza en «__title__»',
      'Tienes plaza en «__title__» el __day__ a las __hour__. Ya está en tu calendario.',
      'Tienes plaza en __count__ sesiones de «__title__»; la primera es el __day__ a las __hour__. Ya están en tu calendario.',
    ),
    moved: es(
      'Nuevo horario de «__title__»',
      '«__title__» pasa al __day__ a las __hour__. Conservas tu plaza.',
      '__count__ sesiones de «__title__» cambian de horario. La próxima es el __day__ a las __hour__ y conservas tus plazas.',
    ),
    movedInQueue: es(
      'Nuevo horario de «__title__»',
      '«__title__» pasa al __day__ a las __hour__. Sigues en la lista de espera.',
      '__count__ sesiones de «__title__» cambian de horario. La próxima es el __day__ a las __hour__ y sigues en sus listas de espera.',
    ),
    starting: es(
      '«__title__» empieza a las __hour__',
      '«__title__» empieza pronto, a las __hour__.',
      '__count__ de tus sesiones empiezan pronto. La primera es «__title__», a las __hour__.',
    ),
    takenOff: es(
      'Tu plaza en «__title__» se ha cancelado',
      'Se ha cancelado tu plaza en «__title__» del __day__ a las __hour__.',
      'Se han cancelado tus plazas en __count__ sesiones de «__title__», a partir de la del __day__ a las __hour__.',
    ),
  },
  de: {
    booked: de(
      'Du hast einen Platz in „__title__“',
      'du hast einen Platz in „__title__“ am __day__ um __hour__ Uhr. Die Einheit steht in deinem Kalender.',
      'du hast einen Platz in __count__ Einheiten von „__title__“, zuerst am __day__ um __hour__ Uhr. Sie stehen in deinem Kalender.',
    ),
    moved: de(
      'Neue Zeit für „__title__“',
      '„__title__“ findet jetzt am __day__ um __hour__ Uhr statt. Dein Platz bleibt dir.',
      '__count__ Einheiten von „__title__“ haben eine neue Zeit. Die nächste ist am __day__ um __hour__ Uhr, deine Plätze bleiben dir.',
    ),
    movedInQueue: de(
      'Neue Zeit für „__title__“',
      '„__title__“ findet jetzt am __day__ um __hour__ Uhr statt. Du stehst weiterhin auf der Warteliste.',
      '__count__ Einheiten von „__title__“ haben eine neue Zeit. Die nächste ist am __day__ um __hour__ Uhr, und du stehst weiterhin auf den Wartelisten.',
    ),
    starting: de(
      '„__title__“ beginnt um __hour__ Uhr',
      '„__title__“ beginnt bald, um __hour__ Uhr.',
      '__count__ deiner Einheiten beginnen bald. Die erste ist „__title__“ um __hour__ Uhr.',
    ),
    takenOff: de(
      'Dein Platz in „__title__“ ist storniert',
      'dein Platz in „__title__“ am __day__ um __hour__ Uhr wurde storniert.',
      'deine Plätze in __count__ Einheiten von „__title__“ wurden storniert, die erste davon am __day__ um __hour__ Uhr.',
    ),
  },
})

/** One mail for each client, however many of the sessions concern him, and none about what is over. */
export function mailClients(
  context: Context,
  news: Parameters<typeof mail>[1],
  sessions: LiveSession[],
  concerned: (session: LiveSession, place: number) => string[],
): void {
  const { store, now } = context
  // The mail names the first session found, not the earliest, so the sessions must come in order
  // of date for “the first on” to be true. If a client is booked on Monday, Wednesday and Friday
  // and Monday's session is over, he gets Wednesday with a count of 2.
  const byClient = new Map<string, { first: LiveSession; count: number }>()
  sessions.forEach((session, place) => {
    // Tested by the start, so a session that is already running is skipped too. Skipping here
    // instead of filtering beforehand keeps `place` equal to the position in the list that was
    // passed in, which `concerned` may rely on.
    if (session.date < now) return
    for (const id of concerned(session, place)) {
      // A client's first session sets `first`; later ones only raise the count. An id that
      // `concerned` returns twice for one session would be counted twice.
      const { first = session, count = 0 } = byClient.get(id) ?? {}
      byClient.set(id, { first, count: count + 1 })
    }
  })
  for (const [id, { first, count }] of byClient) {
    // A client whose record or account can't be found is passed over, and the loop goes on with
    // the others.
    const client = store.Clients.get(id)
    const account = store.Users.get(client?.userId)
    if (!client || !account) continue
    // The mail's sender is derived from the team's professional record, whereas the push notice
    // below names the owner of the first session.
    const leader = store.Professionals.get(first.team)
    // Day and hour come from the same clock, so they agree even around midnight. A session at
    // 16:00 UTC in July reads 18:00 for a client in Madrid.
    const clock = clockIn(zoneShownToClient(context, client), first.date)
    const sender = senderOf(context, leader)
    const language = account.profile?.language ?? 'en'
    const words = mail(language, news, {
      name: client.personalData.name,
      professional: sender.name,
      title: first.title,
      day: dayText(language, clock),
      hour: clock.format('HH:mm'),
      count,
    })
    // The notice reuses the subject of the mail, so that one must make sense alone.
    if (notifyClient(context, client, { sender, ...words }))
      pushSessionNews(context, client, fullName(store.Professionals.get(first.owner)), words.subject)
  }
}

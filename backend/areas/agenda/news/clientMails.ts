import { firstName, fullName, type Client } from '@/records'
import { endOf, type LiveSession } from '@/records/agenda'
import { clockIn, dayText } from '@/records/figures/dates'
import { offsetIn, zoneName } from '@/records/figures/timeZones'
import { zoneOf } from '@/records/planning'
import { languageOf, wordsIn, type Language } from '@/texts'
import { notifyClient, senderOf } from '@backend/access'
import { zoneShownToClient } from '@backend/areas/accounts/whereabouts'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { mailsIn, mailUntil, type Context } from '@backend/engine'

export interface News {
  clientId: string
  about: Parameters<typeof paragraph>[1]
  /** As it takes place, or would have. */
  session: LiveSession
}

const greetings = {
  en: (name: string) => `Hello ${name},`,
  es: (name: string) => `Hola, ${name}:`,
  de: (name: string) => `Hallo ${name},`,
}

/** Each about one session or, where there is a second text, about several. The gravest come first in a mail. */
const news = (SUBJECT: string, TEXT: string, TEXT_plural = TEXT) => ({ SUBJECT, TEXT, TEXT_plural })

const paragraph = mailsIn({
  en: {
    calledOff: news(
      'Cancelled: __title__',
      '“__title__” will not take place on these dates:\n\n__dates__\n\nYour calendar is up to date.',
    ),
    takenOff: news(
      'Your booking for “__title__” has been cancelled',
      'Your booking for “__title__” on __day__ at __hour__ has been cancelled.',
      'Your bookings for __count__ sessions of “__title__” have been cancelled, from the one on __day__ at __hour__.',
    ),
    moved: news(
      'A new time for “__title__”',
      '“__title__” now takes place on __day__ at __hour__. Your place is kept.',
      '__count__ sessions of “__title__” have a new time. The next is on __day__ at __hour__, and your places are kept.',
    ),
    newEnd: news(
      'A new time for “__title__”',
      '“__title__” on __day__ at __hour__ now ends at __end__.',
      '__count__ sessions of “__title__”, from the one on __day__ at __hour__, have a new length. The first now ends at __end__.',
    ),
    newPlace: news(
      'New location for “__title__”',
      '“__title__” on __day__ at __hour__ has a new location: __place__',
      '__count__ sessions of “__title__”, from the one on __day__ at __hour__, have a new location: __place__',
    ),
    newLink: {
      ...news(
        '“__title__” online: a new link',
        '“__title__” on __day__ at __hour__ takes place online. You will find its link here:\n\n__link__',
        '__count__ sessions of “__title__”, from the one on __day__ at __hour__, take place online. You will find the link here:\n\n__link__',
      ),
      BUTTON: 'View the session',
    },
    newTrainer: news(
      '“__title__” is now with __trainer__',
      '“__title__” on __day__ at __hour__ is now with __trainer__. Your place is kept.',
      '__count__ sessions of “__title__”, from the one on __day__ at __hour__, are now with __trainer__. Your places are kept.',
    ),
    booked: news(
      'You have a place in “__title__”',
      'You have a place in “__title__” on __day__ at __hour__. It is on your calendar.',
      'You have a place in __count__ sessions of “__title__”, the first on __day__ at __hour__. They are on your calendar.',
    ),
    freePlace: {
      ...news(
        'A place is free: __title__',
        'A place has become free in “__title__” (__dates__). It goes to whoever books first:\n\n__link__',
        'Places have become free in “__title__”:\n\n__dates__\n\nThey go to whoever books first:\n\n__link__',
      ),
      BUTTON: 'Book the place',
    },
    movedInQueue: news(
      'A new time for “__title__”',
      '“__title__” now takes place on __day__ at __hour__. You are still on the waiting list.',
      '__count__ sessions of “__title__” have a new time. The next is on __day__ at __hour__, and you are still on their waiting lists.',
    ),
    starting: news(
      '“__title__” starts at __hour__',
      '“__title__” starts soon, at __hour__.',
      '__count__ of your sessions start soon. The first is at __hour__: “__title__”.',
    ),
  },
  es: {
    calledOff: news(
      'Cancelada: __title__',
      'Se ha cancelado «__title__» en estas fechas:\n\n__dates__\n\nTu calendario ya está al día.',
    ),
    takenOff: news(
      'Tu plaza en «__title__» se ha cancelado',
      'Se ha cancelado tu plaza en «__title__» del __day__ a las __hour__.',
      'Se han cancelado tus plazas en __count__ sesiones de «__title__», a partir de la del __day__ a las __hour__.',
    ),
    moved: news(
      'Nuevo horario de «__title__»',
      '«__title__» pasa al __day__ a las __hour__. Conservas tu plaza.',
      '__count__ sesiones de «__title__» cambian de horario. La próxima es el __day__ a las __hour__ y conservas tus plazas.',
    ),
    newEnd: news(
      'Nuevo horario de «__title__»',
      '«__title__» del __day__ a las __hour__ termina ahora a las __end__.',
      '__count__ sesiones de «__title__», a partir de la del __day__ a las __hour__, cambian de duración. La primera termina ahora a las __end__.',
    ),
    newPlace: news(
      'Nuevo lugar de «__title__»',
      '«__title__» del __day__ a las __hour__ cambia de lugar: __place__',
      '__count__ sesiones de «__title__», a partir de la del __day__ a las __hour__, cambian de lugar: __place__',
    ),
    newLink: {
      ...news(
        '«__title__» online: nuevo enlace',
        '«__title__» del __day__ a las __hour__ es online. Aquí tienes el enlace:\n\n__link__',
        '__count__ sesiones de «__title__», a partir de la del __day__ a las __hour__, son online. Aquí tienes el enlace:\n\n__link__',
      ),
      BUTTON: 'Ver la sesión',
    },
    newTrainer: news(
      '«__title__» será con __trainer__',
      '«__title__» del __day__ a las __hour__ será con __trainer__. Conservas tu plaza.',
      '__count__ sesiones de «__title__», a partir de la del __day__ a las __hour__, serán con __trainer__. Conservas tus plazas.',
    ),
    booked: news(
      'Tienes plaza en «__title__»',
      'Tienes plaza en «__title__» el __day__ a las __hour__. Ya está en tu calendario.',
      'Tienes plaza en __count__ sesiones de «__title__»; la primera es el __day__ a las __hour__. Ya están en tu calendario.',
    ),
    freePlace: {
      ...news(
        'Hay una plaza libre: __title__',
        'Ha quedado libre una plaza en «__title__» (__dates__). Será para quien reserve primero:\n\n__link__',
        'Han quedado libres plazas en «__title__»:\n\n__dates__\n\nSerán para quien reserve primero:\n\n__link__',
      ),
      BUTTON: 'Reservar la plaza',
    },
    movedInQueue: news(
      'Nuevo horario de «__title__»',
      '«__title__» pasa al __day__ a las __hour__. Sigues en la lista de espera.',
      '__count__ sesiones de «__title__» cambian de horario. La próxima es el __day__ a las __hour__ y sigues en sus listas de espera.',
    ),
    starting: news(
      '«__title__» empieza a las __hour__',
      '«__title__» empieza pronto, a las __hour__.',
      '__count__ de tus sesiones empiezan pronto. La primera, a las __hour__: «__title__».',
    ),
  },
  de: {
    calledOff: news(
      'Abgesagt: __title__',
      '„__title__“ fällt an diesen Terminen aus:\n\n__dates__\n\nDein Kalender ist schon aktualisiert.',
    ),
    takenOff: news(
      'Dein Platz in „__title__“ ist storniert',
      'dein Platz in „__title__“ am __day__ um __hour__ wurde storniert.',
      'deine Plätze in __count__ Einheiten von „__title__“ wurden storniert, die erste davon am __day__ um __hour__.',
    ),
    moved: news(
      'Neue Zeit für „__title__“',
      '„__title__“ findet jetzt am __day__ um __hour__ statt. Dein Platz bleibt dir.',
      '__count__ Einheiten von „__title__“ haben eine neue Zeit. Die nächste ist am __day__ um __hour__, deine Plätze bleiben dir.',
    ),
    newEnd: news(
      'Neue Zeit für „__title__“',
      '„__title__“ am __day__ um __hour__ endet jetzt um __end__.',
      '__count__ Einheiten von „__title__“, zuerst am __day__ um __hour__, haben eine neue Dauer. Die erste endet jetzt um __end__.',
    ),
    newPlace: news(
      'Neuer Ort für „__title__“',
      '„__title__“ am __day__ um __hour__ hat einen neuen Ort: __place__',
      '__count__ Einheiten von „__title__“, zuerst am __day__ um __hour__, haben einen neuen Ort: __place__',
    ),
    newLink: {
      ...news(
        '„__title__“ online: neuer Link',
        '„__title__“ am __day__ um __hour__ findet online statt. Den Link findest du hier:\n\n__link__',
        '__count__ Einheiten von „__title__“, zuerst am __day__ um __hour__, finden online statt. Den Link findest du hier:\n\n__link__',
      ),
      BUTTON: 'Zur Einheit',
    },
    newTrainer: news(
      '„__title__“ jetzt mit __trainer__',
      '„__title__“ am __day__ um __hour__ findet jetzt mit __trainer__ statt. Dein Platz bleibt dir.',
      '__count__ Einheiten von „__title__“, zuerst am __day__ um __hour__, finden jetzt mit __trainer__ statt. Deine Plätze bleiben dir.',
    ),
    booked: news(
      'Du hast einen Platz in „__title__“',
      'du hast einen Platz in „__title__“ am __day__ um __hour__. Die Einheit steht in deinem Kalender.',
      'du hast einen Platz in __count__ Einheiten von „__title__“, zuerst am __day__ um __hour__. Sie stehen in deinem Kalender.',
    ),
    freePlace: {
      ...news(
        'Ein Platz ist frei: __title__',
        'in „__title__“ (__dates__) ist ein Platz frei geworden. Wer zuerst bucht, bekommt ihn:\n\n__link__',
        'in „__title__“ sind Plätze frei geworden:\n\n__dates__\n\nWer zuerst bucht, bekommt sie:\n\n__link__',
      ),
      BUTTON: 'Platz buchen',
    },
    movedInQueue: news(
      'Neue Zeit für „__title__“',
      '„__title__“ findet jetzt am __day__ um __hour__ statt. Du stehst weiterhin auf der Warteliste.',
      '__count__ Einheiten von „__title__“ haben eine neue Zeit. Die nächste ist am __day__ um __hour__, und du stehst weiterhin auf den Wartelisten.',
    ),
    starting: news(
      '„__title__“ beginnt um __hour__',
      '„__title__“ beginnt bald, um __hour__.',
      '__count__ deiner Einheiten beginnen bald. Die erste um __hour__: „__title__“.',
    ),
  },
})
// prettier-ignore
const order = ['calledOff', 'takenOff', 'moved', 'newEnd', 'newPlace', 'newLink', 'newTrainer', 'booked', 'freePlace', 'movedInQueue', 'starting'] as const

const inPerson = { en: 'in person', es: 'presencial', de: 'vor Ort' }

/** No news of sessions reaches anybody once they have begun. */
export function untilBegun({ now }: Context, sessions: LiveSession[]): Date {
  const last = Math.max(...sessions.map(({ date }) => date.getTime()))
  return new Date(Math.min(last, mailUntil(now).getTime()))
}

/** One mail for each client, whatever has happened to however many of his sessions. */
export function mailNews(context: Context, news: News[]): void {
  const byClient = new Map<string, News[]>()
  for (const one of news) byClient.set(one.clientId, [...(byClient.get(one.clientId) ?? []), one])
  for (const [id, his] of byClient) {
    const client = context.store.Clients.get(id)
    const account = context.store.Users.get(client?.userId)
    if (client && account) write(context, client, languageOf(account.profile.language) ?? 'en', his)
  }
}

function write(context: Context, client: Client, language: Language, news: News[]): void {
  const parts = order.flatMap((about) => {
    const sessions = news.filter((one) => one.about === about).map(({ session }) => session)
    return sessions.length > 0 ? partAbout(context, client, language, about, sessions) : []
  })
  const { Professionals } = context.store
  const sender = senderOf(context, Professionals.get(client.subscriptionData.professionalId))
  const { subject } = parts[0]!
  const [opening, ...further] = parts.map(({ text }) => text)
  const letter = {
    sender,
    subject,
    text: [
      wordsIn(language, greetings)(firstName(client)),
      opening,
      // German goes on in small letters after the greeting.
      ...further.map((text) => text.replace(/^./, (first) => first.toUpperCase())),
      sender.name,
    ].join('\n\n'),
    button: parts.find(({ button }) => button)?.button,
    until: untilBegun(
      context,
      news.map(({ session }) => session),
    ),
  }
  if (notifyClient(context, client, letter))
    pushSessionNews(context, client, fullName(Professionals.get(news[0]!.session.owner)), subject)
}

function partAbout(
  context: Context,
  client: Client,
  language: Language,
  about: News['about'],
  sessions: LiveSession[],
) {
  const titles = [...new Set(sessions.map(({ title }) => title))]
  const inOrder = sessions.toSorted((a, b) => a.date.getTime() - b.date.getTime())
  const times = inOrder.map((session) => ({
    title: session.title,
    ...timeFor(context, client, language, session),
  }))
  const dates = times.map(({ title, day, hour }) => `${day}, ${hour}${titles.length > 1 ? `: ${title}` : ''}`)
  const places = new Set(sessions.map(({ location }) => location || wordsIn(language, inPerson)))
  const trainers = new Set(sessions.map(({ owner }) => fullName(context.store.Professionals.get(owner))))
  const isChoice = about === 'freePlace' && sessions.length > 1
  const page = isChoice ? 'reservas' : `sesion?session=${inOrder[0]!._id}`
  return paragraph(language, about, {
    ...times[0],
    title: about === 'starting' ? times[0]!.title : titles.join(', '),
    dates: dates.join('\n'),
    count: sessions.length,
    place: [...places].join(', '),
    trainer: [...trainers].join(', '),
    link: `${context.rootUrl}/${page}`,
  })
}

/** In person the studio's clock holds, and online the client's own. Where the two differ, the zone is named. */
function timeFor(context: Context, client: Client, language: Language, session: LiveSession) {
  const { date, team, sessionType } = session
  const studio = zoneOf(context.store.Professionals.get(team))
  const own = zoneShownToClient(context, client)
  const zone = sessionType === 'online' ? own : studio
  const isPlain = offsetIn(studio, date.getTime()) === offsetIn(own, date.getTime())
  const clock = clockIn(zone, date)
  const format = language === 'de' ? 'HH:mm [Uhr]' : 'HH:mm'
  const hour = clock.format(format)
  return {
    end: clockIn(zone, endOf(session)).format(format),
    day: dayText(language, clock),
    hour: isPlain ? hour : `${hour} (${zoneName(zone, language, date)})`,
  }
}

import { firstName, fullName, grouped, type Client } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { languageOf, wordsIn, type Language } from '@/texts'
import { areBothUnconfirmed, mailClientIfWanted, senderOf } from '@backend/access'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { mailsIn, mailUntil, type Context } from '@backend/engine'
import { sessionWords, type MailedSession } from './sessionWords'

export interface News {
  clientId: string
  about: Parameters<typeof paragraph>[1]
  /** The session as it takes place or, if it was called off, would have. */
  session: MailedSession
}

const greetings = {
  en: (name: string) => `Hello ${name},`,
  es: (name: string) => `Hola, ${name}:`,
  de: (name: string) => `Hallo ${name},`,
}

/**
 * `TEXT` is about one session, and `TEXT_plural` about several, which it lists.
 * The gravest news come first in a mail.
 */
const news = (SUBJECT: string, TEXT: string, TEXT_plural: string) => ({ SUBJECT, TEXT, TEXT_plural })

const paragraph = mailsIn({
  en: {
    calledOff: news(
      'Cancelled: __titles__',
      '“__title__” on __day__ at __hour__ will not take place. Your calendar is up to date.',
      'These sessions will not take place:\n\n__sessions__\n\nYour calendar is up to date.',
    ),
    takenOff: news(
      'Your booking for “__title__” has been cancelled',
      'Your booking for “__title__” on __day__ at __hour__ has been cancelled.',
      'Your bookings for these sessions have been cancelled:\n\n__sessions__',
    ),
    moved: news(
      'A new time for “__title__”',
      '“__title__” has been moved from __knownDay__ at __knownHour__ to __day__ at __hour__. Your place is kept.',
      'These sessions have a new time:\n\n__sessions__\n\nYour places are kept.',
    ),
    newEnd: news(
      'A new time for “__title__”',
      '“__title__” on __day__ at __hour__ now ends at __end__.',
      'These sessions have a new length:\n\n__sessions__',
    ),
    newPlace: news(
      'New location for “__title__”',
      '“__title__” on __day__ at __hour__ has a new location: __place__',
      'These sessions have a new location:\n\n__sessions__',
    ),
    newLink: {
      ...news(
        '“__title__” online: a new link',
        '“__title__” on __day__ at __hour__ takes place online. You will find its link here:\n\n__link__',
        'These sessions take place online:\n\n__sessions__\n\nYou will find the link here:\n\n__link__',
      ),
      BUTTON: 'View the session',
    },
    newTrainer: news(
      '“__title__” is now with __trainer__',
      '“__title__” on __day__ at __hour__ is now with __trainer__. Your place is kept.',
      'These sessions have a new trainer:\n\n__sessions__\n\nYour places are kept.',
    ),
    booked: news(
      'You have a place in “__title__”',
      'You have a place in “__title__” on __day__ at __hour__. It is on your calendar.',
      'You have a place in these sessions:\n\n__sessions__\n\nThey are on your calendar.',
    ),
    freePlace: {
      ...news(
        'A place is free: __titles__',
        'A place has become free in “__title__” on __day__ at __hour__. It goes to whoever books first:\n\n__link__',
        'Places have become free in these sessions:\n\n__sessions__\n\nThey go to whoever books first:\n\n__link__',
      ),
      BUTTON: 'Book the place',
    },
    movedInQueue: news(
      'A new time for “__title__”',
      '“__title__” has been moved from __knownDay__ at __knownHour__ to __day__ at __hour__. You are still on the waiting list.',
      'These sessions have a new time:\n\n__sessions__\n\nYou are still on their waiting lists.',
    ),
    starting: news(
      '“__firstTitle__” starts at __hour__',
      '“__title__” starts soon, at __hour__.',
      'These sessions start soon:\n\n__sessions__',
    ),
  },
  es: {
    calledOff: news(
      'Cancelada: __titles__',
      'Se ha cancelado «__title__» del __day__ a las __hour__. Tu calendario ya está al día.',
      'Se han cancelado estas sesiones:\n\n__sessions__\n\nTu calendario ya está al día.',
    ),
    takenOff: news(
      'Tu plaza en «__title__» se ha cancelado',
      'Se ha cancelado tu plaza en «__title__» del __day__ a las __hour__.',
      'Se han cancelado tus plazas en estas sesiones:\n\n__sessions__',
    ),
    moved: news(
      'Nuevo horario de «__title__»',
      '«__title__» pasa del __knownDay__ a las __knownHour__ al __day__ a las __hour__. Conservas tu plaza.',
      'Estas sesiones cambian de horario:\n\n__sessions__\n\nConservas tus plazas.',
    ),
    newEnd: news(
      'Nuevo horario de «__title__»',
      '«__title__» del __day__ a las __hour__ termina ahora a las __end__.',
      'Estas sesiones cambian de duración:\n\n__sessions__',
    ),
    newPlace: news(
      'Nuevo lugar de «__title__»',
      '«__title__» del __day__ a las __hour__ cambia de lugar: __place__',
      'Estas sesiones cambian de lugar:\n\n__sessions__',
    ),
    newLink: {
      ...news(
        '«__title__» online: nuevo enlace',
        '«__title__» del __day__ a las __hour__ es online. Aquí tienes el enlace:\n\n__link__',
        'Estas sesiones son online:\n\n__sessions__\n\nAquí tienes el enlace:\n\n__link__',
      ),
      BUTTON: 'Ver la sesión',
    },
    newTrainer: news(
      '«__title__» será con __trainer__',
      '«__title__» del __day__ a las __hour__ será con __trainer__. Conservas tu plaza.',
      'Estas sesiones las dará otra persona:\n\n__sessions__\n\nConservas tus plazas.',
    ),
    booked: news(
      'Tienes plaza en «__title__»',
      'Tienes plaza en «__title__» el __day__ a las __hour__. Ya está en tu calendario.',
      'Tienes plaza en estas sesiones:\n\n__sessions__\n\nYa están en tu calendario.',
    ),
    freePlace: {
      ...news(
        'Hay una plaza libre: __titles__',
        'Ha quedado libre una plaza en «__title__» del __day__ a las __hour__. Será para quien reserve primero:\n\n__link__',
        'Han quedado libres plazas en estas sesiones:\n\n__sessions__\n\nSerán para quien reserve primero:\n\n__link__',
      ),
      BUTTON: 'Reservar la plaza',
    },
    movedInQueue: news(
      'Nuevo horario de «__title__»',
      '«__title__» pasa del __knownDay__ a las __knownHour__ al __day__ a las __hour__. Sigues en la lista de espera.',
      'Estas sesiones cambian de horario:\n\n__sessions__\n\nSigues en sus listas de espera.',
    ),
    starting: news(
      '«__firstTitle__» empieza a las __hour__',
      '«__title__» empieza pronto, a las __hour__.',
      'Estas sesiones empiezan pronto:\n\n__sessions__',
    ),
  },
  de: {
    calledOff: news(
      'Abgesagt: __titles__',
      '„__title__“ am __day__ um __hour__ fällt aus. Dein Kalender ist schon aktualisiert.',
      'diese Einheiten fallen aus:\n\n__sessions__\n\nDein Kalender ist schon aktualisiert.',
    ),
    takenOff: news(
      'Dein Platz in „__title__“ ist storniert',
      'dein Platz in „__title__“ am __day__ um __hour__ wurde storniert.',
      'deine Plätze in diesen Einheiten wurden storniert:\n\n__sessions__',
    ),
    moved: news(
      'Neue Zeit für „__title__“',
      '„__title__“ wurde verlegt: von __knownDay__, __knownHour__ auf __day__, __hour__. Dein Platz bleibt dir.',
      'diese Einheiten haben eine neue Zeit:\n\n__sessions__\n\nDeine Plätze bleiben dir.',
    ),
    newEnd: news(
      'Neue Zeit für „__title__“',
      '„__title__“ am __day__ um __hour__ endet jetzt um __end__.',
      'diese Einheiten haben eine neue Dauer:\n\n__sessions__',
    ),
    newPlace: news(
      'Neuer Ort für „__title__“',
      '„__title__“ am __day__ um __hour__ hat einen neuen Ort: __place__',
      'diese Einheiten haben einen neuen Ort:\n\n__sessions__',
    ),
    newLink: {
      ...news(
        '„__title__“ online: neuer Link',
        '„__title__“ am __day__ um __hour__ findet online statt. Den Link findest du hier:\n\n__link__',
        'diese Einheiten finden online statt:\n\n__sessions__\n\nDen Link findest du hier:\n\n__link__',
      ),
      BUTTON: 'Zur Einheit',
    },
    newTrainer: news(
      '„__title__“ jetzt mit __trainer__',
      '„__title__“ am __day__ um __hour__ findet jetzt mit __trainer__ statt. Dein Platz bleibt dir.',
      'diese Einheiten leitet jetzt jemand anders:\n\n__sessions__\n\nDeine Plätze bleiben dir.',
    ),
    booked: news(
      'Du hast einen Platz in „__title__“',
      'du hast einen Platz in „__title__“ am __day__ um __hour__. Die Einheit steht in deinem Kalender.',
      'du hast einen Platz in diesen Einheiten:\n\n__sessions__\n\nSie stehen in deinem Kalender.',
    ),
    freePlace: {
      ...news(
        'Ein Platz ist frei: __titles__',
        'in „__title__“ am __day__ um __hour__ ist ein Platz frei geworden. Wer zuerst bucht, bekommt ihn:\n\n__link__',
        'in diesen Einheiten sind Plätze frei geworden:\n\n__sessions__\n\nWer zuerst bucht, bekommt sie:\n\n__link__',
      ),
      BUTTON: 'Platz buchen',
    },
    movedInQueue: news(
      'Neue Zeit für „__title__“',
      '„__title__“ wurde verlegt: von __knownDay__, __knownHour__ auf __day__, __hour__. Du stehst weiterhin auf der Warteliste.',
      'diese Einheiten haben eine neue Zeit:\n\n__sessions__\n\nDu stehst weiterhin auf den Wartelisten.',
    ),
    starting: news(
      '„__firstTitle__“ beginnt um __hour__',
      '„__title__“ beginnt bald, um __hour__.',
      'diese Einheiten beginnen bald:\n\n__sessions__',
    ),
  },
})
// prettier-ignore
const order = ['calledOff', 'takenOff', 'moved', 'newEnd', 'newPlace', 'newLink', 'newTrainer', 'booked', 'freePlace', 'movedInQueue', 'starting'] as const

/** Stands for the title in mails that may contain nothing typed. */
const anySession = { en: 'Session', es: 'Sesión', de: 'Einheit' }

const inPerson = { en: 'in person', es: 'presencial', de: 'vor Ort' }

/** Until when a mail about these sessions may still be sent: once the last of them has begun, it is too late. */
export function sessionMailUntil({ now }: Context, sessions: LiveSession[]): Date {
  const last = Math.max(...sessions.map(({ date }) => date.getTime()))
  return new Date(Math.min(last, mailUntil(now).getTime()))
}

/** One mail for each client, whatever has happened to however many of his sessions. */
export function mailNews(context: Context, news: News[]): void {
  for (const [id, his] of grouped(news, ({ clientId }) => clientId)) {
    const client = context.store.Clients.get(id)
    const account = context.store.Users.get(client?.userId)
    const language = languageOf(account?.profile.language) ?? 'en'
    if (client && account) write(context, client, language, withoutTypedWords(context, client, language, his))
  }
}

/**
 * Leaves only the day and hour of the sessions if nobody has confirmed the address of the client, nor that of the
 * professional.
 */
function withoutTypedWords(context: Context, client: Client, language: Language, news: News[]): News[] {
  const { Professionals, Users } = context.store
  const leader = Professionals.get(client.subscriptionData.professionalId)
  if (!areBothUnconfirmed(context, client, Users.get(leader?.userId))) return news
  const title = wordsIn(language, anySession)
  return news.map(({ session: typed, ...one }) => {
    return { ...one, session: { ...typed, title, location: typed.location && '…' } }
  })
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
      // German texts begin with a small letter, as they need it after the greeting. Those further down get a capital.
      ...further.map((text) => text.replace(/^./, (first) => first.toUpperCase())),
      sender.name,
    ].join('\n\n'),
    button: parts.find(({ button }) => button)?.button,
    until: sessionMailUntil(
      context,
      news.map(({ session }) => session),
    ),
  }
  if (mailClientIfWanted(context, client, letter))
    pushSessionNews(context, client, fullName(Professionals.get(news[0]!.session.owner)), subject)
}

function partAbout(
  context: Context,
  client: Client,
  language: Language,
  about: News['about'],
  sessions: MailedSession[],
) {
  const placeOf = ({ location }: LiveSession) => location || wordsIn(language, inPerson)
  const trainerOf = ({ owner }: LiveSession) => fullName(context.store.Professionals.get(owner))
  const words = sessionWords(context, { userId: client.userId, language }, sessions, {
    detailOf: { newPlace: placeOf, newTrainer: trainerOf }[about as string],
    withEnd: about === 'newEnd',
  })
  const isChoice = about === 'freePlace' && sessions.length > 1
  const page = isChoice ? 'reservas' : `sesion?session=${words.first._id}`
  return paragraph(language, about, {
    ...words,
    firstTitle: words.first.title,
    place: placeOf(words.first),
    trainer: [...new Set(sessions.map(trainerOf))].join(', '),
    link: `${context.rootUrl}/${page}`,
  })
}

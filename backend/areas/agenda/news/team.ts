/*
 * Tells the owners of sessions by mail and by a short notice what others have done to their
 * calendars. For a booking or cancellation, the participants before and after are compared.
 * Changes by colleagues are first turned into news for the present and the former owner, then
 * freed of pairs that cancel each other out, and grouped so that one mail covers one kind of news
 * for one owner. Both paths draw on the same daily limit before they reach the common last step,
 * which chooses the language, fills in the texts and sends.
 */
import { bookingPreferencesOf, fullName, grouped, type Client } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { dailyLimit, senderOf } from '@backend/access'
import { pushSessionNews } from '@backend/areas/outside/notices'
import { mailsIn, type Context } from '@backend/engine'
import { sessionMailUntil } from './clientMails'
import type { Change } from './clients'
import { sessionWords, type MailedSession } from './sessionWords'

/**
 * The names between double underscores are filled by `write`. Subjects with quotation marks take
 * `title`, whose parts are joined by a closing and an opening mark, so that A and B become “A”,
 * “B”. The subject of `calledOff` has no marks and takes `titles`, joined by commas. `booked` and
 * `cancelled` need no plural, since `tellOwner` passes a single session.
 */
const mail = mailsIn({
  en: {
    booked: {
      SUBJECT: '__client__ has booked “__title__”',
      TEXT: 'Hello __name__,\n\n__client__ has booked “__title__” on __day__ at __hour__. It’s on your calendar.\n\nQuelvo',
    },
    cancelled: {
      SUBJECT: '__client__ has cancelled “__title__”',
      TEXT: 'Hello __name__,\n\n__client__ will not come to “__title__” on __day__ at __hour__. Your calendar is up to date.\n\nQuelvo',
    },
    given: {
      SUBJECT: 'You are in charge of “__title__”',
      TEXT: 'Hello __name__,\n\n“__title__” on __day__ at __hour__ is now yours. It’s on your calendar.\n\nQuelvo',
      TEXT_plural:
        'Hello __name__,\n\nThese sessions are now yours:\n\n__sessions__\n\nThey’re on your calendar.\n\nQuelvo',
    },
    takenOver: {
      SUBJECT: 'You are no longer in charge of “__title__”',
      TEXT: 'Hello __name__,\n\nA colleague is now in charge of “__title__” on __day__ at __hour__. Your calendar is up to date.\n\nQuelvo',
      TEXT_plural:
        'Hello __name__,\n\nYou are no longer in charge of these sessions:\n\n__sessions__\n\nYour calendar is up to date.\n\nQuelvo',
    },
    moved: {
      SUBJECT: 'A new time for “__title__”',
      TEXT: 'Hello __name__,\n\n“__title__” has been moved from __knownDay__ at __knownHour__ to __day__ at __hour__. Your calendar is up to date.\n\nQuelvo',
      TEXT_plural:
        'Hello __name__,\n\nThese sessions have been moved:\n\n__sessions__\n\nYour calendar is up to date.\n\nQuelvo',
    },
    calledOff: {
      SUBJECT: 'Cancelled: __titles__',
      TEXT: 'Hello __name__,\n\n“__title__” on __day__ at __hour__ will not take place. Your calendar is up to date.\n\nQuelvo',
      TEXT_plural:
        'Hello __name__,\n\nThese sessions will not take place:\n\n__sessions__\n\nYour calendar is up to date.\n\nQuelvo',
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
      TEXT: 'Hola, __name__:\n\nAhora llevas tú «__title__» del __day__ a las __hour__. Ya está en tu agenda.\n\nQuelvo',
      TEXT_plural:
        'Hola, __name__:\n\nAhora llevas tú estas sesiones:\n\n__sessions__\n\nYa están en tu agenda.\n\nQuelvo',
    },
    takenOver: {
      SUBJECT: 'Ya no llevas «__title__»',
      TEXT: 'Hola, __name__:\n\nAhora otra persona del equipo lleva «__title__» del __day__ a las __hour__. Tu agenda ya está al día.\n\nQuelvo',
      TEXT_plural:
        'Hola, __name__:\n\nEstas sesiones ya no las llevas tú:\n\n__sessions__\n\nTu agenda ya está al día.\n\nQuelvo',
    },
    moved: {
      SUBJECT: 'Nuevo horario de «__title__»',
      TEXT: 'Hola, __name__:\n\n«__title__» pasa del __knownDay__ a las __knownHour__ al __day__ a las __hour__. Tu agenda ya está al día.\n\nQuelvo',
      TEXT_plural:
        'Hola, __name__:\n\nEstas sesiones cambian de horario:\n\n__sessions__\n\nTu agenda ya está al día.\n\nQuelvo',
    },
    calledOff: {
      SUBJECT: 'Cancelada: __titles__',
      TEXT: 'Hola, __name__:\n\nSe ha cancelado «__title__» del __day__ a las __hour__. Tu agenda ya está al día.\n\nQuelvo',
      TEXT_plural:
        'Hola, __name__:\n\nSe han cancelado estas sesiones:\n\n__sessions__\n\nTu agenda ya está al día.\n\nQuelvo',
    },
  },
  de: {
    booked: {
      SUBJECT: '__client__ hat „__title__“ gebucht',
      TEXT: 'Hallo __name__,\n\n__client__ hat „__title__“ gebucht: __day__, __hour__. Die Buchung steht in deinem Kalender.\n\nQuelvo',
    },
    cancelled: {
      SUBJECT: '__client__ hat „__title__“ storniert',
      TEXT: 'Hallo __name__,\n\n__client__ kommt am __day__ um __hour__ nicht zu „__title__“. Dein Kalender ist schon aktualisiert.\n\nQuelvo',
    },
    given: {
      SUBJECT: 'Du leitest jetzt „__title__“',
      TEXT: 'Hallo __name__,\n\n„__title__“ leitest jetzt du: __day__, __hour__. Die Einheit steht in deinem Kalender.\n\nQuelvo',
      TEXT_plural:
        'Hallo __name__,\n\ndiese Einheiten leitest jetzt du:\n\n__sessions__\n\nSie stehen in deinem Kalender.\n\nQuelvo',
    },
    takenOver: {
      SUBJECT: 'Du leitest „__title__“ nicht mehr',
      TEXT: 'Hallo __name__,\n\n„__title__“ leitet jetzt jemand anders aus dem Team: __day__, __hour__. Dein Kalender ist schon aktualisiert.\n\nQuelvo',
      TEXT_plural:
        'Hallo __name__,\n\ndiese Einheiten leitest du nicht mehr:\n\n__sessions__\n\nDein Kalender ist schon aktualisiert.\n\nQuelvo',
    },
    moved: {
      SUBJECT: 'Neue Zeit für „__title__“',
      TEXT: 'Hallo __name__,\n\n„__title__“ wurde verlegt: von __knownDay__, __knownHour__ auf __day__, __hour__. Dein Kalender ist schon aktualisiert.\n\nQuelvo',
      TEXT_plural:
        'Hallo __name__,\n\ndiese Einheiten wurden verlegt:\n\n__sessions__\n\nDein Kalender ist schon aktualisiert.\n\nQuelvo',
    },
    calledOff: {
      SUBJECT: 'Abgesagt: __titles__',
      TEXT: 'Hallo __name__,\n\n„__title__“ fällt aus: __day__, __hour__. Dein Kalender ist schon aktualisiert.\n\nQuelvo',
      TEXT_plural:
        'Hallo __name__,\n\ndiese Einheiten fallen aus:\n\n__sessions__\n\nDein Kalender ist schon aktualisiert.\n\nQuelvo',
    },
  },
})

/** Limited, because a client may book and cancel all day long. */
const newsFrom = dailyLimit('booking news of', 50, 'too-many-mails')

/** Tells the owner of a session which clients book and cancel, if the team has asked for that. */
export function tellOwner(context: Context, client: Client, before: LiveSession, session: LiveSession): void {
  // Whether the client was booked before the change and is now. If both are the same, for example
  // when another client books, there is nothing to tell.
  const [had, has] = [before, session].map(({ participants }) => participants.includes(client._id))
  if (had === has) return
  // The wishes are those kept for the team, not for the session's owner. They are checked before
  // the daily limit, so that news nobody wants doesn't use it up.
  const wants = bookingPreferencesOf(context.store.Professionals.get(session.team))
  if (!(has ? wants.bookSessionNotify : wants.cancelSessionNotify)) return
  if (newsFrom.tryUse(context, client._id))
    write(context, has ? 'booked' : 'cancelled', [session], fullName(client))
}

/**
 * Tells the owners of sessions, and those who were until now, what a colleague has changed. Otherwise they would
 * come at the wrong time, for nothing, or not at all.
 */
export function tellOwners(context: Context, changes: Change[]): void {
  // One change can give two pieces of news: when a session passes from one colleague to another,
  // one is for the new owner and one for the former.
  const all = changes.flatMap((change) =>
    [newsOf(change, context.now), newsOfFormerOwner(change, context.now)].filter((one) => one !== undefined),
  )
  // Reads from `all`, so both sets are complete before anything is left out.
  const keysOf = (...about: News['about'][]) =>
    new Set(all.filter((one) => about.includes(one.about)).map(keyOf))
  // A session deleted and added again with the same owner, time and title is in both sets, as
  // `calledOff` and as `given`, and both pieces are dropped. If it comes back at 11:00 instead of
  // 10:00, the keys differ and the owner hears of both.
  const [won, lost] = [keysOf('given'), keysOf('calledOff', 'takenOver')]
  // Placing a program anew deletes its sessions and adds them again. Those that are as before are no news.
  const news = all.filter((one) => !won.has(keyOf(one)) || !lost.has(keyOf(one)))
  // Ten sessions given to one colleague make one group, thus one mail with ten lines. If two of
  // his others were moved, that is a second group with its own mail.
  for (const his of grouped(news, ({ about, session }) => `${about} ${session.owner}`).values()) {
    // A group has at least one member, and all its members share `about` and the owner, so the
    // first can speak for them.
    const [{ about, session }] = his as [News]
    const sessions = his.map((one) => one.session)
    // Here the limit is counted for the owner who gets the mail, whereas `tellOwner` counts it for
    // the client who causes it. A group uses it once, however many sessions it has.
    if (newsFrom.tryUse(context, session.owner)) write(context, about, sessions)
  }
}

/** For the owner whom the `session` names. */
interface News {
  /**
   * Also the key of the text in `mail`, so a new kind needs its words in each language there. With
   * `calledOff` and `takenOver`, the session is the one that the owner knew, and with the other
   * two the new one.
   */
  about: 'given' | 'takenOver' | 'moved' | 'calledOff'
  session: MailedSession
}

/**
 * Leaves out the id, because a session that is deleted and added again can only be recognised by
 * its owner, time and title.
 */
const keyOf = ({ session: { owner, title, date } }: News) => `${owner} ${date.getTime()} ${title}`

/**
 * What this owner was last told takes precedence over the state before the change. If he knows of
 * 10:00 while `known` says 11:00, moving the session back to 10:00 is no news to him.
 */
const asKnownTo = (owner: string, { known }: Change) =>
  known.ownerKnows?.owner === owner ? { ...known, ...known.ownerKnows } : known

/**
 * News for the present owner. A change that leaves him the session at the time he knows, such as a
 * new title, gives none.
 */
function newsOf(change: Change, now: Date): News | undefined {
  const { session } = change
  const { owner, removed, date } = session
  const asHeKnows = asKnownTo(owner, change)
  const isHis = owner === asHeKnows.owner
  // A session moved into the past counts as deleted. At noon, one that he expects at 15:00 and
  // that is moved to 9:00 is called off, with 15:00 as its time. If he knew it as over or deleted
  // already, he hears nothing.
  if (removed || date <= now)
    return isHis && !asHeKnows.removed && asHeKnows.date > now
      ? { about: 'calledOff', session: asHeKnows }
      : undefined
  // The owner has been told that the session would not take place, so it is new to him.
  if (!isHis || asHeKnows.removed) return { about: 'given', session }
  // From here on the session is his and still to come. The times are compared as numbers, since
  // two `Date` objects are never equal by identity.
  const knownDate = asHeKnows.date
  return date.getTime() === knownDate.getTime()
    ? undefined
    : { about: 'moved', session: { ...session, knownDate } }
}

/** Only the team's leader can give sessions to others, and is not told of having given away an own one. */
function newsOfFormerOwner(change: Change, now: Date): News | undefined {
  const { known, session } = change
  const { owner, team, removed, date } = session
  // If the owner hasn't changed, `newsOf` deals with him, so he is left out below and doesn't get
  // the same news twice.
  const asKnown = asKnownTo(known.owner, change)
  // A new session had no owner before.
  if (['', owner, team].includes(known.owner) || asKnown.removed || asKnown.date <= now) return undefined
  // If the session was also deleted or is over, nobody leads it in his place, so he reads that it
  // is called off. The mail names the time he knew.
  return { about: removed || date <= now ? 'calledOff' : 'takenOver', session: asKnown }
}

/**
 * Needs at least one session, and all must have the same owner, because the recipient is taken
 * from the first. `client` matters only to the texts about bookings.
 */
function write(
  context: Context,
  news: Parameters<typeof mail>[1],
  sessions: MailedSession[],
  client?: string,
): void {
  const { store } = context
  const owner = store.Professionals.get(sessions[0]!.owner)
  const account = store.Users.get(owner?.userId)
  // Without a record or an account for the owner there is no address, so nothing is sent.
  if (!owner || !account) return
  const language = account.profile.language ?? context.language
  // The user's id lets times of online sessions appear in the owner's own zone. The words also
  // bring `count`, the number of sessions.
  const about = sessionWords(context, { userId: account._id, language }, sessions)
  const words = mail(language, news, { ...about, name: owner.personalData.name, client })
  const until = sessionMailUntil(context, sessions)
  context.mail({ to: account.emails[0]!.address, sender: senderOf(context), ...words, until })
  // The notice has room for one time only: that of the earliest session, even if the mail lists
  // several.
  pushSessionNews(context, owner, `${about.day}, ${about.hour}`, words.subject)
}

import { callerOf, fullName, preferencesOf, type Client, type Professional } from '@/records'
import { conversationIdOf, isClientRecord, personOf, type ChatMessage } from '@/records/chat'
import { authorName, type CommunityGroup, type GroupPublication } from '@/records/groups'
import { translate, wordsIn } from '@/texts'
import { mailClientIfWanted, senderOf } from '@backend/access'
import { hourMs, job, mailsIn, minuteMs, type Context } from '@backend/engine'
import { pushNotice } from './push'

/**
 * Push notifications, with the page that opens when somebody taps them, and the mails that clients can get about the
 * same news.
 */

type Person = Client | Professional

const texts = {
  en: {
    photo: 'Photo',
    video: 'Video',
    audio: 'Voice note',
    publication: 'New post',
    completed: 'Has completed “__title__”',
    renewed: 'The plan “__title__” has been renewed',
  },
  es: {
    photo: 'Foto',
    video: 'Vídeo',
    audio: 'Nota de voz',
    publication: 'Nueva publicación',
    completed: 'Ha completado «__title__»',
    renewed: 'Se ha renovado el plan «__title__»',
  },
  de: {
    photo: 'Foto',
    video: 'Video',
    audio: 'Sprachnachricht',
    publication: 'Neuer Beitrag',
    completed: 'Hat „__title__“ erledigt',
    renewed: 'Das Abo „__title__“ wurde verlängert',
  },
}

const say = (language: string, key: keyof typeof texts.en, title?: string) =>
  translate(wordsIn(language, texts), key, { title })

const letterIn = mailsIn({
  en: {
    message: {
      SUBJECT: 'A new message from __author__',
      TEXT: 'Hello __name__,\n\n__author__ has written to you:\n\n__content__\n\n__link__\n\n__sender__',
      BUTTON: 'Read and answer',
    },
    post: {
      SUBJECT: 'News in “__group__”',
      TEXT: 'Hello __name__,\n\n__author__ has posted in “__group__”:\n\n__content__\n\n__link__\n\n__sender__',
      BUTTON: 'Open the group',
    },
  },
  es: {
    message: {
      SUBJECT: 'Nuevo mensaje de __author__',
      TEXT: 'Hola, __name__:\n\n__author__ te ha escrito:\n\n__content__\n\n__link__\n\n__sender__',
      BUTTON: 'Leer y responder',
    },
    post: {
      SUBJECT: 'Novedades en «__group__»',
      TEXT: 'Hola, __name__:\n\n__author__ ha publicado en «__group__»:\n\n__content__\n\n__link__\n\n__sender__',
      BUTTON: 'Abrir el grupo',
    },
  },
  de: {
    message: {
      SUBJECT: 'Neue Nachricht von __author__',
      TEXT: 'Hallo __name__,\n\n__author__ hat dir geschrieben:\n\n__content__\n\n__link__\n\n__sender__',
      BUTTON: 'Lesen und antworten',
    },
    post: {
      SUBJECT: 'Neues in „__group__“',
      TEXT: 'Hallo __name__,\n\nin „__group__“ gibt es einen neuen Beitrag von __author__:\n\n__content__\n\n__link__\n\n__sender__',
      BUTTON: 'Gruppe öffnen',
    },
  },
})

const newestFirst = { sort: { createdAt: -1 } } as const

const halfDayBefore = ({ createdAt }: { createdAt: Date }) => new Date(createdAt.getTime() - 12 * hourMs)

/**
 * Only the first message or publication that a client has not read is mailed, since a mail for each would fill the
 * client's mailbox. The mail quotes it, so the client may not open the application at all. That's why the next one is
 * mailed too if half a day has passed in between.
 *
 * `before` is the newest publication that others had written by then, or the newest message that was mailed, if the
 * client had not read everything. If it is older than `notificationsSince`, the client has not been mailed yet.
 */
function isFirstUnread(
  { settings }: Client,
  news: { createdAt: Date },
  before?: { createdAt: Date },
): boolean {
  const since = [halfDayBefore(news), settings?.notificationsSince]
  return !before || since.some((moment) => moment && before.createdAt < moment)
}

/** Mails a client about a message or publication. */
function mailReader(
  context: Context,
  reader: Client,
  authorId: string,
  about: Parameters<typeof letterIn>[1],
  tell: (language: string) => { author: string; content: string; path: string; group?: string },
): void {
  const language = context.store.Users.get(reader.userId)?.profile.language ?? 'en'
  const sender = senderOf(context, context.store.Professionals.get(reader.subscriptionData.professionalId))
  const { path, ...words } = tell(language)
  const link = context.rootUrl + path
  const { name } = reader.personalData
  const letter = letterIn(language, about, { ...words, name, link, sender: sender.name })
  const author = context.store.Users.get(personOf(context.store, authorId)?.userId)
  mailClientIfWanted(context, reader, { sender, ...letter }, author)
}

const contentIn = (language: string, { type, content }: ChatMessage) =>
  type === 'text' ? content : say(language, type)

/**
 * `reader` is the record from before this message. Whether he had unread messages then decides whether he gets a
 * mail.
 */
export function tellOfMessage(
  context: Context,
  message: ChatMessage,
  sender: Person,
  reader?: Person,
  isMailed?: boolean,
): void {
  const { store, now, schedule, isScheduled } = context
  const isColleague = reader && !isClientRecord(reader) && !isClientRecord(sender)
  pushNotice(context, reader, (language) => ({
    title: message.from.name,
    text: contentIn(language, message),
    opens: { route: 'Chat', queryParams: { with: sender._id, ...(isColleague && { tab: 'team' }) } },
  }))
  if (isMailed || !reader || !isClientRecord(reader)) return
  // An archived client can still read and answer here, but not once the application shows another professional's pages.
  if (reader.subscriptionData.archived && callerOf(store, reader.userId).client?._id !== reader._id) return
  const { conversationId, createdAt } = message
  const hasUnread = reader.notifications?.chat
  // An unread message is about to be mailed, and will be marked as mailed only then. A client who has read everything is
  // reading the chat right now, so for the next message the minute begins anew.
  if (hasUnread && isScheduled(mailMessage, reader._id)) return
  const lately = { $gte: halfDayBefore(message), $lt: createdAt }
  const mailed = { conversationId, 'to._id': reader._id, mailed: true, createdAt: lately }
  const before = hasUnread ? store.Messages.findOne(mailed, newestFirst) : undefined
  if (isFirstUnread(reader, message, before))
    schedule(mailMessage, reader._id, new Date(now.getTime() + minuteMs), reader._id, createdAt)
}

/**
 * Runs a minute after a message, because a client who is reading the chat needs no mail. If that message has been
 * deleted, the mail is about the next one.
 */
export const mailMessage = job({
  run(context, clientId: string, since: Date) {
    const { Clients, Messages } = context.store
    const reader = Clients.get(clientId)
    const unread = { conversationId: conversationIdOf(clientId), 'to._id': clientId, seen: false }
    const first = Messages.findOne({ ...unread, createdAt: { $gte: since } }, { sort: { createdAt: 1 } })
    if (!reader || !first) return
    Messages.update(first._id, { mailed: true })
    mailReader(context, reader, first.from._id, 'message', (language) => ({
      author: first.from.name,
      content: contentIn(language, first),
      path: `/chat?with=${first.from._id}`,
    }))
  },
})

/** `reader` is the record after this publication, or an earlier one, has marked the group as unread. */
export function tellOfPublication(
  context: Context,
  group: CommunityGroup,
  post: GroupPublication,
  reader: Person,
) {
  const author = isClientRecord(reader) ? post.ownerAlias : authorName(post)
  pushNotice(context, reader, (language) => ({
    title: group.name,
    text: `${author}: ${post.comment || say(language, 'publication')}`,
    opens: {
      route: isClientRecord(reader) ? 'clientGroupView' : 'professionalGroupView',
      params: { groupId: group._id },
    },
  }))
  // Until a client has chosen where to get news, messages are mailed and publications aren't.
  if (!isClientRecord(reader) || !reader.settings?.notifications) return
  const before = context.store.CalEventsCommunity.findOne(
    {
      groupId: group._id,
      calEventsCommunityParentId: null,
      owner: { $ne: reader._id },
      createdAt: {
        $gte: reader.notifications?.groupUnreadSince?.[group._id] ?? new Date(0),
        $lt: post.createdAt,
      },
    },
    newestFirst,
  )
  if (!isFirstUnread(reader, post, before)) return
  mailReader(context, reader, post.owner, 'post', (language) => ({
    author,
    group: group.name,
    content: post.comment || say(language, 'publication'),
    path: `/grupos/${group._id}`,
  }))
}

/** For news about a session that are also sent by mail. The title is the subject of that mail. */
export function pushSessionNews(context: Context, person: Person, title: string, text: string): void {
  const route = isClientRecord(person) ? 'dashboardClient' : 'agenda'
  pushNotice(context, person, () => ({ title, text, opens: { route } }))
}

const newsOfClients = {
  calEvent: { key: 'completed', route: 'clientPlanification' },
  renewal: { key: 'renewed', route: 'clientInformation' },
} as const

/** Notifies the client's professional, if he has asked for such notifications. */
export function pushClientNews(
  context: Context,
  news: keyof typeof newsOfClients,
  clientId: string,
  title = '',
) {
  const client = context.store.Clients.get(clientId)
  const leader = context.store.Professionals.get(client?.subscriptionData.professionalId)
  if (!client || !preferencesOf(leader).notify[news]) return
  const { key, route } = newsOfClients[news]
  pushNotice(context, leader, (language) => ({
    title: fullName(client),
    text: say(language, key, title),
    opens: { route, params: { clientId } },
  }))
}

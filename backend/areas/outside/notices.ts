import { fullName, preferencesOf, type Client, type Professional } from '@/records'
import { isClientRecord, type ChatMessage } from '@/records/chat'
import type { CommunityGroup, GroupPublication } from '@/records/groups'
import { languageOf, translate } from '@/texts'
import type { Context } from '@backend/engine'
import { pushNotice } from '@backend/outside/push'

/** What phones are told, and which page a tap opens. */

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
    completed: 'Hat „__title__“ abgeschlossen',
    renewed: 'Das Abo „__title__“ wurde verlängert',
  },
}

const say = (language: string, key: keyof typeof texts.en, title?: string) =>
  translate(texts[languageOf(language) ?? 'en'], key, { title })

export function pushMessage(context: Context, message: ChatMessage, sender: Person, reader?: Person): void {
  const isColleague = reader && !isClientRecord(reader) && !isClientRecord(sender)
  pushNotice(context, reader, (language) => ({
    title: message.from.name,
    text: message.type === 'text' ? message.content : say(language, message.type),
    opens: { route: 'Chat', queryParams: { with: sender._id, ...(isColleague && { tab: 'team' }) } },
  }))
}

export function pushPublication(
  context: Context,
  group: CommunityGroup,
  post: GroupPublication,
  reader: Person,
) {
  pushNotice(context, reader, (language) => ({
    title: group.name,
    text: `${post.ownerName}: ${post.comment || say(language, 'publication')}`,
    opens: {
      route: isClientRecord(reader) ? 'clientGroupView' : 'professionalGroupView',
      params: { groupId: group._id },
    },
  }))
}

/** For news of a session that goes out by mail too: its subject says it all. */
export function pushSessionNews(context: Context, person: Person, title: string, text: string): void {
  const route = isClientRecord(person) ? 'dashboardClient' : 'agenda'
  pushNotice(context, person, () => ({ title, text, opens: { route } }))
}

const newsOfClients = {
  calEvent: { key: 'completed', route: 'clientPlanification' },
  renewal: { key: 'renewed', route: 'clientInformation' },
} as const

/** To the client's professional, where he has asked for it. */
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

/*
 * Writes the demo feeds of four groups through backend calls made as the people concerned.
 * fillFeeds holds the conversations; feedOf finds a group by name and returns functions that post
 * as a given person at a given time. Within a group the posts have to go from the oldest to the
 * newest, since reactions are given to whatever is newest at that moment.
 */
import type { Client, Professional } from '@/records'
import { membersOf, type ReactionKind } from '@/records/groups'
import type { Demo } from '@backend/demo'

type Person = Client | Professional

/** Has to run after the profile photos are set, since a publication takes its author's photo. */
export function fillFeeds(demo: Demo): void {
  const { coach, trainer, nutritionist, rival } = demo.teams

  const board = feedOf(demo, 'Tablón de Estudio Norte')
  board.say(900, coach, 'Estrenamos tablón: aquí os contaremos horarios, festivos y novedades del estudio.', [
    'positive',
    'love',
  ])
  board.say(310, nutritionist, 'El primer sábado del mes hago un taller de batch cooking. Traed tápers 🥕', [
    'love',
    'happy',
    'love',
    'positive',
  ])
  board.video(150, coach, 'Para los días en que no llegáis al estudio.', ['positive', 'positive'])
  board.say(
    20,
    coach,
    'La semana que viene abrimos de 8:00 a 14:00.\nHorario completo: https://estudionorte.test/horarios',
    ['positive', 'sad'],
  )

  const club = feedOf(demo, 'Club de fuerza')
  const eva = demo.store.Clients.findOne({ 'personalData.email': 'eva@demo.test' })!
  // Falls back step by step: with one other member, second and third are the same person, and with
  // none Eva takes all the parts.
  const [second = eva, third = second] = club.members.filter(({ _id }) => _id !== eva._id)
  club.say(
    500,
    coach,
    '¡Bienvenidos al club! Cada semana publicamos un entreno: hacedlo cuando podáis y compartid el resultado.',
    ['love', 'positive', 'love'],
  )
  // The id is kept for the answers below. They are dated 199 and 196 hours ago, before the next
  // post at 195, which keeps the order.
  const question = club.say(
    200,
    second,
    '¿A alguien más se le van las rodillas hacia dentro en las últimas sentadillas?',
    ['positive'],
  )
  club.comment(199, trainer, question, 'El miércoles le grabo una serie y lo miramos.')
  club.comment(196, coach, question, 'Perfecto. Si es solo fatiga, bajadle un 5 % y añadid una pausa abajo.')
  club.say(
    195,
    trainer,
    'Es muy habitual con la fatiga. Pensad en abrir el suelo con los pies, y cortad la serie si se pierde la técnica.',
    ['positive', 'positive'],
  )
  club.say(96, eva, '¡55 kg en sentadilla, y con margen! 💪', ['love', 'love', 'happy', 'positive'])
  club.workout(50, coach, 'El entreno de esta semana. Dejad dos repeticiones en reserva.', [
    'positive',
    'love',
  ])
  club.say(5, third, 'Hecho. Mañana bajo las escaleras de espaldas 😅', ['funny', 'funny'])

  const runners = feedOf(demo, 'Corredores del Norte')
  // Without members the coach speaks for both; a single member takes both parts.
  const [first = coach, other = first] = runners.members
  runners.say(170, coach, 'El sábado salimos a las 9:00 desde el estudio: 12 km suaves por el río.', [
    'positive',
    'positive',
  ])
  runners.say(120, first, 'Qué buena salida. ¡Primera vez que paso de los 10 km!', ['love', 'happy'])
  runners.say(9, other, '¿Alguien se apunta a unas series el martes por la tarde?', ['positive'])

  const lifters = feedOf(demo, 'Harbour Lifters')
  const meet = lifters.say(70, rival, 'Weigh-in on Saturday opens at 8. Bring your singlet and your ID.', [
    'positive',
  ])
  lifters.comment(69, rival, meet, 'Flight B lifts at about 11.')
  // There is no fallback here, so the group needs at least one member with a user.
  lifters.say(30, lifters.members[0]!, 'Last heavy single done: 145 moved fast.', ['love'])
}

/**
 * Each function of the feed takes how many hours ago the post was written, and the reactions of the first few
 * members.
 */
function feedOf({ store, as, now }: Demo, name: string) {
  const group = store.CommunityGroups.findOne({ name })!
  const groupId = group._id
  // Clients without a user are left out, since the calls below are made as these people.
  const members = store.Clients.find({ ...membersOf(store, group), userId: { $ne: null } })
  const at = (hoursAgo: number, person: Person) => as(person, new Date(now.getTime() - hoursAgo * 3_600_000))
  const ofTeam = { team: group.team, removed: { $ne: true } }

  function reactedTo(hoursAgo: number, reactions: ReactionKind[]): string {
    // Finds the post just written as the group's newest. If it were dated before an earlier post,
    // the reactions would go to the wrong one.
    const post = store.CalEventsCommunity.findOne({ groupId }, { sort: { createdAt: -1 } })!
    // The author doesn't react to his own post. With fewer members than reactions, the surplus
    // reactions are dropped.
    const others = members.filter(({ _id }) => _id !== post.owner).slice(0, reactions.length)
    for (const [place, member] of others.entries()) {
      const reaction = { calEventCommunityId: post._id, reactionType: reactions[place]! }
      // Reactions come an hour after the post, so a post has to be at least an hour old to keep
      // them out of the future.
      at(hoursAgo - 1, member).call('addReactionToCalEventCommunity', reaction)
    }
    return post._id
  }

  return {
    members,
    say(hoursAgo: number, by: Person, comment: string, reactions: ReactionKind[]) {
      at(hoursAgo, by).call('addCalEventCommunity', { type: 'message', comment, groupId })
      return reactedTo(hoursAgo, reactions)
    },
    workout(hoursAgo: number, by: Person, comment: string, reactions: ReactionKind[]) {
      // The author must own a workout of the group's team that is not removed; there is no
      // substitute for it.
      const calEvent = store.Workouts.findOne({ ...ofTeam, owner: by._id })!
      at(hoursAgo, by).call('addCalEventCommunity', { type: 'workout', calEvent, comment, groupId })
      reactedTo(hoursAgo, reactions)
    },
    video(hoursAgo: number, by: Person, comment: string, reactions: ReactionKind[]) {
      const calEvent = store.VideoSessions.findOne({ ...ofTeam, owner: by._id })!
      at(hoursAgo, by).call('addCalEventCommunity', { type: 'videoSession', calEvent, comment, groupId })
      reactedTo(hoursAgo, reactions)
    },
    comment(hoursAgo: number, by: Person, calEventsCommunityParentId: string, comment: string) {
      const thread = { groupId, calEventsCommunityParentId }
      // Whoever answers has opened the thread first, so it is marked as read for that person
      // before the answer is written.
      at(hoursAgo, by).call('setGroupThreadsAsRead', thread)
      at(hoursAgo, by).call('addCalEventCommunity', { type: 'message', comment, ...thread })
    },
  }
}

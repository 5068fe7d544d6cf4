import type { Client, Professional } from '@/records'
import { conversationIdOf, isClientRecord, managerIdOf, type ChatMember } from '@/records/chat'
import type { Demo } from '@backend/demo'

/** Who writes (the member himself where nobody is named), so many hours ago. */
type Line = [hoursAgo: number, text: string, by?: Professional]

export function fillChat(demo: Demo): void {
  const { coach, trainer, nutritionist, rival } = demo.teams
  const client = (name: string, leader = coach): Client =>
    demo.store.Clients.findOne({ 'personalData.name': name, 'subscriptionData.professionalId': leader._id })!

  talk(demo, client('Eva'), [
    [220, '¡Hola, Eva! Ya tienes en el calendario el nuevo bloque de fuerza. Son cuatro semanas.', coach],
    [219, '¡Genial! ¿Sigo con tres días?'],
    [218.8, 'Sí: lunes, miércoles y viernes. Lukas estará contigo los miércoles.', coach],
    [98, 'Muy buena sesión hoy. En la sentadilla, piensa en empujar el suelo con todo el pie.', trainer],
    [97, 'Gracias, Lukas. Con 55 kg me he sentido muy cómoda 💪'],
    [96.5, 'Se notaba. El miércoles probamos con 57,5.', trainer],
    [27, '¿Qué tal las agujetas? Te dejo la rutina de movilidad: https://estudionorte.test/movilidad', coach],
    [25, 'Mucho mejor, la hice anoche antes de dormir.'],
    [24.6, 'Perfecto. Si el viernes notas la espalda cargada, baja un 10 % el peso muerto.', coach],
  ])
  talk(
    demo,
    client('Emma'),
    [
      [52, 'How did the long run go?', coach],
      [50, '16 km at 5:40, and the knee stayed quiet the whole way!'],
      [1.5, 'My plan ends tomorrow. Could we keep going until the half marathon in March?'],
    ],
    { unread: true },
  )
  talk(demo, client('Hugo'), [[4, 'Marta, el jueves viajo por trabajo. ¿Puedo pasar la sesión al sábado?']], {
    unread: true,
  })
  talk(demo, client('Jonas'), [
    [75, 'Bankdrücken: 5 × 80 kg, neuer Rekord!'],
    [74, 'Stark, Jonas! Nächste Woche machen wir etwas leichter, dann greifen wir wieder an.', trainer],
  ])
  talk(demo, client('Carmen'), [
    [124, '¿Puedo cambiar el yogur de la merienda por kéfir?'],
    [122, 'Claro, la misma cantidad. Mejor natural y sin azúcar.', nutritionist],
  ])
  talk(
    demo,
    client('Lucía'),
    [[30, 'Lucía, ¡qué tres meses tan buenos! ¿Hablamos esta semana de cómo seguir?', coach]],
    { unread: true },
  )
  talk(demo, client('Mónica'), [
    [520, 'Me mudo a Valencia y lo dejo por ahora. ¡Gracias por todo!'],
    [519, 'Ha sido un placer, Mónica. Aquí nos tienes cuando quieras.', coach],
  ])
  talk(demo, trainer, [
    [47, 'Lukas, ¿puedes llevar tú el grupo de mañanas el martes?', coach],
    [46, 'Sin problema. Preparo un circuito con kettlebells.'],
  ])
  talk(demo, nutritionist, [[6, 'Ya he revisado los menús de Núria y de Carmen para enero.']], {
    unread: true,
  })
  talk(demo, client('Grace', rival), [
    [20, 'Openers for Saturday: 120, 70 and 150. Sleep well!', rival],
    [19, 'Deal. See you at weigh-in.'],
  ])
}

/** Each side has read what it answers and, unless told otherwise, the rest too. */
function talk({ as, now, store }: Demo, member: ChatMember, lines: Line[], { unread = false } = {}): void {
  const [id, managerId] = [conversationIdOf(member._id), managerIdOf(member)!]
  const _target = isClientRecord(member) ? 'clients' : 'team'
  const readers = () => store.Conversations.get(id)?.unreadBy ?? []
  const read = (personId: string) =>
    as(store.Professionals.get(personId) ?? member).call('readMessage', member._id, personId, id)

  for (const [hoursAgo, _content, by] of lines) {
    const writer = as(by ?? member, new Date(now.getTime() - hoursAgo * 3_600_000))
    read((by ?? member)._id)
    writer.call('addMessage', { _content, _to: by ? member._id : managerId, _target })
  }
  if (!unread) readers().forEach(read)
}

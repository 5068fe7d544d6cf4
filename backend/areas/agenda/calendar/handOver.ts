import { fullName } from '@/records'
import { agendaKinds } from '@/records/agenda'
import type { Context } from '@backend/engine'
import { itemsOf } from '../access'
import { followSessions } from '../bookings/tasks'
import { changeSession } from '../news/changing'

/**
 * Hands over the agenda of somebody who leaves the team. Coming sessions go to the colleague `to`, past ones keep the
 * name of the one who has left, and his private events are deleted. A private meeting goes to the leader, who could
 * read it before, while the colleague may not have been invited.
 */
export function handOverAgenda(context: Context, from: string, to: string, team: string): void {
  const { LiveSessions, PrivateEvents, Appointments, Professionals } = context.store
  const ownerName = fullName(Professionals.get(from))
  const sessions = LiveSessions.find({ owner: from })
  for (const { _id, date } of sessions)
    changeSession(context, _id, date > context.now ? { owner: to } : { ownerName })
  followSessions(context, sessions)

  for (const { _id } of PrivateEvents.find({ owner: from })) PrivateEvents.remove(_id)
  for (const { _id } of Appointments.find({ owner: from })) Appointments.update(_id, { owner: to })

  for (const kind of ['calEventProf', 'reminder'] as const) {
    const [items, { guests }] = [itemsOf(context, kind), agendaKinds[kind]]
    for (const item of items.find({ team, $or: [{ owner: from }, { [guests]: from }] })) {
      // Past meetings are not handed over, but a past reminder may still have to be dealt with.
      if (kind === 'calEventProf' && item.date <= context.now) {
        if (item.owner === from) items.update(item._id, { ownerName })
        continue
      }
      const heir = 'visibilityPublic' in item && item.visibilityPublic === false ? team : to
      const owner = item.owner === from ? heir : item.owner
      const listed = 'professionals' in item ? item.professionals : item.participants
      const others = listed.filter((id) => id !== from && id !== owner)
      // A reminder lists its owner, and a meeting does not.
      items.update(item._id, { owner, [guests]: kind === 'reminder' ? [owner, ...others] : others })
    }
  }
}

import { ownId, refuse, teamAround, type Caller } from '@/records'
import { memberBetween, memberOf, personOf, takesPart, type ChatMember } from '@/records/chat'
import { is, type ReadContext } from '@backend/engine'

/** Staff and clients alike; `me` is the id of the own record. */
export function chatter(caller: Caller) {
  const [me, team] = [ownId(caller), teamAround(caller)]
  return me && team ? { me, team } : refuse('not-allowed')
}

/** The id of a conversation that the caller takes part in; the body gets the member whose it is. */
export const ownConversation = is.transformed(is.id, (id, context) => {
  const member = memberOf(context.store, id)
  return member && takesPart(context, member) ? member : refuse('not-allowed')
})

/** Whose conversation the caller has with this partner, if he has one. */
export function memberWith(context: ReadContext, partnerId: string): ChatMember | undefined {
  const [me, partner] = [context.professional ?? context.client, personOf(context.store, partnerId)]
  const member = me && partner && memberBetween(me, partner)
  return member && takesPart(context, member) ? member : undefined
}

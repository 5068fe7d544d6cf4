import { ownId, refuse, teamAround, type Caller } from '@/records'
import { memberBetween, memberOf, personOf, takesPart, type ChatMember } from '@/records/chat'
import { is, type ReadContext } from '@backend/engine'

/** For staff and clients. `me` is the id of the caller's own record. */
export function chatter(caller: Caller) {
  const [me, team] = [ownId(caller), teamAround(caller)]
  return me && team ? { me, team } : refuse('not-allowed')
}

/**
 * The id of a conversation that the caller takes part in. The method gets the
 * client or collaborator to whom it belongs.
 */
export const ownConversation = is.transformed(is.id, (id, context) => {
  const member = memberOf(context.store, id)
  return member && takesPart(context, member) ? member : refuse('not-allowed')
})

/** The client or collaborator to whom the caller's conversation with this partner belongs, if they may have one. */
export function memberWith(context: ReadContext, partnerId: string): ChatMember | undefined {
  const [me, partner] = [context.professional ?? context.client, personOf(context.store, partnerId)]
  const member = me && partner && memberBetween(me, partner)
  return member && takesPart(context, member) ? member : undefined
}

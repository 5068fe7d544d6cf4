/*
 * Records the caller's reaction to a publication and lists who has reacted. Reactions are kept on
 * the publication itself as lists of person ids by kind, so names and pictures are looked up anew
 * for each query.
 */
import { fullName } from '@/records'
import { personOf } from '@/records/chat'
import { byReactionKind, reactionKinds, withReaction } from '@/records/groups'
import { ownPublication } from '@backend/access'
import { is, method, query } from '@backend/engine'
import { groupMember } from '../access'
import { pictureOf } from './posting'

export const reacting = {
  addReactionToCalEventCommunity: method({
    who: groupMember,
    args: [is.object({ calEventCommunityId: ownPublication, reactionType: is.oneOf(reactionKinds) })],
    run({ store, me }, { calEventCommunityId: { _id, reactions }, reactionType }) {
      store.CalEventsCommunity.update(_id, { reactions: withReaction(reactions, me, reactionType) })
    },
  }),

  /** Who has reacted. A client gets empty names, so he only sees how many there are. */
  getReactionsUsers: query({
    who: groupMember,
    args: [ownPublication],
    run: ({ store, client }, { reactions }) =>
      byReactionKind((kind) =>
        (reactions?.[kind] ?? []).map((id) => {
          // An id whose person is not found also gives an empty entry, so the length of each list
          // still equals the number of reactions.
          const person = client ? undefined : personOf(store, id)
          return person ? { name: fullName(person), imgId: pictureOf(person) ?? '' } : { name: '', imgId: '' }
        }),
      ),
  }),
}

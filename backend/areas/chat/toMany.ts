import { refuse } from '@/records'
import { audiences, mayChooseAudience } from '@/records/chat'
import type { Selector } from '@/store'
import { clientTableSelector, staff, refuseDeletedTags, teamMember, type Staff } from '@backend/access'
import { is, method, query, type ReadContext, type Taken } from '@backend/engine'
import { messageText, voiceNote } from './messages'
import { postMessage } from './posting'

const massMessage = is.object({
  _content: is.either([messageText, voiceNote]),
  _target: is.exactly('clients'),
  optionRadioClients: is.oneOf(audiences),
  tagsArray: is.transformed(is.list(is.text(100)), refuseDeletedTags),
  _andOr: is.either([is.oneOf(['and', 'or']), is.exactly(false)]),
  _colId: is.nullable(is.either([is.exactly(false), is.idOf(teamMember)])),
})

const active = (caller: ReadContext & Staff, narrowed: Selector = {}) => ({
  $and: [clientTableSelector(caller, 'allActiveClients'), narrowed],
})
const assignedTo = (id: string) => ({ 'subscriptionData.collaboratorId': id })

export const toMany = {
  assignedClientsNumber: query({
    who: staff,
    args: [],
    run: (context) => context.store.Clients.count(active(context, assignedTo(context.professional._id))),
  }),

  activeClientsNumber: query({
    who: staff,
    args: [],
    run: (context) => context.store.Clients.count(active(context)),
  }),

  /** Returns how many of the clients aren't in the application yet. */
  addMessageToMultipleClients: method({
    who: staff,
    args: [massMessage],
    run(context, sent) {
      const { store, professional } = context
      const content = sent._content
      if (typeof content !== 'string') {
        const file = store.VoiceNotes.get(content.id)
        if (file?.owner !== professional._id || file.meta.type !== 'massiveVoiceChat') refuse('not-allowed')
      }
      const audience = mayChooseAudience(context) ? audienceOf(context, sent) : assignedTo(professional._id)
      const readers = audience ? store.Clients.find(active(context, audience)) : []
      // After this refusal the dialog keeps the text, and the caller can choose others.
      if (readers.length === 0) refuse('nobody-reached')
      for (const { _id } of readers) {
        postMessage(context, { from: professional._id, to: _id, content })
      }
      return readers.filter(({ subscriptionData }) => subscriptionData.pendingInvitation).length
    },
  }),
}

/** Undefined if no colleague or no tag was chosen: the message then goes to nobody, never to everybody. */
function audienceOf({ professional }: Staff, sent: Taken<typeof massMessage>): Selector | undefined {
  const { optionRadioClients, tagsArray, _andOr, _colId } = sent
  switch (optionRadioClients) {
    case 'all':
      return {}
    case 'assigned':
      return assignedTo(professional._id)
    case 'collab':
      return _colId ? assignedTo(_colId) : undefined
    case 'tags':
      return tagsArray.length > 0 ? { tags: { [_andOr === 'and' ? '$all' : '$in']: tagsArray } } : undefined
  }
}

import { staff, teamMember } from '@backend/access'
import { is, method } from '@backend/engine'
import { choiceOfClients, chosenClients, tickedClients } from './selection'
import { addTags, tagNames } from './tags'

/** Commands for many clients at once. Either all of them change or none; the answer is how many were meant. */
export const manyClients = {
  addMultiTagsClient: method({
    who: staff,
    args: [
      is.object({
        _inputTags: tagNames,
        _clientList: is.optional(tickedClients, []),
        ...choiceOfClients.entries,
      }),
    ],
    run(context, { _inputTags, _clientList, ...choice }) {
      const clients = chosenClients(context, _clientList, choice)
      if (clients.length > 0) addTags(context, _inputTags)
      for (const { _id, tags = [] } of clients) {
        const added = _inputTags.filter((name) => !tags.includes(name))
        if (added.length > 0) context.store.Clients.update(_id, { tags: [...tags, ...added] })
      }
      return clients.length
    },
  }),

  assignClientToCollaborator: method({
    who: staff,
    args: [
      is.object({ _collaborator: is.idOf(teamMember), _clients: tickedClients, ...choiceOfClients.entries }),
    ],
    run(context, { _collaborator, _clients, ...choice }) {
      const clients = chosenClients(context, _clients, choice)
      for (const { _id, subscriptionData } of clients) {
        const assigned = subscriptionData.collaboratorId ?? []
        if (assigned.includes(_collaborator)) continue
        context.store.Clients.update(_id, { 'subscriptionData.collaboratorId': [...assigned, _collaborator] })
      }
      return clients.length
    },
  }),
}

import type { ClientMethods } from '@/records/contract/clients'
import type { MethodsOf } from '@backend/engine/area'
import { texts } from '@backend/engine/given'
import { addTags, tagName } from './tags'
import { chosenClients, teamMember } from './selection'

/** Commands for many clients at once. Either all of them change or none. */
export const manyClients = {
  addMultiTagsClient(context, { _inputTags, _clientList, ...choice }) {
    const clients = chosenClients(context, _clientList, choice)
    const names = [...new Set(texts(_inputTags).map(tagName))]
    if (clients.length > 0) addTags(context, names)
    for (const { _id, tags = [] } of clients) {
      const added = names.filter((name) => !tags.includes(name))
      if (added.length > 0) context.store.Clients.update(_id, { tags: [...tags, ...added] })
    }
    return clients.length
  },

  assignClientToCollaborator(context, { _collaborator, _clients, ...choice }) {
    const clients = chosenClients(context, _clients, choice)
    teamMember(context, _collaborator)
    for (const { _id, subscriptionData } of clients) {
      const assigned = subscriptionData.collaboratorId ?? []
      if (assigned.includes(_collaborator)) continue
      context.store.Clients.update(_id, { 'subscriptionData.collaboratorId': [...assigned, _collaborator] })
    }
    return clients.length
  },
} satisfies Partial<MethodsOf<ClientMethods>>

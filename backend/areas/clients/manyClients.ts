import { hasRole, mayEditClientInfo } from '@/records'
import { same } from '@/store'
import {
  choiceOfClients,
  clientsOfCommand,
  staff,
  staffWho,
  tagNames,
  teamMember,
  tickedClients,
} from '@backend/access'
import { setTrainers } from '@backend/areas/sales/trainers'
import { is, method } from '@backend/engine'
import { addTags, giveTags } from './tags'

/** Commands for many clients at once. Either all of them change or none. They return the number of chosen clients. */
export const manyClients = {
  addMultiTagsClient: method({
    who: staffWho(mayEditClientInfo),
    args: [
      is.object({
        _inputTags: tagNames,
        _clientList: is.optional(tickedClients, []),
        overWriteTags: is.optional(is.boolean, false),
        forAutomation: is.ignored<boolean>(),
        ...choiceOfClients.entries,
      }),
    ],
    run(context, { _inputTags, _clientList, overWriteTags, ...choice }) {
      const clients = clientsOfCommand(context, _clientList, choice)
      if (clients.length > 0) addTags(context, _inputTags)
      for (const client of clients) giveTags(context, client, _inputTags, overWriteTags)
      return clients.length
    },
  }),

  assignClientToCollaborator: method({
    who: staff,
    args: [
      is.object({
        _collaborator: is.idOf(teamMember),
        _clients: tickedClients,
        _profId: teamMember,
        ...choiceOfClients.entries,
      }),
    ],
    run(context, { _collaborator, _clients, ...choice }) {
      const clients = clientsOfCommand(context, _clients, choice)
      // Only the client list sends its filters. There clients are handed over, and on a profile they get one more trainer.
      const isHandover = choice._findFilters !== undefined
      const isLeader = hasRole(context.user, 'professional')
      for (const { _id, subscriptionData } of clients) {
        const assigned = subscriptionData.collaboratorId ?? []
        // A leader also takes clients from their only trainer. Of several trainers, the others stay: one may train the
        // client, and another plan the meals.
        const giver = isLeader && assigned.length === 1 ? assigned[0] : context.professional._id
        const stay = assigned.filter((id) => !isHandover || id !== giver || id === _collaborator)
        const trainers = [...new Set([...stay, _collaborator])]
        if (!same(trainers, assigned)) setTrainers(context, _id, trainers)
      }
      return clients.length
    },
  }),
}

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
import { addTags } from './tags'
import { giveTagsToMany } from './tagsForMany'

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
      giveTagsToMany(context, clients, _inputTags, overWriteTags)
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
      // The trainer by whom the leader has filtered the list. Clients who were ticked before may not have that trainer.
      const listedTrainer = isLeader ? choice._findFilters?._filter.professional : undefined
      for (const { _id, subscriptionData } of clients) {
        const assigned = subscriptionData.collaboratorId ?? []
        // A leader also takes clients from their only trainer, or from the one whose clients are listed. Of several
        // trainers, the others stay: one may train the client, and another plan the meals.
        const listed = assigned.find((id) => id === listedTrainer && id !== _collaborator)
        const only = isLeader && assigned.length === 1 ? assigned[0] : undefined
        const giver = listed ?? only ?? context.professional._id
        const stay = assigned.filter((id) => !isHandover || id !== giver || id === _collaborator)
        const trainers = [...new Set([...stay, _collaborator])]
        if (!same(trainers, assigned)) setTrainers(context, _id, trainers)
      }
      return clients.length
    },
  }),
}

import { professionalFields, type Professional } from '@/records'
import { collaboratorsOf, staff, theClient } from '@backend/access'
import { is, projectionOf, query, type ReadContext } from '@backend/engine'

const asColleague = projectionOf([professionalFields.ColleagueFields])
const asTrainer = projectionOf([
  ['personalData.name', 'personalData.surname', 'personalData.images.profileId'],
])

/** A client learns only their names and faces. */
const colleagues = ({ store, team, client }: ReadContext & { team: string }) =>
  store.Professionals.find(collaboratorsOf(team), {
    sort: { 'personalData.name': 1, 'personalData.surname': 1 },
  }).map((member) => (client ? asTrainer : asColleague)(member) as Professional)

/**
 * The collaborators of the caller's team; the team that he names is ignored. The leader and clients ask the first,
 * and collaborators the second.
 */
export const members = {
  allCollaborators: query({
    who: (caller) => ({ team: (caller.client ? theClient(caller) : staff(caller)).team }),
    args: [is.object({ userId: is.ignored(), profId: is.ignored() })],
    run: colleagues,
  }),

  callCollaborators: query({
    who: staff,
    args: [is.object({ profId: is.ignored() })],
    run: colleagues,
  }),
}

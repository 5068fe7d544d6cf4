import { professionalFields, type Professional } from '@/records'
import { staff, type Staff } from '@backend/access'
import { collaboratorsOf } from '@backend/areas/settings/team'
import { is, projectionOf, query, type ReadContext } from '@backend/engine'

const asColleague = projectionOf([professionalFields.ColleagueFields])

const colleagues = ({ store, team }: ReadContext & Staff) =>
  store.Professionals.find(collaboratorsOf(team), {
    sort: { 'personalData.name': 1, 'personalData.surname': 1 },
  }).map((member) => asColleague(member) as Professional)

/** The collaborators of the caller's team, whichever team he names: the leader asks the first, they the second. */
export const members = {
  allCollaborators: query({
    who: staff,
    args: [is.object({ userId: is.ignored(), profId: is.ignored() })],
    run: colleagues,
  }),

  callCollaborators: query({
    who: staff,
    args: [is.object({ profId: is.ignored() })],
    run: colleagues,
  }),
}

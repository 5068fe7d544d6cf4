import { professionalFields, teamOf, type Professional } from '@/records'
import { anybody, collaboratorsOf, staff } from '@backend/access'
import { is, projectionOf, publication, query } from '@backend/engine'

const ownerPart = projectionOf([professionalFields.TeamOwnerFields])
const ownLeader = is.record('Professionals', (caller, { _id }) => _id === teamOf(caller))

export const team = {
  /** Who leads the caller's team, as far as the team may know him. */
  findTeamProf: query({
    who: staff,
    args: [ownLeader],
    run: (_, leader) => ownerPart(leader) as Professional,
  }),

  /** The collaborators of the caller's team. Always there for those who work in it: read `Professionals`. */
  colleagues: publication({
    who: anybody,
    args: [],
    run(caller) {
      const team = teamOf(caller)
      if (!team) return []
      return [
        { from: 'Professionals', where: collaboratorsOf(team), fields: professionalFields.ColleagueFields },
      ]
    },
  }),
}

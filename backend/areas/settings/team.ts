import { professionalFields, teamOf, type Professional } from '@/records'
import { anybody, collaboratorsOf, staff } from '@backend/access'
import { is, projectionOf, publication, query } from '@backend/engine'

const ownerPart = projectionOf([professionalFields.TeamOwnerFields])
const ownLeader = is.record('Professionals', (caller, { _id }) => _id === teamOf(caller))

export const team = {
  /** The leader of the caller's team, with the fields that the team may see. */
  findTeamProf: query({
    who: staff,
    args: [ownLeader],
    run: (_, leader) => ownerPart(leader) as Professional,
  }),

  /**
   * The collaborators of the caller's team. Staff are always subscribed to them, so pages can read them from
   * `Professionals`.
   */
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

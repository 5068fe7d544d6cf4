import { professionalFields, refuse, teamOf, type Professional } from '@/records'
import { anybody, staff, teamLeader } from '@backend/access'
import { is, method, projectionOf, publication, query, type Context } from '@backend/engine'

const ownerPart = projectionOf([professionalFields.TeamOwnerFields])
const ownLeader = is.record('Professionals', (caller, { _id }) => _id === teamOf(caller))
export const collaboratorsOf = (team: string) => ({ 'subscriptionData.teamProfessional': team })

/** More than there are, and too few to fill the disk. */
const mostSteps = 50

export const team = {
  /** Marks one of the professional's first steps as done. */
  updateVerticalSteps: method({
    who: teamLeader,
    args: [is.text(50)],
    run: (context, name) => completeStep(context, context.professional, name),
  }),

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

export function completeStep({ store }: Context, { _id, demoSteps }: Professional, name: string): void {
  const others = (demoSteps?.verticalSteps ?? []).filter((step) => step.name !== name)
  if (others.length >= mostSteps) refuse('invalid-argument')
  store.Professionals.update(_id, { 'demoSteps.verticalSteps': [...others, { name, completed: true }] })
}

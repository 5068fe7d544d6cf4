import {
  activeClientsOf,
  fullName,
  hasRole,
  inCapitals,
  isSameName,
  professionalFields,
  refuse,
  teamOf,
  type Collaborator,
  type Guest,
  type Professional,
} from '@/records'
import { assignedTo, ownAccount, staff, teamLeader, teamMember, workloadOfMember } from '@backend/access'
import { removeAccount } from '@backend/areas/accounts/logins'
import { handOverAgenda } from '@backend/areas/agenda/calendar/handOver'
import { handOverUnread, reviseMenuDot } from '@backend/areas/chat/unread'
import { restateTask } from '@backend/areas/planning/writing'
import { takeOutOfGroups } from '@backend/areas/groups/saving'
import { handOverAutomations } from '@backend/areas/sales/automations/members'
import { adoptClients, setTrainers } from '@backend/areas/sales/trainers'
import { is, method, projectionOf, publication, query, type Context, type ReadContext } from '@backend/engine'

const colleaguePart = projectionOf([professionalFields.ColleagueFields])

const ownCollaborator = is.record('Professionals', (caller, { subscriptionData: { teamProfessional } }) => {
  return teamProfessional !== undefined && teamProfessional === teamOf(caller)
})

/** The members of a team, invitations to it, and how members leave it. */
export const collaborators = {
  /** The caller's collaborators. Both ids must be the caller's own. */
  'professional.getCollaboratorsByUserId': query({
    who: staff,
    args: [ownAccount, teamMember],
    run: (context) =>
      context.store.Professionals.find(
        { 'subscriptionData.teamProfessional': context.team },
        { sort: { 'personalData.name': 1, 'personalData.surname': 1 } },
      ).map((member) => withFigures(context, context.team, member)),
  }),

  allGuests: publication({
    who: teamLeader,
    args: [is.exactly('collaborator')],
    run: ({ team }, type) => [{ from: 'Guests', where: { professionalId: team, type } }],
  }),

  /**
   * Deletes a collaborator's account. One of the three choices decides who gets his clients. What he has created
   * stays with the team.
   */
  'professional.deleteCollaboratorV2': method({
    who: teamLeader,
    args: [
      is.object({
        _collaboratorIdToDelete: ownCollaborator,
        _collaboratorIdToAssign: is.optional(is.idOf(ownCollaborator)),
        assignToProfessional: is.optional(is.boolean),
        unassignClients: is.optional(is.boolean),
      }),
    ],
    run(
      context,
      { _collaboratorIdToDelete: leaving, _collaboratorIdToAssign, assignToProfessional, unassignClients },
    ) {
      const { team } = context
      const choices = [_collaboratorIdToAssign, assignToProfessional, unassignClients].filter(Boolean)
      if (choices.length > 1 || _collaboratorIdToAssign === leaving._id) refuse('invalid-argument')
      // The collaborator may have got clients after the leader was asked what to do with them.
      if (choices.length === 0 && activeClientsOf(workloadOfMember(context, team, leaving._id)) > 0)
        refuse('collaborator-has-clients')
      const heir = assignToProfessional ? team : _collaboratorIdToAssign
      handOverClients(context, team, leaving._id, heir)
      handOverTasks(context, leaving._id, heir ?? team)
      handOverAgenda(context, leaving._id, heir ?? team, team)
      handOverAutomations(context, team, leaving._id, heir)
      handOverUnread(context, { unreadBy: leaving._id })
      takeOutOfGroups(context, team, leaving._id)
      removeMember(context, team, leaving, heir)
      adoptClients(context, team)
    },
  }),
}

function withFigures(context: ReadContext, team: string, member: Professional): Collaborator {
  const { _id, userId, createdAt, subscriptionData } = member
  const { calculatedClients, compliance } = workloadOfMember(context, team, _id)
  const isForLeader = hasRole(context.user, 'professional')
  const lastVisit = isForLeader
    ? context.store.Activity.findOne({ userId }, { sort: { createdAt: -1 } })
    : undefined
  return {
    _id,
    userId,
    ...(isForLeader && { createdAt }),
    personalData: (colleaguePart(member) as Professional).personalData,
    subscriptionData: {
      teamProfessional: team,
      status: subscriptionData.status ?? 'active',
      lastActivity: lastVisit?.createdAt as Date | undefined,
      compliance,
    },
    calculatedClients,
  }
}

/** Assigns the clients of a leaving member to another. Archived clients only lose him, since they need no trainer. */
function handOverClients(context: Context, team: string, from: string, to: string | undefined): void {
  const { store } = context
  for (const { _id, subscriptionData } of store.Clients.find(assignedTo(team, from))) {
    const others = subscriptionData.collaboratorId!.filter((id) => id !== from)
    const assigned = to && !subscriptionData.archived ? [...new Set([...others, to])] : others
    setTrainers(context, _id, assigned)
  }
}

/**
 * Assigns the tasks that a leaving member has planned to another, since a task can only be changed by the team of its
 * professional.
 */
function handOverTasks(context: Context, from: string, to: string): void {
  const { CalEvents, CalEventsNutrition } = context.store
  for (const task of CalEvents.find({ professionalId: from }))
    restateTask(context, task, { professionalId: to })
  for (const { _id } of CalEventsNutrition.find({ professionalId: from }))
    CalEventsNutrition.update(_id, { professionalId: to })
}

function removeMember(context: Context, team: string, member: Professional, heir?: string): void {
  const { store, backendOnly: hidden } = context
  // The collaborator's name is stored in his notes, so that they still show who has written them.
  for (const { _id } of store.Notes.find({ owner: member._id }))
    store.Notes.update(_id, { ownerName: fullName(member) })
  store.Professionals.remove(member._id)
  reviseMenuDot(context, team)
  removeAccount(context, member.userId)
  const name = inCapitals(fullName(member))
  hidden.FormerMembers.insert({ _id: member._id, team, email: member.personalData.email, name, heir })
}

/**
 * The former id of an invited person who has been in this team before. With this id he gets back what he wrote and
 * earned; his clients and coming sessions stay with others. The name has to match too, because a studio may give the
 * same address to the next person in a job.
 */
export function formerIdOf(
  { backendOnly: hidden }: Context,
  { professionalId: team, email, ...guest }: Guest,
) {
  const name = fullName({ personalData: guest })
  const former = hidden.FormerMembers.find({ team, email }).find((one) => isSameName(one.name, name))
  if (former) hidden.FormerMembers.remove(former._id)
  return former?._id
}

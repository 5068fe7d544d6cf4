import { hasRole, professionalFields, refuse, teamOf, type Professional } from '@/records'
import type { Colleague, PublicProfessional, TeamMethods, TeamPublications } from '@/records/contract/team'
import type { Area, Context, MethodsOf, PublicationsOf } from './area'
import { text } from './given'
import { projectionOf } from './projection'

const { PublicFields, TeamOwnerFields, ColleagueFields, PaymentsFields } = professionalFields

const publicPart = projectionOf([PublicFields])
const teamOwnerPart = projectionOf([TeamOwnerFields])
const colleaguePart = projectionOf([ColleagueFields])
const paymentsPart = projectionOf([PaymentsFields])

export const team: Area = {
  methods: {
    'professional.getPaymentsInfoById'({ store }, professionalId) {
      const professional = leader(store, { _id: text(professionalId) })
      if (!professional?.paymentsData) return undefined
      const { paymentsData } = paymentsPart(professional) as Professional
      return { paymentsData: paymentsData! }
    },

    'professional.getPublicProfessionalById'({ store }, professionalId) {
      return shown(leader(store, { _id: text(professionalId) }))
    },

    'professional.getPublicProfessionalBySubdomain'({ store }, subdomain) {
      return shown(leader(store, { 'personalData.subdomain': text(subdomain) }))
    },

    'professional.getPublicProfessionalByUserId'(context, userId) {
      beHimself(context, userId)
      return shown(leader(context.store, { userId }))
    },

    'professional.getPublicProfessionalByClientUserId'(context, userId) {
      beHimself(context, userId)
      const { store, client } = context
      return client && shown(leader(store, { _id: client.subscriptionData.professionalId }))
    },

    'professional.getPublicProfessionalByCollabUserId'(context, userId) {
      beHimself(context, userId)
      return ownTeamOwner(context)
    },

    'professional.getCollaboratorsByUserId'(context, userId, professionalId) {
      beHimself(context, userId)
      const team = teamOf(context)
      if (!team || team !== professionalId) refuse('not-allowed')
      return context.store.Professionals.find(
        { 'subscriptionData.teamProfessional': team },
        { sort: { 'personalData.name': 1, 'personalData.surname': 1 } },
      ).map((colleague) => colleaguePart(colleague) as Colleague)
    },

    findTeamProf(context, teamProfessionalId) {
      const owner = ownTeamOwner(context)
      return owner?._id === teamProfessionalId ? owner : refuse('not-allowed')
    },

    'tags.getListTags'(context) {
      const team = teamOf(context)
      return team === undefined
        ? []
        : context.store.Tags.find({ team, type: 'client' }, { sort: { name: 1 } })
    },
  } satisfies MethodsOf<TeamMethods>,

  publications: {
    exposedProfessionalBySubdomain(_context, subdomain) {
      if (typeof subdomain !== 'string' || !subdomain) return []
      const where = { 'personalData.subdomain': subdomain, 'subscriptionData.teamProfessional': null }
      return [{ from: 'Professionals', where, fields: PublicFields }]
    },
  } satisfies PublicationsOf<TeamPublications>,
}

/** Professionals only: a collaborator has no public side of his own. */
function leader(store: Context['store'], where: Record<string, string>): Professional | undefined {
  return store.Professionals.findOne({ ...where, 'subscriptionData.teamProfessional': null })
}

function shown(professional: Professional | undefined): PublicProfessional | undefined {
  return professional && (publicPart(professional) as PublicProfessional)
}

function ownTeamOwner({ store, user, professional }: Context): PublicProfessional | undefined {
  if (!hasRole(user, 'collaborator')) return undefined
  const owner = store.Professionals.get(professional?.subscriptionData.teamProfessional ?? '')
  return owner && (teamOwnerPart(owner) as PublicProfessional)
}

function beHimself({ user }: Context, userId: string): void {
  if (!user || user._id !== userId) refuse('not-allowed')
}

import { hasRole, professionalFields, refuse, teamOf, type Professional } from '@/records'
import type { TeamMethods, TeamPublications } from '@/records/contract/team'
import type { Area, MethodsOf, Published, PublicationsOf } from '@backend/engine/area'
import { text } from '@backend/engine/given'
import { projectionOf } from '@backend/engine/projection'

const paymentsPart = projectionOf([professionalFields.PaymentsFields])

/** More than there are, and too few to fill the disk. */
const mostSteps = 50

const methods = {
  'professional.getPaymentsInfoById'({ store }, professionalId) {
    const professional = store.Professionals.get(text(professionalId))
    if (!professional?.paymentsData) return undefined
    return { paymentsData: (paymentsPart(professional) as Professional).paymentsData! }
  },

  updateVerticalSteps({ store, user, professional }, stepName) {
    if (!professional || !hasRole(user, 'professional')) refuse('not-allowed')
    const name = text(stepName, 50)
    const others = (professional.demoSteps?.verticalSteps ?? []).filter((step) => step.name !== name)
    if (others.length >= mostSteps) refuse('invalid-argument')
    store.Professionals.update(professional._id, {
      'demoSteps.verticalSteps': [...others, { name, completed: true }],
    })
  },
} satisfies MethodsOf<TeamMethods>

const publications = {
  exposedProfessionalBySubdomain(_caller, subdomain) {
    return subdomain ? [publicSide({ 'personalData.subdomain': text(subdomain) })] : []
  },

  profesionalExposedForGuest({ store }, guestId) {
    const guest = store.Guests.get(text(guestId))
    return guest ? [publicSide({ _id: guest.professionalId })] : []
  },

  colleagues(caller) {
    const team = teamOf(caller)
    if (!team) return []
    const where = { 'subscriptionData.teamProfessional': team }
    return [{ from: 'Professionals', where, fields: professionalFields.ColleagueFields }]
  },

  activeCampaigns({ user }) {
    if (!hasRole(user, 'professional')) return []
    return [{ from: 'Campaigns', where: { $or: [{ endDate: null }, { endDate: { $gt: new Date() } }] } }]
  },
} satisfies PublicationsOf<TeamPublications>

export const team: Area = { methods, publications }

/** One professional; his collaborators have no public side. */
function publicSide(where: Record<string, string>): Published {
  return {
    from: 'Professionals',
    where: { ...where, 'subscriptionData.teamProfessional': null },
    fields: professionalFields.PublicFields,
    limit: 1,
  }
}

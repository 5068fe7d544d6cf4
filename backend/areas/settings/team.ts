import { professionalFields, refuse, teamOf, type Professional } from '@/records'
import { anybody, teamLeader } from '@backend/access'
import { is, method, projectionOf, publication, query, type Published } from '@backend/engine'

const paymentsPart = projectionOf([professionalFields.PaymentsFields])

/** More than there are, and too few to fill the disk. */
const mostSteps = 50

export const team = {
  /** What a buyer has to know of the professional's account at the payment provider. */
  'professional.getPaymentsInfoById': query({
    who: anybody,
    args: [is.id],
    run({ store }, professionalId) {
      const professional = store.Professionals.get(professionalId)
      if (!professional?.paymentsData) return undefined
      return { paymentsData: (paymentsPart(professional) as Professional).paymentsData! }
    },
  }),

  /** Marks one of the professional's first steps as done. */
  updateVerticalSteps: method({
    who: teamLeader,
    args: [is.text(50)],
    run({ store, professional }, name) {
      const others = (professional.demoSteps?.verticalSteps ?? []).filter((step) => step.name !== name)
      if (others.length >= mostSteps) refuse('invalid-argument')
      store.Professionals.update(professional._id, {
        'demoSteps.verticalSteps': [...others, { name, completed: true }],
      })
    },
  }),

  /** The public side of a professional, for the pages under his name. */
  exposedProfessionalBySubdomain: publication({
    who: anybody,
    args: [is.optional(is.text(100))],
    run: (_, subdomain) => (subdomain ? [publicSide({ 'personalData.subdomain': subdomain })] : []),
  }),

  /** The same of the professional who has sent an invitation. */
  profesionalExposedForGuest: publication({
    who: anybody,
    args: [is.id],
    run({ store }, guestId) {
      const guest = store.Guests.get(guestId)
      return guest ? [publicSide({ _id: guest.professionalId })] : []
    },
  }),

  /** The collaborators of the caller's team. Always there for those who work in it: read `Professionals`. */
  colleagues: publication({
    who: anybody,
    args: [],
    run(caller) {
      const team = teamOf(caller)
      if (!team) return []
      const where = { 'subscriptionData.teamProfessional': team }
      return [{ from: 'Professionals', where, fields: professionalFields.ColleagueFields }]
    },
  }),
}

/** One professional; his collaborators have no public side. */
function publicSide(where: Record<string, string>): Published {
  return {
    from: 'Professionals',
    where: { ...where, 'subscriptionData.teamProfessional': null },
    fields: professionalFields.PublicFields,
    limit: 1,
  }
}

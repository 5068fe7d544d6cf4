import { professionalFields, teamAround, type Professional } from '@/records'
import { anybody, ownAccount, signedIn, teamLeader } from '@backend/access'
import { is, projectionOf, publication, query, type Published, type ReadContext } from '@backend/engine'

const publicPart = projectionOf([professionalFields.PublicFields])
const paymentsPart = projectionOf([professionalFields.PaymentsFields])

/** Only leaders have public pages; collaborators have none. */
const leaders = { 'subscriptionData.teamProfessional': null }

/** The caller's own professional. Nobody else is told with whom somebody trains or works. */
const ownLeader = query({
  who: signedIn,
  args: [ownAccount],
  run: (context) => found(context, { _id: teamAround(context) ?? '' }),
})

/** What everybody may know of a professional. */
export const publicSide = {
  'professional.getPublicProfessionalBySubdomain': query({
    who: anybody,
    args: [is.text(100)],
    run: (context, subdomain) =>
      subdomain ? found(context, { 'personalData.subdomain': subdomain }) : undefined,
  }),

  'professional.getPublicProfessionalById': query({
    who: anybody,
    args: [is.id],
    run: (context, _id) => found(context, { _id }),
  }),

  'professional.getPublicProfessionalByUserId': query({
    who: anybody,
    args: [is.id],
    run: (context, userId) => found(context, { userId }),
  }),

  'professional.getPublicProfessionalByClientUserId': ownLeader,
  'professional.getPublicProfessionalByCollabUserId': ownLeader,

  /** The part of a professional's payment data that buyers need. */
  'professional.getPaymentsInfoById': query({
    who: anybody,
    args: [is.id],
    run({ store }, professionalId) {
      const professional = store.Professionals.get(professionalId)
      if (!professional?.paymentsData) return undefined
      return { paymentsData: (paymentsPart(professional) as Professional).paymentsData! }
    },
  }),

  /** Whether the caller's own payments are switched off. */
  'professional.getPaymentsInfoByUserId': query({
    who: teamLeader,
    args: [ownAccount],
    run: ({ professional: { paymentsData } }) =>
      paymentsData && { paymentsData: { disabled: paymentsData.disabled } },
  }),

  /** The professional to whom a subdomain belongs, for his public pages. */
  exposedProfessionalBySubdomain: publication({
    who: anybody,
    args: [is.optional(is.text(100))],
    run: (_, subdomain) => (subdomain ? [published({ 'personalData.subdomain': subdomain })] : []),
  }),

  /** The professional who has sent an invitation. */
  profesionalExposedForGuest: publication({
    who: anybody,
    args: [is.id],
    run({ store }, guestId) {
      const guest = store.Guests.get(guestId)
      return guest ? [published({ _id: guest.professionalId })] : []
    },
  }),
}

function found({ store }: ReadContext, where: Record<string, string>): Professional | undefined {
  const professional = store.Professionals.findOne({ ...where, ...leaders })
  return professional && (publicPart(professional) as Professional)
}

function published(where: Record<string, string>): Published {
  const fields = professionalFields.PublicFields
  return { from: 'Professionals', where: { ...where, ...leaders }, fields, limit: 1 }
}

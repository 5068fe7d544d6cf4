import type { ClientTag, PaymentsData, Professional } from '../people'

/** What anybody may see of a professional. */
export type PublicProfessional = Pick<
  Professional,
  | '_id'
  | 'userId'
  | 'personalData'
  | 'subscriptionData'
  | 'preferences'
  | 'bookingPreferences'
  | 'customMetrics'
>

/** A collaborator, as his team knows him. */
export type Colleague = Pick<Professional, '_id' | 'userId' | 'personalData' | 'subscriptionData'>

export interface TeamMethods {
  'professional.getPaymentsInfoById'(professionalId: string): { paymentsData: PaymentsData } | undefined
  'professional.getPublicProfessionalById'(professionalId: string): PublicProfessional | undefined
  'professional.getPublicProfessionalBySubdomain'(subdomain: string): PublicProfessional | undefined
  /** The next three ask for the leader of the caller's own team, or his own professional. */
  'professional.getPublicProfessionalByUserId'(userId: string): PublicProfessional | undefined
  'professional.getPublicProfessionalByClientUserId'(userId: string): PublicProfessional | undefined
  'professional.getPublicProfessionalByCollabUserId'(userId: string): PublicProfessional | undefined
  'professional.getCollaboratorsByUserId'(userId: string, professionalId: string): Colleague[]
  findTeamProf(teamProfessionalId: string): PublicProfessional
  /** For a client an empty list. */
  'tags.getListTags'(): ClientTag[]
}

export interface TeamPublications {
  exposedProfessionalBySubdomain(subdomain: string): void
}

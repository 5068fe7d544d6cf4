import type { PaymentsData, Professional } from '../people'

/** What anybody may see of a professional. */
export type PublicProfessional = Pick<Professional, '_id' | 'userId' | 'personalData' | 'preferences'>

export interface TeamMethods {
  'professional.getPaymentsInfoById'(professionalId: string): { paymentsData: PaymentsData } | undefined
}

export interface TeamPublications {
  exposedProfessionalBySubdomain(subdomain: string): void
}

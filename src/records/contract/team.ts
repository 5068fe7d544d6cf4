import type { PaymentsData } from '../people'

export interface TeamMethods {
  /** What a buyer has to know of the professional's account at the payment provider. */
  'professional.getPaymentsInfoById'(professionalId: string): { paymentsData: PaymentsData } | undefined
  /** Marks one of the professional's first steps as done. */
  updateVerticalSteps(stepName: string): void
}

export interface TeamPublications {
  /** The public side of a professional, for the pages under his name. */
  exposedProfessionalBySubdomain(subdomain: string): void
  /** The same of the professional who has sent an invitation. */
  profesionalExposedForGuest(guestId: string): void
  /** The collaborators of the caller's team. Always there for those who work in it: read `Professionals`. */
  colleagues(): void
  /** What the service announces to its professionals at the moment. */
  activeCampaigns(): void
}

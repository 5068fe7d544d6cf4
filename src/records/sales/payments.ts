/** What has become of a payment. */
export const PaymentsStatus = {
  SUCCEEDED: 'succeeded',
  PENDING: 'pending',
  FAILED: 'failed',
  PAYED: 'payed',
} as const

/** `ALL` is sent in place of a period's start if there is none. */
export const Modes = { ALL: 'all' } as const

/** What a plan means for the collaborator who looks after its client, for each payment; figures as they were typed. */
export interface PlanTerms {
  /** Only for a plan whose first month has a price of its own. */
  colabFirstPrice?: string
  colabPrice: string
  numTask: string
  numNutriPlan: string
}

/** By the id of their plan. */
export type ReportSettings = Record<string, PlanTerms>

/** What has become of a payment. */
export const PaymentsStatus = {
  SUCCEEDED: 'succeeded',
  PENDING: 'pending',
  FAILED: 'failed',
  PAYED: 'payed',
} as const

/** How far the payment provider has come with looking at a professional's account. */
export const PAYMENTSDATA_STATUS = {
  PENDING: 'Pending Review',
  APPROVED: 'Approved',
  NOTAPPROVED: 'Not Approved',
} as const

import { clockIn, momentIn } from '@/records/figures/dates'
import type { Doc } from '@/store'
import { businessName, contactEmail, type Professional } from '../people/professional'

export const PAY_METHODS = ['bankCard', 'transfer', 'bizum', 'cash', 'paypal'] as const
export const RECEIPT_STATES = ['pending', 'payed'] as const

export type PayMethod = (typeof PAY_METHODS)[number]
export type ReceiptState = (typeof RECEIPT_STATES)[number]

export const RECEIPT_LIMITS = { lines: 100, name: 200, quantity: 9999, information: 2000 }

/** Its figures are texts, as they were typed. */
export interface ReceiptLine {
  name: string
  quantity: string
  /** Of one, with its tax included. */
  price: string
  /** A percentage. */
  tax?: string
}

/** What a receipt says, also before it is stored. */
export interface ReceiptContent {
  clientId: string
  products: ReceiptLine[]
  /** A percentage; empty for none. */
  disscount: { name: string; value: string }
  /** Only old receipts have one tax for all lines, which comes on top of their prices. */
  tax?: { value: string }
  /** See `receiptMoment`. */
  date: Date
  payMethod: PayMethod
  state: ReceiptState
  information: string
  total: number
  currency: string
}

/** The business in the head of a receipt. */
export interface Issuer {
  name: string
  email: string
  logoId?: string
}

export function issuerOf(professional: Professional): Issuer {
  const { logoId } = professional.personalData.images ?? {}
  return { name: businessName(professional), email: contactEmail(professional), ...(logoId && { logoId }) }
}

/** A payment that was taken outside the payment provider. It names its client, whom it may outlive. */
export interface Receipt extends Doc, ReceiptContent {
  owner: string
  /** As it was when the receipt was written, since the client has the receipt. Older receipts lack it. */
  issuer?: Issuer
  clientName: string
  clientSurname: string
  clientEmail: string
  createdAt: Date
}

/** Noon of the chosen day, or in the far east an hour later: lists and documents show the day as it is in UTC. */
export function receiptMoment(zone: string, day: string): Date {
  const noon = momentIn(zone, clockIn(zone, day).hour(12))
  return new Date(Math.max(noon.getTime(), Date.parse(day)))
}

import type { SessionTypeChoice } from '../agenda'
import { endsWithPeriod } from '../clients/planEnd'
import type { Client } from '../people'
import { daysOn } from '../planning/wholeDays'

/** Clients' vouchers store these codes. */
export const GENERATEDBY = { SUBPLAN: 'SUBPLAN', ONETIME: 'ONETIME' } as const

/** A subscription plan or a one-time product. */
export type VoucherOrigin = keyof typeof GENERATEDBY

export const renewPeriods = ['weeks', 'months'] as const

export type RenewPeriod = (typeof renewPeriods)[number]

/** The day of the month on which the buyer will have bought. */
export const sameDayAsPurchase = '-1'

export const voucherLimits = {
  name: 100,
  description: 1000,
  sessions: 999,
  periods: 104,
  days: 3650,
  comment: 1000,
}

/** Forms send numbers as they were typed. */
type Figure = number | string

export interface VoucherRenewal {
  renewEveryNumber: Figure
  renewPeriod: RenewPeriod
  /** The day of the week from 0 for Sunday, or else the day of the month. */
  renewOn: Figure
  /** For how long; without it for ever. */
  renewForNumber?: Figure
  renewForPeriod?: RenewPeriod
}

/** How long a voucher lasts; with none of them until it is used up. */
export interface VoucherValidity {
  renew?: VoucherRenewal
  /** A moment, or a chosen day: "YYYY-MM-DD" in a form, midnight UTC in a record. */
  expirationDate?: Date | string
  expirationDays?: Figure
}

/** What the professional decides about a voucher. */
export interface VoucherDefinition extends VoucherValidity {
  name: string
  description?: string
  sessions: Figure
  /** What it pays for: without a list any session, with an empty one no session that has a type. */
  categorySession?: SessionTypeChoice[]
  image?: string
}

/** The voucher of a plan or product, among its automations. */
export interface VoucherEntry extends VoucherDefinition {
  type: 'sessionsBonus'
  title: string
  generatedBy: VoucherOrigin
  visibleToClients: true
  createdAt: Date
}

/** A pack of sessions that a client holds. */
export interface SessionVoucher extends VoucherDefinition {
  id: string
  expirationDate?: Date
  consumedSessions: number
  /** One for each consumed session, in the order in which they were made. */
  redeemDates?: Redemption[]
  /** Absent for one that was given by hand. */
  generatedBy?: VoucherOrigin
  /** The plan or product that it came with. */
  sessionVoucherId?: string
  /** When that was sold, also for renewals. Vouchers of older versions don't say. */
  soldAt?: Date
  /** Shared by a renewing voucher and its renewals. */
  seriesId?: string
  visibleToClients: true
  goToHistory?: boolean
  createdAt: Date
  updatedAt: Date
}

export interface Redemption {
  id: string
  /** A day, kept as midnight UTC. */
  sessionDate: Date
  comment: string
  professionalId: string
  /** Who has redeemed it: for a booking the person who has booked, the client or somebody of the team. */
  profName: string
  categorySession?: SessionTypeChoice
  /** For a booking: the session, its title, and the task on the client's calendar. */
  liveSessionId?: string
  sessName?: string
  calEventId?: string
  createdAt: Date
}

/**
 * What each renewal gives. It is stored apart from the vouchers, since each of those can be edited or deleted by
 * itself.
 */
export interface VoucherSeries {
  id: string
  voucher: VoucherDefinition & Pick<SessionVoucher, 'generatedBy' | 'sessionVoucherId' | 'soldAt'>
  until?: Date
  /** The time zone in which it began, by which the days of renewal are counted. */
  zone?: string
  /**
   * The last renewal that fell into the client's time in the archive. The client gets that voucher when coming back.
   */
  missedAt?: Date
  /** Until then nothing is renewed, since the payment was refunded. */
  restsUntil?: Date
}

export function vouchersOf(client: Client | undefined): SessionVoucher[] {
  return client?.subscriptionData?.sessionVouchers ?? []
}

/**
 * The vouchers that can pay for a session on that day. Those of the plan are left out if nobody will have paid for them
 * by then: before the plan's first day, unless the session may be paid `early`, and after the end of a plan that isn't
 * renewed.
 */
export function vouchersOn(client: Client, date: Date, early = false): SessionVoucher[] {
  const { planStartsAt, plan_id, start_date, status, current_period_end: end } = client.subscriptionData
  const waits = !early && planStartsAt && date < planStartsAt
  const isOver = endsWithPeriod(client.subscriptionData) && date >= end!
  return vouchersOf(client).filter(({ sessionVoucherId, createdAt }) => {
    // Vouchers are renewed at midnight, also on the last day of a plan that ends later on that day.
    const isUnpaid = waits || (isOver && (status === 'trialing' || daysOn(createdAt, 1) > end!))
    return !(isUnpaid && sessionVoucherId === plan_id && createdAt >= start_date!)
  })
}

export function voucherEntry(
  voucher: VoucherDefinition,
  generatedBy: VoucherOrigin,
  now: Date,
): VoucherEntry {
  return {
    ...voucher,
    type: 'sessionsBonus',
    title: voucher.name,
    generatedBy,
    visibleToClients: true,
    createdAt: now,
  }
}

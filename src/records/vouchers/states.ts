import { decidedLastDay, endsWithPeriod } from '../clients/planEnd'
import { clockIn, momentIn } from '../figures/dates'
import type { Client } from '../people'
import { daysOn } from '../planning/wholeDays'
import { getNextVoucherRenewDate } from './renewal'
import {
  GENERATEDBY,
  vouchersOf,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherSeries,
  type VoucherValidity,
} from './voucher'

type Dated = VoucherValidity & { createdAt?: Date }
type Counted = Pick<SessionVoucher, 'sessions' | 'consumedSessions'>
type Usable = Dated & Counted & Pick<SessionVoucher, 'goToHistory'>

const dayFormat = 'YYYY-MM-DD'

export function sessionsLeft({ sessions, consumedSessions }: Counted): number {
  return Number(sessions) - consumedSessions
}

export function isUsedUp(voucher: Counted): boolean {
  return sessionsLeft(voucher) <= 0
}

/** When a voucher that begins at `start` ends. One that renews itself ends on the day before its renewal. */
export function expiryFrom(validity: VoucherValidity, zone: string, start: Date): Date | undefined {
  const { renew, expirationDays, expirationDate } = validity
  if (expirationDays) return momentIn(zone, clockIn(zone, start).add(Number(expirationDays), 'days'))
  if (renew) return new Date(getNextVoucherRenewDate(renew, zone, start).nextDate.getTime() - 1)
  return expirationDate ? new Date(expirationDate) : undefined
}

/**
 * When a voucher ends. A day that somebody has chosen is stored as midnight UTC, and means the start of that day in
 * the professional's time zone.
 */
function expiryOf({ expirationDate, expirationDays, createdAt }: Dated, zone: string): Date | undefined {
  if (!expirationDate) return createdAt && expiryFrom({ expirationDays }, zone, createdAt)
  const expiry = new Date(expirationDate)
  const isDay = expiry.toISOString().endsWith('T00:00:00.000Z')
  return isDay ? momentIn(zone, clockIn('UTC', expiry)) : expiry
}

/** As "YYYY-MM-DD". */
export function expiryDay(voucher: Dated, zone: string): string | undefined {
  const expiry = expiryOf(voucher, zone)
  return expiry && clockIn(zone, expiry).format(dayFormat)
}

/** The expiry day itself no longer counts. */
export function isExpired(voucher: Dated, zone: string, now: Date): boolean {
  const day = expiryDay(voucher, zone)
  return day !== undefined && day <= clockIn(zone, now).format(dayFormat)
}

/** Whether a voucher that somebody gets now has expired already. Only one that ends on a set date can have. */
export const isExpiredWhenGiven = (
  { renew, expirationDays, expirationDate }: VoucherValidity,
  zone: string,
  now: Date,
) => !renew && !expirationDays && isExpired({ expirationDate }, zone, now)

/** Whether the client's profile shows the voucher as current; all others are in its history. */
export function isActiveVoucher(voucher: SessionVoucher, zone: string, now: Date): boolean {
  return !voucher.goToHistory && !isUsedUp(voucher) && !isExpired(voucher, zone, now)
}

/** A booking can be paid up to the very moment of the expiry. */
export function hasRunOut(voucher: Dated, zone: string, now: Date): boolean {
  const expiry = expiryOf(voucher, zone)
  return expiry !== undefined && expiry <= now
}

/**
 * The client's vouchers that will be renewed before that date, and the day on which they first are, so that a renewal can
 * pay for a session then. Those of a plan that ends are not renewed any more on its last day, nor those whose payment was
 * refunded during its time.
 */
export function renewedBefore(
  client: Client | undefined,
  zone: string,
  date: Date,
): (VoucherSeries & { renewedOn: Date })[] {
  if (!client) return []
  const { voucherSeries = [], current_period_end: end } = client.subscriptionData
  const isPlanOver =
    endsWithPeriod(client.subscriptionData) && date >= momentIn(zone, clockIn(zone, end!).startOf('day'))
  return voucherSeries.flatMap((series) => {
    const latest = vouchersOf(client).find(({ seriesId }) => seriesId === series.id)
    const expiry = latest && expiryOf(latest, zone)
    if (!expiry || expiry > date || (series.until && date >= series.until)) return []
    if (isPlanOver && series.voucher.generatedBy === GENERATEDBY.SUBPLAN) return []
    if (series.restsUntil && date < series.restsUntil) return []
    return { ...series, renewedOn: new Date(expiry.getTime() + 1) }
  })
}

/** Whether a voucher of the client's plan is not renewed any more, because the plan ends before that. */
export function endsBeforeRenewal(
  client: Client,
  { seriesId, generatedBy }: Partial<Pick<SessionVoucher, 'seriesId' | 'generatedBy'>>,
  zone: string,
): boolean {
  const plan = client.subscriptionData
  const latest = vouchersOf(client).find((voucher) => voucher.seriesId === seriesId)
  const expiry = latest && expiryOf(latest, zone)
  if (!expiry || generatedBy !== GENERATEDBY.SUBPLAN) return false
  const lastDay = decidedLastDay(plan)
  // On the last day of a plan, a renewal at midnight would be for the next period, which is never paid.
  const isUnpaid = endsWithPeriod(plan) && daysOn(expiry, 1) > plan.current_period_end!
  return isUnpaid || Boolean(lastDay && lastDay <= expiry)
}

export const isUsable = (voucher: Usable, zone: string, now: Date) =>
  !voucher.goToHistory && !isUsedUp(voucher) && !hasRunOut(voucher, zone, now)

/** Whether a voucher pays for a session of that type. Every voucher pays for a session without a type. */
export const paysFor = ({ categorySession }: Pick<VoucherDefinition, 'categorySession'>, typeId?: string) =>
  !typeId || !categorySession || categorySession.some(({ _id }) => _id === typeId)

/**
 * The vouchers that can pay for a session of that type: first those made for it, the oldest first, then those for any
 * type.
 */
export function vouchersForBooking(
  vouchers: SessionVoucher[],
  typeId: string | undefined,
  zone: string,
  now: Date,
): SessionVoucher[] {
  const usable = vouchers.filter((voucher) => isUsable(voucher, zone, now))
  if (!typeId) return usable
  return [
    ...usable
      .filter(({ categorySession }) => categorySession?.some(({ _id }) => _id === typeId))
      .toReversed(),
    ...usable.filter(({ categorySession }) => !categorySession),
  ]
}

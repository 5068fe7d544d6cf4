import { clockIn, momentIn } from '../figures/dates'
import { getNextVoucherRenewDate } from './renewal'
import type { SessionVoucher, VoucherDefinition, VoucherValidity } from './voucher'

type Dated = VoucherValidity & { createdAt?: Date }

const dayFormat = 'YYYY-MM-DD'

export function sessionsLeft({ sessions, consumedSessions }: SessionVoucher): number {
  return Number(sessions) - consumedSessions
}

export function isUsedUp(voucher: SessionVoucher): boolean {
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

/** Whether the client's profile shows the voucher as current; all others are in its history. */
export function isActiveVoucher(voucher: SessionVoucher, zone: string, now: Date): boolean {
  return !voucher.goToHistory && !isUsedUp(voucher) && !isExpired(voucher, zone, now)
}

/** A booking can be paid up to the very moment of the expiry. */
export function hasRunOut(voucher: Dated, zone: string, now: Date): boolean {
  const expiry = expiryOf(voucher, zone)
  return expiry !== undefined && expiry <= now
}

export const isUsable = (voucher: SessionVoucher, zone: string, now: Date) =>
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

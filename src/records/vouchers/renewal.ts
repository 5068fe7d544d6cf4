import { clockIn, momentIn } from '../figures/dates'
import { sameDayAsPurchase, type VoucherRenewal } from './voucher'

/** When a session voucher is renewed next, and when renewing ends, by the calendar of the professional's time zone. */
export function getNextVoucherRenewDate(
  renew: VoucherRenewal,
  zone: string,
  now = new Date(),
): { nextDate: Date; until: Date } {
  const today = clockIn(zone, now)
  const renewOn = Number(renew.renewOn)
  const base = today.add(Number(renew.renewEveryNumber), renew.renewPeriod)
  const until = renew.renewForNumber
    ? today.add(Number(renew.renewForNumber), renew.renewForPeriod)
    : today.add(2, 'years')

  if (renew.renewPeriod === 'weeks') {
    return {
      nextDate: momentIn(zone, base.startOf('week').add(renewOn, 'days')),
      until: momentIn(zone, until),
    }
  }
  // Bought on the 1st, the end of this very month still lies ahead.
  const month = (today.date() === 1 && renewOn >= 28 ? base.subtract(1, 'month') : base).startOf('month')
  const nextDate = month.date(Math.min(renewOn, month.daysInMonth()))
  return { nextDate: momentIn(zone, nextDate), until: momentIn(zone, until) }
}

/** The last moment of a first voucher that lasts a whole period from today, whichever day the rule renews on. */
export function wholePeriodEnd(renew: VoucherRenewal, zone: string, now: Date): Date {
  const end = clockIn(zone, now).add(Number(renew.renewEveryNumber), renew.renewPeriod)
  const renewal = Number(renew.renewOn) >= 30 ? end.endOf('month') : end
  return momentIn(zone, renewal.subtract(1, 'day').endOf('day'))
}

/** The rule for somebody who gets the voucher now. */
export function renewalFrom(renew: VoucherRenewal, zone: string, now: Date): VoucherRenewal {
  return renew.renewOn === sameDayAsPurchase
    ? { ...renew, renewOn: String(clockIn(zone, now).date()) }
    : renew
}

/** The start of the first day without renewals, so that three months of a monthly voucher are three vouchers. */
export function renewalsEnd(renew: VoucherRenewal, zone: string, start: Date): Date | undefined {
  if (!renew.renewForNumber) return undefined
  return momentIn(zone, clockIn(zone, getNextVoucherRenewDate(renew, zone, start).until).startOf('day'))
}

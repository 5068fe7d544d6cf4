/*
 * Puts a voucher's renewal, origin and expiry into words. The input may be incomplete, since a
 * form's unfinished voucher is described by the same functions as a client's own, so each function
 * decides first which fields are there. Renewal texts are built up from the rhythm ("every 2
 * months on day 5") and an optional total period. Names of plans and products are looked up in the
 * local replicas, and expiry days are worked out in the voucher zone.
 */
import { clockIn } from '@/records/figures/dates'
import {
  expiryDay,
  GENERATEDBY,
  sameDayAsPurchase,
  type RenewPeriod,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherOrigin,
  type VoucherRenewal,
} from '@/records/vouchers'
import { t } from '@/shell/language'
import { replicas } from '@/shell/live'
import { voucherZone } from '../zone'

/** A client's voucher, that of a plan or product, or what a form holds so far. */
export type ShownVoucher = Partial<Omit<SessionVoucher, 'expirationDate'> & VoucherDefinition>

/** "Sundays" to "Saturdays". */
export const renewalWeekdays = () => [
  t('dashboard.calendar.SUNDAYLARGEMINUS'),
  t('dashboard.calendar.MONDAYLARGEMINUS'),
  t('dashboard.calendar.TUESDAYLARGEMINUS'),
  t('dashboard.calendar.WEDNESDAYLARGEMINUS'),
  t('dashboard.calendar.THURSDAYLARGEMINUS'),
  t('dashboard.calendar.FRIDAYSLARGEMINUS'),
  t('dashboard.calendar.SATURDAYLARGEMINUS'),
]

/**
 * Any origin other than a subscription plan is worded as a product.
 */
export const purchaseDayText = (origin: VoucherOrigin) =>
  origin === GENERATEDBY.SUBPLAN
    ? t('modals.addsessionvoucher.SAMEDAYASSUBSCRIPTION')
    : t('modals.addsessionvoucher.SAMEDAYASPRODUCT')

/** "weeks" or "months", as it stands after that number. */
export function periodText(period: RenewPeriod, number: number | string): string {
  // Weeks leave the choice of form to the translation's count, while months choose between two
  // keys: 1 gives the singular, and 2 or "2" the plural. `Number` is there because a form may hold
  // the figure as text.
  if (period === 'weeks') return t('modals.repeattask.WEEKS', { count: number })
  return t(Number(number) > 1 ? 'modals.repeattask.MONTHS' : 'dashboard.calendar.MONTH')
}

/** "every 2 months on day 5, for a total of 6 months" */
export function voucherRecurrencyText(renew: VoucherRenewal, origin?: VoucherOrigin): string {
  const { renewForNumber, renewForPeriod } = renew
  const rhythm = rhythmText(renew, origin)
  // Without a period the renewal has no end, so the rhythm is the whole text.
  if (!renewForPeriod) return rhythm
  // The `!` relies on a rule of the data: whoever sets `renewForPeriod` sets `renewForNumber` too.
  const period = `${renewForNumber} ${periodText(renewForPeriod, renewForNumber!)}`
  return t('modals.addsessionvoucher.DURING', { rhythm, period })
}

function rhythmText(
  { renewEveryNumber: count, renewPeriod, renewOn }: VoucherRenewal,
  origin?: VoucherOrigin,
): string {
  // For weeks, `renewOn` is an index into the weekday list, which starts on Sunday: "0" is Sundays
  // and "1" is Mondays. Reordering that list would change the day named for existing vouchers.
  if (renewPeriod === 'weeks')
    return t('modals.addsessionvoucher.EVERY_WEEKS', { count, day: renewalWeekdays()[Number(renewOn)] })
  // For months, `renewOn` is a day of the month or the marker for the day of purchase. The marker
  // is worded by origin, as the day of subscribing or of buying the product.
  return renewOn === sameDayAsPurchase && origin
    ? t('modals.addsessionvoucher.EVERY_MONTHS_SINCE', { count, day: purchaseDayText(origin) })
    : t('modals.addsessionvoucher.EVERY_MONTHS', { count, day: renewOn })
}

export function originText({ generatedBy, sessionVoucherId }: ShownVoucher): { pre: string; post: string } {
  // No origin means that the voucher was added by hand.
  if (!generatedBy)
    return { pre: t('modals.addsessionvoucher.GENERADO'), post: t('modals.addsessionvoucher.GENERADOHAND') }
  // The same id field points to a plan or to a product, depending on the origin, so the origin
  // decides which replica to search.
  const [kind, sold] =
    generatedBy === GENERATEDBY.SUBPLAN
      ? [t('modals.addsessionvoucher.GENERADOSUBSCRIPTION'), replicas.SubscriptionPlans.get(sessionVoucherId)]
      : [t('modals.addsessionvoucher.GENERADOONETIME'), replicas.Addons.get(sessionVoucherId)]
  // A plan or product that isn't in the replica leaves just the kind, without the dash and name.
  return { pre: t('modals.addsessionvoucher.GENERADOBY'), post: sold ? `${kind} - ${sold.name}` : kind }
}

/**
 * The order of the checks matters: a fixed date wins over everything, then renewal, then a number
 * of days. Zero days counts as no expiry.
 */
export function expiryText(voucher: ShownVoucher): { text: string; value?: string } {
  const { renew, expirationDate, expirationDays, generatedBy } = voucher
  // Nobody holds it yet, so there is no day to name.
  if (renew && !expirationDate) return { text: t('modals.newplan.RENEW') }
  if (!expirationDate && !expirationDays) return { text: t('modals.addsessionvoucher.NOEXPIRATIONDATE') }

  const text = t('modals.addsessionvoucher.EXPIRATIONDATE')
  // A plan's or product's voucher starts when someone buys it, so the text gives a number of days
  // after that instead of a date.
  if (!expirationDate && generatedBy) {
    return { text, value: t('modals.editautomationsaddons.DAYS_AFTER', { count: expirationDays }) }
  }
  // The expiry day is found in the voucher zone but printed in UTC, so that formatting doesn't
  // shift it to a neighbouring day.
  const day = clockIn('UTC', expiryDay(voucher, voucherZone()) ?? null)
  // A stored date gets a four-digit year, as in 31-12-2030; one counted from the days gets two, as
  // in 31-12-30.
  return { text, value: day.format(expirationDate ? 'DD-MM-YYYY' : 'DD-MM-YY') }
}

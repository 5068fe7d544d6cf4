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
  `${t('dashboard.calendar.SUNDAYLARGEMINUS')}s`,
  t('dashboard.calendar.MONDAYLARGEMINUS'),
  t('dashboard.calendar.TUESDAYLARGEMINUS'),
  t('dashboard.calendar.WEDNESDAYLARGEMINUS'),
  t('dashboard.calendar.THURSDAYLARGEMINUS'),
  t('dashboard.calendar.FRIDAYSLARGEMINUS'),
  `${t('dashboard.calendar.SATURDAYLARGEMINUS')}s`,
]

export const purchaseDayText = (origin: VoucherOrigin) =>
  origin === GENERATEDBY.SUBPLAN
    ? t('modals.addsessionvoucher.SAMEDAYASSUBSCRIPTION')
    : t('modals.addsessionvoucher.SAMEDAYASPRODUCT')

/** "weeks" or "months", as it stands after that number. */
export function periodText(period: RenewPeriod, number: number | string): string {
  if (period === 'weeks') return t('modals.repeattask.WEEKS', { count: number })
  return t(Number(number) > 1 ? 'modals.repeattask.MONTHS' : 'dashboard.calendar.MONTH')
}

/** "every 2 months on day 5", and for how long. */
export function voucherRecurrencyText(renew: VoucherRenewal, origin?: VoucherOrigin) {
  const { renewEveryNumber, renewPeriod, renewOn, renewForNumber, renewForPeriod } = renew
  return {
    rhythm: t('modals.addsessionvoucher.EVERYSINGLE', {
      count: renewEveryNumber,
      period: periodText(renewPeriod, renewEveryNumber),
      on: renewalDayText(renewPeriod, renewOn, origin),
    }),
    duringPeriod: renewForPeriod && `${renewForNumber} ${periodText(renewForPeriod, renewForNumber!)}`,
  }
}

function renewalDayText(period: RenewPeriod, on: VoucherRenewal['renewOn'], origin?: VoucherOrigin): string {
  if (period === 'weeks')
    return `${t('modals.addsessionvoucher.RENEWALWEEK')} ${renewalWeekdays()[Number(on)]}`
  return on === sameDayAsPurchase && origin
    ? `${t('modals.addsessionvoucher.RENEWALMONTH')} ${purchaseDayText(origin)}`
    : t('modals.addsessionvoucher.RENEWALDAY', { day: on })
}

export function originText({ generatedBy, sessionVoucherId }: ShownVoucher): { pre: string; post: string } {
  if (!generatedBy)
    return { pre: t('modals.addsessionvoucher.GENERADO'), post: t('modals.addsessionvoucher.GENERADOHAND') }
  const [kind, sold] =
    generatedBy === GENERATEDBY.SUBPLAN
      ? [t('modals.addsessionvoucher.GENERADOSUBSCRIPTION'), replicas.SubscriptionPlans.get(sessionVoucherId)]
      : [t('modals.addsessionvoucher.GENERADOONETIME'), replicas.Addons.get(sessionVoucherId)]
  return { pre: t('modals.addsessionvoucher.GENERADOBY'), post: sold ? `${kind} - ${sold.name}` : kind }
}

export function expiryText(voucher: ShownVoucher): { text: string; value?: string } {
  const { renew, expirationDate, expirationDays, generatedBy } = voucher
  // Nobody holds it yet, so there is no day to name.
  if (renew && !expirationDate) return { text: t('modals.newplan.RENEW') }
  if (!expirationDate && !expirationDays) return { text: t('modals.addsessionvoucher.NOEXPIRATIONDATE') }

  const text = t('modals.addsessionvoucher.EXPIRATIONDATE')
  if (!expirationDate && generatedBy) {
    const daysAfterPurchase = t('modals.editautomationsaddons.DAYSAFTERBUY').split(' ').slice(2).join(' ')
    return { text, value: `${expirationDays} ${daysAfterPurchase}` }
  }
  const day = clockIn('UTC', expiryDay(voucher, voucherZone()) ?? null)
  return { text, value: day.format(expirationDate ? 'DD-MM-YYYY' : 'DD-MM-YY') }
}

import { expiryDay, type RenewPeriod, type VoucherValidity } from '@/records/vouchers'

/** The form fields that set how long a voucher is valid. */
export interface ValidityForm {
  open: boolean
  choice?: 'autorenew' | 'expire'
  every?: number
  period?: RenewPeriod
  on?: string
  limited: boolean
  forNumber?: number
  forPeriod?: RenewPeriod
  expiryKind?: 'concreteDay' | 'daysAfter'
  day: string
  days?: number
}

const numberOf = (figure: number | string | undefined) => (figure ? Number(figure) : undefined)

export function validityFormOf(
  { renew, expirationDate, expirationDays }: VoucherValidity,
  zone: string,
): ValidityForm {
  const empty = { open: false, limited: false, day: '' }
  // `renew` is checked first, because a renewing voucher also has an expiry date: the day before its renewal.
  if (renew) {
    return {
      ...empty,
      open: true,
      choice: 'autorenew',
      every: numberOf(renew.renewEveryNumber),
      period: renew.renewPeriod,
      on: String(renew.renewOn),
      limited: Boolean(renew.renewForNumber),
      forNumber: numberOf(renew.renewForNumber),
      forPeriod: renew.renewForPeriod,
    }
  }
  if (!expirationDate && !expirationDays) return empty
  return {
    ...empty,
    open: true,
    choice: 'expire',
    expiryKind: expirationDate ? 'concreteDay' : 'daysAfter',
    day: expiryDay({ expirationDate }, zone) ?? '',
    days: numberOf(expirationDays),
  }
}

export function lacksLimit({ open, choice, limited, forNumber, forPeriod }: ValidityForm): boolean {
  return open && choice === 'autorenew' && limited && !(forNumber && forPeriod)
}

/** The validity that the form describes. Hidden fields are ignored, and so are incomplete rules. */
export function validityOf(form: ValidityForm): VoucherValidity {
  const { open, choice, every, period, on, limited, forNumber, forPeriod, expiryKind, day, days } = form
  if (!open) return {}
  if (choice === 'autorenew' && every && period && on) {
    const limit = limited &&
      forNumber &&
      forPeriod && { renewForNumber: String(forNumber), renewForPeriod: forPeriod }
    return { renew: { renewEveryNumber: String(every), renewPeriod: period, renewOn: on, ...limit } }
  }
  if (choice === 'expire' && expiryKind === 'concreteDay' && day) return { expirationDate: day }
  if (choice === 'expire' && expiryKind === 'daysAfter' && days) return { expirationDays: String(days) }
  return {}
}

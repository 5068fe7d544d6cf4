import { toSeconds } from '@/records/sales/provider'
import { randomId } from '@/store'
import type { Context } from '@backend/engine'
import { platformAccountId } from './ledger'
import { lastPayday } from './payouts'

/** How long a new account is in review: long enough to see what the application shows meanwhile. */
const reviewSeconds = 20

/** The tax rates of a new account, by its holder's country. */
export const countries = {
  ES: { tax: 'IVA', rates: [21, 10, 4] },
  DE: { tax: 'MwSt.', rates: [19, 7] },
  AT: { tax: 'USt.', rates: [20, 10] },
  CH: { tax: 'MWST', rates: [8.1, 2.6] },
  GB: { tax: 'VAT', rates: [20, 5] },
  IE: { tax: 'VAT', rates: [23, 13.5] },
  MX: { tax: 'IVA', rates: [16] },
  CL: { tax: 'IVA', rates: [19] },
  CO: { tax: 'IVA', rates: [19, 5] },
  AU: { tax: 'GST', rates: [10] },
  US: { tax: 'Tax', rates: [] },
}

export interface Applicant {
  name: string
  email: string
  country: keyof typeof countries
}

/**
 * Opens an account, as the provider's form does. Returns the code with which the application fetches the account's
 * id.
 */
export function openAccount(
  { backendOnly: hidden, newId, now }: Context,
  { name, email, country }: Applicant,
): string {
  const { tax, rates } = countries[country]
  const code = `ac_${randomId()}`
  hidden['payments.accounts'].insert({
    _id: `acct_${newId()}`,
    name,
    email,
    code,
    taxRates: rates.map((percentage) => ({
      id: `txr_${newId()}`,
      display_name: `${tax} ${percentage}%`,
      percentage,
    })),
    reviewedAt: toSeconds(now) + reviewSeconds,
    paidOutUntil: lastPayday(toSeconds(now)),
    invoices: 0,
  })
  return code
}

/** Returns the id of the service's own account, which is created at its first sale. */
export function openPlatformAccount({ backendOnly: hidden, now, settings }: Context): string {
  const accounts = hidden['payments.accounts']
  if (!accounts.get(platformAccountId))
    accounts.insert({
      _id: platformAccountId,
      name: 'Quelvo',
      email: settings.mailFrom,
      taxRates: [],
      reviewedAt: toSeconds(now),
      paidOutUntil: lastPayday(toSeconds(now)),
      invoices: 0,
    })
  return platformAccountId
}

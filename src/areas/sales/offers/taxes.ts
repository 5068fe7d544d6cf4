/*
 * Lists the taxes an offer can have, read from the session on each call.
 */
import { Session } from '@/realtime'
import { NO_TAX } from '@/records/sales'
import type { Choice } from '@/shell/kit'
import { t } from '@/shell/language'

/** The rates of the connected account, then none. */
export function accountTaxes(): Choice<string>[] {
  // Without payment data there are no rates and just "no tax" remains. The list is thus never
  // empty, and offerFormOf relies on that when it takes the first entry as the default.
  const rates = Session.get('paymentsData')?.stripeTax ?? []
  return [
    ...rates.map(({ stripe_taxRate, name }) => ({ value: stripe_taxRate, label: name })),
    { value: NO_TAX, label: t('modals.newplan.NOIVA') },
  ]
}

import { refuse } from '@/records'
import { randomId } from '@/store'
import type { Checkout, PaymentAccount } from '../provider'
import { sell } from './invoices'
import { daySeconds, type Ledger } from './ledger'

export function checkoutsOf({ checkouts }: Ledger): PaymentAccount['checkouts'] {
  return {
    // The id is random, because everybody who knows it can open the page.
    create: (checkout) => checkouts.add({ ...checkout, id: `cs_${randomId()}`, status: 'open' }).id,
    expireFor(buyerId) {
      const open = checkouts.list({}, { 'buyer.id': buyerId, status: 'open' })
      for (const { id } of open) checkouts.change(id, { status: 'expired' })
    },
  }
}

export const isOpen = ({ now }: Ledger, { status, created }: Checkout) =>
  status === 'open' && now < created + daySeconds

/** Pays a checkout. Returns false if the card is declined; then the checkout stays open for another card. */
export function payCheckout(ledger: Ledger, checkout: Checkout, card: string): boolean {
  if (!isOpen(ledger, checkout)) refuse('not-found')
  const { id, buyer, description, amount, currency, offerId } = checkout
  const customer = ledger.customers.add({ name: buyer.name, email: buyer.email }).id
  const metadata = { clientId: buyer.id, offerId, offerType: 'addon' } as const
  const { status } = sell(ledger, { customer, payment_method: card, description, amount, currency, metadata })
  if (status === 'paid') ledger.checkouts.change(id, { status: 'complete' })
  return status === 'paid'
}

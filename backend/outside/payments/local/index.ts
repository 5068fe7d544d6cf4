/*
 * Puts the payment provider's interface together from the modules beside it and keeps its records
 * in the backend's own collections. Each call for an account builds a ledger bound to that account
 * and to the context's current time, and the methods of the returned object work on it directly or
 * pass it to the functions for selling, refunds, coupons, payouts and subscriptions. What depends
 * on the time or the backend's address isn't stored with invoices, coupons and payouts but added
 * as they are read, except in the invoice figures, which are the stored records themselves.
 */
import { refuse } from '@/records'
import { fromSeconds } from '@/records/sales/provider'
import { testCards } from '@/records/sales/testCards'
import { digest, randomId } from '@/store'
import type { Context } from '@backend/engine'
import type { PaymentAccount, PaymentProvider } from '../provider'
import { openPlatformAccount } from './accounts'
import { checkoutsOf } from './checkouts'
import { createCoupon, withValidity } from './coupons'
import { refund, sell, withAddresses } from './invoices'
import { daySeconds, ledgerOf, type Ledger } from './ledger'
import { balanceOf, payOut, withStatus } from './payouts'
import { subscriptionsOf } from './subscriptions'

const loginSeconds = 15 * 60

/**
 * A payment provider for trying out the application: it keeps records as a real one does, by the backend's clock, but
 * no money moves.
 */
export function localProvider(context: Context): PaymentProvider {
  const accounts = context.backendOnly['payments.accounts']
  return {
    exchangeCode(code) {
      const { _id } = accounts.findOne({ code }) ?? refuse('invalid-connect-link')
      // Clearing the code makes a second exchange find no account, so it is refused.
      accounts.update(_id, { code: undefined })
      return _id
    },
    account: (id) => accountOf(ledgerOf(context, id)),
    // The account must be opened first, since `accountOf` refuses an id that isn't stored. Later
    // calls find it and insert nothing.
    platformAccount: () => accountOf(ledgerOf(context, openPlatformAccount(context))),
    payOut() {
      for (const { _id } of accounts.all()) payOut(ledgerOf(context, _id))
    },
  }
}

/**
 * Reads the account at once, so an unknown id is refused here, before a method is called. The
 * object keeps the ledger's time and therefore belongs to one context.
 */
function accountOf(ledger: Ledger): PaymentAccount {
  const { products, prices, coupons, customers, invoices, creditNotes, charges, movements, payouts } = ledger
  const { _id, reviewedAt, taxRates } = ledger.account()
  return {
    id: _id,
    reviewedAt: () => fromSeconds(reviewedAt),
    taxRates: () => taxRates,
    loginLink() {
      const key = randomId()
      // Only the digest is stored, so the link can't be read back from the account. A new link
      // replaces the one before, which then stops working.
      ledger.changeAccount({ login: { hash: digest(key), until: ledger.now + loginSeconds } })
      return `${ledger.pagesUrl}/accounts/${key}`
    },
    balance: () => balanceOf(ledger),
    products: {
      create: (product) => products.add(product).id,
      rename: (id, name) => void products.change(id, { name }),
    },
    prices: { create: (price) => prices.add(price).id },
    coupons: {
      create: (coupon) => createCoupon(ledger, coupon),
      get(code) {
        const coupon = coupons.get(code)
        return coupon && withValidity(ledger, coupon)
      },
      list: () => coupons.list().map((coupon) => withValidity(ledger, coupon)),
      remove: coupons.remove,
    },
    customers: {
      create: (customer) => customers.add(customer).id,
      update: (id, customer) => void customers.change(id, customer),
    },
    cardSetups: cardSetupsOf(ledger),
    checkouts: checkoutsOf(ledger),
    subscriptions: subscriptionsOf(ledger),
    invoices: {
      sell: (sale) => withAddresses(ledger, sell(ledger, sale)),
      get(id) {
        const invoice = invoices.get(id)
        return invoice && withAddresses(ledger, invoice)
      },
      list: ({ customer, ...period } = {}) =>
        invoices
          .list(period, customer === undefined ? {} : { customer })
          .map((invoice) => withAddresses(ledger, invoice)),
      noteTrainers: (id, trainers) => void invoices.change(id, { trainers }),
      figures: invoices.peek,
    },
    creditNotes: {
      create: (...given) => refund(ledger, ...given),
      list: (period) => creditNotes.list(period),
    },
    charges: { get: charges.get, list: (period) => charges.list(period) },
    movements: { list: (period) => movements.list(period) },
    payouts: { list: (period) => payouts.list(period).map((payout) => withStatus(ledger, payout)) },
  }
}

function cardSetupsOf({ cardSetups, now }: Ledger): PaymentAccount['cardSetups'] {
  return {
    create() {
      // Most set-ups are never used, because visitors leave. So those older than a day are deleted.
      const stale = cardSetups.list({ to: fromSeconds(now - daySeconds) })
      for (const { id } of stale) cardSetups.remove(id)
      const { id } = cardSetups.add({ id: `seti_${randomId()}` })
      return { client_secret: `${id}_secret_local` }
    },
    createdAt: (id) => cardSetups.need(id).created,
    outcome(id, offerId) {
      const setup = cardSetups.get(id)
      // A set-up that was used for another offer gives undefined, just like one that hasn't been
      // used.
      return setup?.offerId === offerId ? setup.outcome : undefined
    },
    use({ id, payment_method: card }, offerId, sellWith) {
      const setup = cardSetups.get(id)
      // No card also counts as saved, because a sale with a total of 0 needs none; `sell` refuses
      // a missing card for a higher total. `hasOwn` keeps inherited names such as 'toString' from
      // passing as cards.
      const isSaved = !card || (Object.hasOwn(testCards, card) && card !== 'pm_test_refused')
      if (!setup || setup.outcome || !isSaved) refuse('card-not-saved')
      // The outcome is stored after the sale. If the sale throws, this line's set-up gets no
      // outcome and isn't marked as used; once it has one, a second use is refused.
      const outcome = sellWith(card)
      cardSetups.change(id, { outcome, offerId })
      return outcome
    },
  }
}

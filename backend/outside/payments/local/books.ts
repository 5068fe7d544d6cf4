import type {
  Charge,
  Coupon,
  CreditNote,
  Invoice,
  Movement,
  Payout,
  ProviderRecord,
  ProviderSubscription,
  TaxRate,
} from '@/records/sales/provider'
import type { Collection, Doc, Store } from '@/store'
import type { Checkout } from '../provider'

export interface StoredAccount extends Doc {
  name: string
  email: string
  taxRates: TaxRate[]
  reviewedAt: number
  /** Until the application has fetched the account with it. */
  code?: string
  /** Opens its page. */
  login?: { hash: string; until: number }
  /** The last day of payouts that has been dealt with. */
  paidOutUntil: number
  /** How many it has written; their numbers leave no gap. */
  invoices: number
}

/** Without the addresses, which follow from where the backend is reached. */
export type StoredInvoice = Omit<Invoice, 'hosted_invoice_url' | 'invoice_pdf'> & { key: string }

/** What each account has for itself. */
export interface Kept {
  products: ProviderRecord & { name: string }
  prices: ProviderRecord & { product: string; unit_amount: number; currency: string; interval_count: number }
  coupons: Omit<Coupon, 'valid'>
  customers: ProviderRecord & { name: string; email: string }
  cardSetups: ProviderRecord & { outcome?: string }
  checkouts: Checkout
  subscriptions: ProviderSubscription
  invoices: StoredInvoice
  charges: Charge
  creditNotes: CreditNote
  movements: Movement
  payouts: Omit<Payout, 'status'>
}

export type Filed<Record> = Doc & Record & { account: string }

/** What the local payment provider keeps. The application reads it through the provider alone. */
export type Books = { 'payments.accounts': Collection<StoredAccount> } & {
  [Kind in keyof Kept as `payments.${Kind}`]: Collection<Filed<Kept[Kind]>>
}

/** By what each kind is looked up, besides account and time. */
const indexes: Record<keyof Kept, string[]> = {
  products: [],
  prices: [],
  coupons: [],
  customers: [],
  cardSetups: [],
  checkouts: ['id', 'buyer.id'],
  subscriptions: [],
  invoices: ['customer', 'key'],
  charges: [],
  creditNotes: ['invoice'],
  movements: [],
  payouts: [],
}

export function createBooks(store: Store): Books {
  const books = Object.entries(indexes).map(([kind, more]) =>
    store.collection(`payments.${kind}`, { indexes: [['account', 'created'], ...more] }),
  )
  books.push(store.collection('payments.accounts', { indexes: ['code', 'login.hash'] }))
  return Object.fromEntries(books.map((book) => [book.name, book])) as unknown as Books
}

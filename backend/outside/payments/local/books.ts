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
  /** The code with which the application fetches the account's id. It works once. */
  code?: string
  /** The login link that opens the account's page. */
  login?: { hash: string; until: number }
  /** The last payday that has been handled. */
  paidOutUntil: number
  /** The number of invoices so far. Invoices are numbered without gaps. */
  invoices: number
}

/** Stored without its addresses, since they depend on the backend's own address. */
export type StoredInvoice = Omit<Invoice, 'hosted_invoice_url' | 'invoice_pdf'> & { key: string }

/** The records that each account has. */
export interface Kept {
  products: ProviderRecord & { name: string }
  prices: ProviderRecord & { product: string; unit_amount: number; currency: string; interval_count: number }
  coupons: Omit<Coupon, 'valid'>
  customers: ProviderRecord & { name: string; email: string }
  cardSetups: ProviderRecord & { outcome?: string; offerId?: string }
  checkouts: Checkout
  subscriptions: ProviderSubscription
  invoices: StoredInvoice
  charges: Charge
  creditNotes: CreditNote
  movements: Movement
  payouts: Omit<Payout, 'status'>
}

export type Filed<Record> = Doc & Record & { account: string }

/** The records of the local payment provider. The application only reads them through `PaymentProvider`. */
export type Books = { 'payments.accounts': Collection<StoredAccount> } & {
  [Kind in keyof Kept as `payments.${Kind}`]: Collection<Filed<Kept[Kind]>>
}

/** The fields by which each kind of record is looked up, besides account and time. */
const indexes: Record<keyof Kept, string[]> = {
  products: [],
  prices: [],
  coupons: [],
  customers: [],
  cardSetups: [],
  checkouts: ['id', 'buyer.id'],
  subscriptions: ['customer'],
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

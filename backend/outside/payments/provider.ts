import type {
  Balance,
  Charge,
  Coupon,
  CreditNote,
  Invoice,
  Movement,
  NewCoupon,
  Payout,
  ProviderRecord,
  ProviderSubscription,
  SaleMetadata,
  TaxRate,
  Trainer,
} from '@/records/sales/provider'

/** What the application needs of a payment provider. All of it happens within the caller's transaction. */
export interface PaymentProvider {
  /** Takes the code with which somebody comes back from opening an account, once, and answers the account's id. */
  exchangeCode(code: string): string
  account(id: string): PaymentAccount
  /** The service's own, through which it sells to professionals. */
  platformAccount(): PaymentAccount
  /** Sends to the banks what has become due. */
  payOut(): void
}

/** Both ends count; one that is left out is open. */
export interface Period {
  from?: Date
  to?: Date
}

/** One seller's account. Lists come newest first, and an id of another account is not found. */
export interface PaymentAccount {
  id: string
  /** Until then it is being looked at, and takes no payments. */
  reviewedAt(): Date
  taxRates(): TaxRate[]
  /** Opens the provider's own pages for the account's holder, for a short while. */
  loginLink(): string
  balance(): Balance

  products: {
    create(product: { name: string }): string
    rename(id: string, name: string): void
  }
  prices: {
    /** Charged every `interval_count` months. */
    create(price: { product: string; unit_amount: number; currency: string; interval_count: number }): string
  }
  coupons: {
    create(coupon: NewCoupon): Coupon
    get(code: string): Coupon | undefined
    list(): Coupon[]
    /** Subscriptions that have it keep it. */
    remove(code: string): void
  }
  customers: {
    create(customer: { name: string; email: string }): string
    /** Invoices that are written already keep what they say. */
    update(id: string, customer: { name: string; email: string }): void
  }
  /** A card is saved first, by the browser, and charged afterwards. */
  cardSetups: {
    create(): { client_secret: string }
    /** In the provider's seconds. */
    createdAt(id: string): number
    /** What the sale that was made with it has answered, if there was one. */
    outcome(id: string): string | undefined
    /** Hands the saved card to one sale, and keeps its answer. */
    use<Outcome extends string>(setup: ConfirmedSetup, sell: (paymentMethod: string) => Outcome): Outcome
  }
  /** Payments that are made on the provider's own page, which tells the application of each. */
  checkouts: {
    /** Answers the id that opens that page, for a day. */
    create(checkout: NewCheckout): string
    /** Closes those that this buyer has left unpaid. */
    expireFor(buyerId: string): void
  }
  subscriptions: {
    /** Charges the first period at once, unless it begins with a trial or later. */
    create(subscription: NewSubscription): ProviderSubscription
    get(id: string): ProviderSubscription | undefined
    list(): ProviderSubscription[]
    /**
     * Renews, charges again or ends it, as far as its `next_change` has come. A period that a last day cuts short costs
     * its share of the price.
     */
    catchUp(id: string, lastDay?: number): ProviderSubscription
    /** What its next renewal will cost. */
    nextTotal(id: string, lastDay?: number): number
    cancelAtPeriodEnd(id: string, cancels: boolean): ProviderSubscription
    /** An open invoice is void then, unless it stays a debt, which is no longer collected. */
    cancelNow(id: string, unpaid?: 'void' | 'uncollectible'): ProviderSubscription
    /** Moves the start of one that has not begun yet, and its first payment with it. */
    startOn(id: string, moment: Date, lastDay?: number): ProviderSubscription
    /** What that start will cost at once, and when it is charged next. One that has begun already keeps its dates. */
    paymentsOfStart(id: string, moment: Date, lastDay?: number): { charged: number; next: number }
    /** From the next renewal on; nothing is charged or given back for the running period. */
    changePrice(
      id: string,
      to: Pick<NewSubscription, 'price' | 'tax_rate' | 'metadata'>,
    ): ProviderSubscription
    /** Without a code it has none any more. */
    setCoupon(id: string, code: string | undefined): ProviderSubscription
  }
  invoices: {
    /** Writes an invoice for one thing, and charges it. One that is declined is void. */
    sell(sale: Sale & { description: string; amount: number; currency: string }): Invoice
    get(id: string): Invoice | undefined
    list(of?: Period & { customer?: string }): Invoice[]
    noteTrainers(id: string, trainers: Trainer[]): void
    /** For adding up thousands of them: nothing is made ready to be handed on. */
    figures(period: Period): InvoiceFigures[]
  }
  creditNotes: {
    /** Gives back at most what is left of a paid invoice. The fee is not returned. */
    create(invoiceId: string, amount: number, isReward?: boolean): CreditNote
    list(period?: Period): CreditNote[]
  }
  charges: {
    get(id: string): Charge | undefined
    list(period?: Period): Charge[]
  }
  movements: { list(period?: Period): Movement[] }
  payouts: { list(period?: Period): Payout[] }
}

export type InvoiceFigures = Omit<Invoice, 'hosted_invoice_url' | 'invoice_pdf'>

export interface ConfirmedSetup {
  id: string
  payment_method: string
}

export interface Sale {
  customer: string
  payment_method: string
  /** An id that the account doesn't know means no tax. */
  tax_rate?: string
  /** A code. */
  coupon?: string
  metadata: SaleMetadata
}

export interface NewSubscription extends Sale {
  price: string
  first_amount?: number
  trial_period_days?: number
  /** Until then nothing is charged, and no trial runs. */
  starts_at?: number
  /** Whose calendar decides when a month is over: by UTC, a plan from the 1st would be charged on the 31st too. */
  time_zone?: string
}

export interface NewCheckout {
  description: string
  amount: number
  currency: string
  /** Both ids are the seller's own. */
  offerId: string
  buyer: { id: string; name: string; email: string }
  /** Where the buyer is led when he has paid, and when he turns back. */
  success_url: string
  cancel_url: string
}

export interface Checkout extends NewCheckout, ProviderRecord {
  status: 'open' | 'complete' | 'expired'
}

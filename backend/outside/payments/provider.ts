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

/** What the application needs from a payment provider. All changes are part of the caller's transaction. */
export interface PaymentProvider {
  /**
   * Exchanges the code that a professional brings back after opening an account for the account's id. A code works
   * once.
   */
  exchangeCode(code: string): string
  account(id: string): PaymentAccount
  /** The account of the service itself, for what it sells to professionals. */
  platformAccount(): PaymentAccount
  /** Pays out to the bank accounts what is due. */
  payOut(): void
}

/** Both ends are included. Without one of them the period is open on that side. */
export interface Period {
  from?: Date
  to?: Date
}

/** The account of one seller. Lists are sorted by date, the newest first. Ids of other accounts are not found. */
export interface PaymentAccount {
  id: string
  /** The moment at which the provider's review of the account ends. Until then it takes no payments. */
  reviewedAt(): Date
  taxRates(): TaxRate[]
  /** A link that opens the account's pages at the provider, for a short while. */
  loginLink(): string
  balance(): Balance

  products: {
    create(product: { name: string }): string
    rename(id: string, name: string): void
  }
  prices: {
    /** The price is charged every `interval_count` months. */
    create(price: { product: string; unit_amount: number; currency: string; interval_count: number }): string
  }
  coupons: {
    create(coupon: NewCoupon): Coupon
    get(code: string): Coupon | undefined
    list(): Coupon[]
    /** Deletes a coupon. Subscriptions that use it already keep it. */
    remove(code: string): void
  }
  customers: {
    create(customer: { name: string; email: string }): string
    /** Changes a customer's name and address. Existing invoices stay as they are. */
    update(id: string, customer: { name: string; email: string }): void
  }
  /** The browser first saves the card in a set-up; the sale then charges it. */
  cardSetups: {
    create(): { client_secret: string }
    /** The time in seconds, as the provider counts it. */
    createdAt(id: string): number
    /** The result of the sale that has used this set-up, if that was a sale of the same offer. */
    outcome(id: string, offerId: string): string | undefined
    /** Lets `sell` charge the saved card, and stores its result. A set-up can be used for one sale. */
    use<Outcome extends string>(
      setup: ConfirmedSetup,
      offerId: string,
      sell: (paymentMethod: string) => Outcome,
    ): Outcome
  }
  /** Payments on the provider's own page. The provider tells the application when one is made. */
  checkouts: {
    /** Returns the id with which that page can be opened for a day. */
    create(checkout: NewCheckout): string
    /** Closes all checkouts that this buyer has not paid. */
    expireFor(buyerId: string): void
  }
  subscriptions: {
    /** Charges the first period at once, unless it begins with a trial or later. */
    create(subscription: NewSubscription): ProviderSubscription
    get(id: string): ProviderSubscription | undefined
    list(of?: { customer: string }): ProviderSubscription[]
    /**
     * Brings a subscription up to date: renews it, tries to charge it again or ends it, if its `next_change` has
     * come. If `lastDay` shortens a period, only a part of the price is charged.
     */
    catchUp(id: string, lastDay?: number): ProviderSubscription
    /** The amount that the next renewal will cost. */
    nextTotal(id: string, lastDay?: number): number
    cancelAtPeriodEnd(id: string, cancels: boolean): ProviderSubscription
    /**
     * Ends a subscription now. An open invoice becomes void, or with "uncollectible" it stays a debt that is no
     * longer charged.
     */
    cancelNow(id: string, unpaid?: 'void' | 'uncollectible'): ProviderSubscription
    /** Moves the start of a subscription that has not begun, and its first payment with it. */
    startOn(id: string, moment: Date, lastDay?: number): ProviderSubscription
    /**
     * What would be charged at once with that start, and when the next payment would be. A subscription that has
     * begun keeps its dates.
     */
    paymentsOfStart(id: string, moment: Date, lastDay?: number): { charged: number; next: number }
    /** Changes the price from the next renewal on. For the running period nothing is charged or refunded. */
    changePrice(
      id: string,
      to: Pick<NewSubscription, 'price' | 'tax_rate' | 'metadata'>,
    ): ProviderSubscription
    /** Sets the coupon of a subscription, or removes it if `code` is undefined. */
    setCoupon(id: string, code: string | undefined): ProviderSubscription
  }
  invoices: {
    /** Sells one thing: creates an invoice and charges it. If the card is declined, the invoice is void. */
    sell(sale: Sale & { description: string; amount: number; currency: string }): Invoice
    get(id: string): Invoice | undefined
    list(of?: Period & { customer?: string }): Invoice[]
    noteTrainers(id: string, trainers: Trainer[]): void
    /** Only the figures, for adding up thousands of invoices quickly. */
    figures(period: Period): InvoiceFigures[]
  }
  creditNotes: {
    /**
     * Refunds a part of a paid invoice, at most what is left of it. The seller doesn't get the provider's fee back.
     */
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
  /** Empty if a coupon leaves nothing to pay, so that no card was saved. */
  payment_method: string
}

export interface Sale {
  customer: string
  payment_method: string
  /** The id of a tax rate. If the account doesn't have it, there is no tax. */
  tax_rate?: string
  /** The coupon's code. */
  coupon?: string
  /**
   * The time zone in which invoices are dated, and the months of a subscription counted. In UTC, a plan that begins on
   * the 1st could be charged on the 31st.
   */
  time_zone?: string
  metadata: SaleMetadata
}

export interface NewSubscription extends Sale {
  price: string
  first_amount?: number
  trial_period_days?: number
  /** The moment at which the subscription begins. Until then nothing is charged, and no trial runs. */
  starts_at?: number
}

export interface NewCheckout {
  description: string
  amount: number
  currency: string
  /** `offerId` and `buyer.id` are ids of the seller's own records. */
  offerId: string
  buyer: { id: string; name: string; email: string }
  /** The pages to which the buyer is led after paying, and after turning back. */
  success_url: string
  cancel_url: string
}

export interface Checkout extends NewCheckout, ProviderRecord {
  status: 'open' | 'complete' | 'expired'
}

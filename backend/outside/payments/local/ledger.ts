/*
 * Gives one account's view of collections that all accounts share. For each kind of record, a
 * shelf adds the account to what is stored and looked up and takes it off again on the way out, so
 * the modules that sell, refund and pay out handle plain provider records. The time is read once,
 * in seconds, so records added through one ledger carry the same time unless they bring their own.
 */
import { refuse } from '@/records'
import { toSeconds, type ProviderRecord } from '@/records/sales/provider'
import type { Collection } from '@/store'
import type { Context } from '@backend/engine'
import type { Period } from '../provider'
import type { Filed, Kept, StoredAccount } from './books'

export const daySeconds = 24 * 60 * 60

/** The path of the local provider's own pages. */
export const pagesPath = '/local-payments'

export const platformAccountId = 'acct_quelvo'

/** The records of one account, and the current time. */
export type Ledger = ReturnType<typeof ledgerOf>

export function ledgerOf(context: Context, account: string) {
  const accounts = context.backendOnly['payments.accounts']
  const now = toSeconds(context.now)

  function shelf<Kind extends keyof Kept>(kind: Kind, prefix: string) {
    type Item = Kept[Kind]
    const book = context.backendOnly[`payments.${kind}`] as unknown as Collection<Filed<ProviderRecord>>
    // Ids need to be unique only within an account: two accounts can each have a coupon 'SPRING',
    // stored as 'acct_1 SPRING' and 'acct_2 SPRING'.
    const place = (id: string) => `${account} ${id}`
    const unfiled = ({ _id, account: _account, ...item }: Filed<ProviderRecord>) => item as Item

    function get(id: string | undefined): Item | undefined {
      const filed = id ? book.get(place(id)) : undefined
      return filed && unfiled(filed)
    }
    const need = (id: string | undefined) => get(id) ?? refuse('not-found')

    function filed({ from, to }: Period = {}, where: object = {}) {
      // Both ends are included. Without a start the range begins at 0, and without an end it stays
      // open.
      const created = { $gte: from ? toSeconds(from) : 0, ...(to && { $lte: toSeconds(to) }) }
      // Newest first: sorted by ascending time, then turned round.
      return book.find({ account, created, ...where }, { sort: { created: 1 } }).toReversed()
    }

    return {
      get,
      need,
      add(item: Omit<Item, keyof ProviderRecord> & Partial<ProviderRecord>): Item {
        const id = item.id ?? `${prefix}_${context.newId()}`
        // A given creation time wins over the current one, while id, account and key come last, so
        // that an item can't override them.
        book.insert({ created: now, ...item, id, account, _id: place(id) })
        return need(id)
      },
      change(id: string, changes: Partial<Item>): Item {
        // `need` refuses an unknown id before anything is written.
        book.update(place(need(id).id), changes)
        return need(id)
      },
      remove: (id: string) => book.remove(place(need(id).id)),
      list: (period?: Period, where?: object): Item[] => filed(period, where).map(unfiled),
      /** The stored records themselves, not copies. */
      peek: (period: Period) => filed(period) as unknown as Item[],
    }
  }

  return {
    now,
    fees: context.settings.cardFees,
    pagesUrl: context.rootUrl + pagesPath,
    // Read anew at each call, because invoice numbers come from a counter in it that changes with
    // each invoice.
    account: () => accounts.get(account) ?? refuse('no-payment-account'),
    changeAccount: (changes: Partial<StoredAccount>) => accounts.update(account, changes),
    products: shelf('products', 'prod'),
    prices: shelf('prices', 'price'),
    coupons: shelf('coupons', 'co'),
    customers: shelf('customers', 'cus'),
    cardSetups: shelf('cardSetups', 'seti'),
    checkouts: shelf('checkouts', 'cs'),
    subscriptions: shelf('subscriptions', 'sub'),
    invoices: shelf('invoices', 'in'),
    charges: shelf('charges', 'ch'),
    creditNotes: shelf('creditNotes', 'cn'),
    movements: shelf('movements', 'txn'),
    payouts: shelf('payouts', 'po'),
  }
}

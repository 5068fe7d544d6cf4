/*
 * Serves receipts to the staff, as publications for the tables and as queries for a page or for
 * sums. Two lists can be searched and share their filters and their default order: one hands the
 * search and the page on as a selector, the other loads the receipts of one client and searches
 * and cuts them in memory. In both, a reader without the right to contact data doesn't get the
 * client's e-mail.
 */
import {
  clientFields,
  fromProvider,
  getRegex,
  searchedAmount,
  hasRole,
  preferencesOf,
  sumsBeside,
} from '@/records'
import { type Receipt, type ReceiptState } from '@/records/receipts'
import type { Selector } from '@/store'
import type { InEach } from '@/texts'
import {
  callersClientsSelector,
  matching,
  ownClient,
  pageFields,
  pageOf,
  searchText,
  seesContactData,
  staffWithPayments,
  teamLeader,
  type Staff,
} from '@backend/access'
import { is, publication, query, type ReadContext } from '@backend/engine'
import { between, narrowedBy, receiptFilters } from './filters'

/**
 * The stored fields behind each column that can be sorted. A client's column goes by his names
 * instead of his id, and receipts of the same date go by when they were created.
 */
const orders = {
  date: ['date', 'createdAt'],
  clientId: ['clientName', 'clientSurname'],
  products: ['products.0.name'],
  total: ['total'],
  state: ['state', 'date'],
}
const newestFirst = { date: -1 } as const

/** A collaborator sees those of his own clients. */
function receiptsOf(context: ReadContext & Staff): Selector {
  // The owner is enough for a professional, so he keeps seeing the receipts of clients who are no
  // longer in Clients.
  if (hasRole(context.user, 'professional')) return { owner: context.team }
  const clients = context.store.Clients.find(callersClientsSelector(context))
  return { owner: context.team, clientId: { $in: clients.map(({ _id }) => _id) } }
}

/** What people call the states. */
const stateWords: Record<ReceiptState, InEach> = {
  payed: ['payed paid', 'pagado', 'bezahlt'],
  pending: ['pending', 'pendiente', 'ausstehend offen'],
}

/**
 * The words for the state in three languages and the spellings of the total are joined into one
 * text, so "pendiente" finds a pending receipt whatever language the reader uses.
 */
function hasStateOrTotal({ state, total, currency }: Receipt, search: string): boolean {
  return getRegex(search).test([...stateWords[state], ...searchedAmount(total, currency)].join(' '))
}

const bound = is.optional(is.either([is.date, is.day]))

export const lists = {
  allReceiptsV1: publication({
    who: staffWithPayments,
    args: [
      is.object({
        _str: searchText,
        _toSkip: pageFields.skip,
        _limit: pageFields.limit,
        _sort: pageFields.sort,
        _filters: receiptFilters,
      }),
    ],
    run(context, { _str, _toSkip: skip, _limit: limit, _sort: sort = newestFirst, _filters }) {
      // Without the right to see e-mails the search skips them too, or a hit would give away the
      // address that `fields` leaves out.
      const seesEmail = seesContactData(context)
      // The conditions stay separate in a list because two of them may name the same field. Merged
      // into one object, a filter on `clientId` would replace the limit to a collaborator's own
      // clients that receiptsOf sets.
      const $and = [
        ...narrowedBy(context.leader, _filters),
        ...matching(_str, ['clientName', 'clientSurname', ...(seesEmail ? ['clientEmail'] : [])]),
      ]
      const page = pageOf({ skip, limit, sort }, orders)
      return [
        {
          from: 'Receipts',
          where: { ...receiptsOf(context), $and },
          fields: seesEmail ? undefined : { but: ['clientEmail'] },
          ...page,
          count: 'receiptsCountV1',
        },
      ]
    },
  }),

  allReceipts: publication({
    who: teamLeader,
    args: [],
    run: ({ team }) => [{ from: 'Receipts', where: { owner: team } }],
  }),

  /** Whom a receipt can be made out to. It is mailed in the language of the client's account, hence the `userId`. */
  allClientsPayments: publication({
    who: teamLeader,
    args: [],
    run: (context) => [
      {
        from: 'Clients',
        where: callersClientsSelector(context),
        fields: [...clientFields.paymentsField, 'userId'],
      },
    ],
  }),

  getReceiptByClientId: query({
    who: staffWithPayments,
    args: [
      is.object({
        search: searchText,
        limit: pageFields.limit,
        toSkip: pageFields.skip,
        sort: is.either([is.exactly(false), pageFields.sort]),
        filters: receiptFilters,
        clientId: ownClient,
      }),
    ],
    run(context, { search, filters, clientId: client, ...asked }) {
      const { store, leader } = context
      // A sort of false counts as none and becomes newest first before pageOf sees it.
      const { sort, skip, limit } = pageOf(
        { ...asked, skip: asked.toSkip, sort: asked.sort || newestFirst },
        orders,
      )
      const his = store.Receipts.find({ clientId: client._id, $and: narrowedBy(leader, filters) }, { sort })
      // The search runs before the page is cut, as the total has to count each match: with three
      // matches, a skip of 2 and a limit of 2, one receipt is returned beside a total of 3.
      const found = his.filter((receipt) => hasStateOrTotal(receipt, search.trim()))
      const receipts = found
        .slice(skip, skip + limit)
        .map((receipt) => (seesContactData(context) ? receipt : { ...receipt, clientEmail: '' }))
      return { receipts, total: found.length }
    },
  }),

  /**
   * The lists have a sum for each currency, in the provider's units, and begin with the
   * one in which the professional sells.
   */
  getDataReceipts: query({
    who: teamLeader,
    args: [is.object({ startDate: bound, endDate: bound })],
    run({ store, professional }, dates) {
      const own = preferencesOf(professional).payments.currency
      const all = store.Receipts.find({ owner: professional._id, date: between(professional, dates) })
      const pending = all.filter(({ state }) => state === 'pending')
      const payed = all.filter(({ state }) => state === 'payed')
      const sumsOf = (receipts: Receipt[]) =>
        sumsBeside(
          own,
          receipts.map(({ total, currency }) => ({ amount: total, currency })),
        )
      // The first sum is in the professional's own currency and is there even when it is 0, so the
      // single figures can read it unchecked. Receipts in other currencies show up in the lists of
      // sums and in the counts, but not in those figures.
      const [pendingSums, payedSums] = [sumsOf(pending), sumsOf(payed)]
      return {
        pendingPayments: fromProvider(pendingSums[0]!.amount, own),
        payedPayments: fromProvider(payedSums[0]!.amount, own),
        pendingCount: pending.length,
        payedCount: payed.length,
        pendingSums,
        payedSums,
      }
    },
  }),
}

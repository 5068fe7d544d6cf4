/*
 * Answers the three tables that a professional sees of his referral campaign: the people brought,
 * the ambassadors, and the rewards of one ambassador. The referrals are read from the store and
 * joined with the client records, and the two searchable lists then filter, sort and cut the
 * finished rows in memory. That order matters, because names and sums exist only on the rows, and
 * the total has to be counted before the page is cut. Sums of money come from `sumsFor`, which
 * keeps the professional's own currency apart from former ones.
 */
import { fullName, getRegex, grouped, moneyText, type ListPage } from '@/records'
import { wholePhone } from '@/records/clients/profile'
import type { EmbassadorRow, LeadRow, ReferredClient, RewardRow } from '@/records/campaigns'
import {
  ownClient,
  pageFields,
  pageOf,
  searchText,
  teamLeader,
  type Orders,
  type Staff,
} from '@backend/access'
import { is, query, type ReadContext } from '@backend/engine'
import { sumsFor } from './figures'

type Asking = ReadContext & Staff

/**
 * Lets each field be sorted by under its own name: `byOwnField('name', 'email')` gives `{ name:
 * ['name'], email: ['email'] }`.
 */
const byOwnField = (...fields: string[]) => Object.fromEntries(fields.map((field) => [field, [field]]))

/**
 * The keys are the names that a request may sort by, the values are fields of `LeadRow`. So `{
 * 'client.name': -1 }` sorts the rows by `name`, backwards.
 */
const leadOrders = {
  ...byOwnField('createdAt', 'name', 'status', 'email', 'phone', 'embassadorName'),
  created: ['createdAt'],
  'client.name': ['name'],
  'client.email': ['email'],
  'client.phone': ['phone'],
}

const embassadorOrders = byOwnField(
  ...['created', 'embassadorName', 'totalLeads', 'totalClientsActivated', 'totalRewards', 'totalRewardsUsed'],
)

/**
 * Spread first into `args`, so its order must match the parameters `skip, limit, sort, search` of
 * each `run`. `as const` keeps it a tuple, with a type for each place.
 */
const page = [pageFields.skip, pageFields.limit, pageFields.sort, searchText] as const

export const lists = {
  /** The clients whom the campaign has brought and who were not deleted, or only the leads among them. */
  'referalCampaigns.clients.list': query({
    who: teamLeader,
    args: [...page, is.optional(is.exactly('lead'))],
    run(context, skip, limit, sort, search, status) {
      const rows = referredRows(context, search, status)
      // `total` counts all rows found, not those of the page: 45 hits with a limit of 20 give 20
      // rows and a total of 45.
      return { clientsPaginated: cut(rows, { skip, limit, sort }, leadOrders), total: rows.length }
    },
  }),

  'referalCampaigns.embassadors.list': query({
    who: teamLeader,
    args: [...page],
    run(context, skip, limit, sort, search) {
      const isFound = finder(search)
      const rows = embassadorRows(context).filter(({ embassadorName }) => isFound(embassadorName))
      return { embassadors: cut(rows, { skip, limit, sort }, embassadorOrders), total: rows.length }
    },
  }),

  /** One ambassador's rewards, the latest first. */
  'referalCampaigns.embassadors.dashboard': query({
    who: teamLeader,
    args: [ownClient],
    run(context, embassador) {
      const his = context.store.ReferredClients.find(
        { embassadorId: embassador._id },
        { sort: { activatedAt: -1 } },
      )
      // Takes all his referrals, also those without a reward. They add nothing to the sums, and
      // `rewardRow` leaves them out of the rows below.
      const { totalRewards, totalRewardsUsed, formerRewards, formerRewardsUsed } = totalsOf(context, his)
      return {
        general: {
          fullname: fullName(embassador),
          quelvoPayActivated: context.professional.paymentsData !== undefined,
          totalReward: totalRewards,
          totalRewardUsed: totalRewardsUsed,
          formerRewards,
          formerRewardsUsed,
        },
        rows: his.flatMap((referral) => rewardRow(context, referral) ?? []),
      }
    },
  }),
}

/**
 * Both the list and the commands for "all" use this function, so that a command changes exactly those who are shown.
 */
export function referredRows(context: Asking, search: string, only?: 'lead'): LeadRow[] {
  const { store, team } = context
  const isFound = finder(search)
  return store.ReferredClients.find({ team }).flatMap(({ _id, referedClientId, embassadorId, createdAt }) => {
    const client = store.Clients.get(referedClientId)
    // A referral stays stored when its client is deleted, so a missing client is normal here and
    // drops the row.
    if (!client || (only && client.status !== only)) return []
    const [name, { email, prefix }] = [fullName(client), client.personalData]
    // Name and address are searched as one text, so one word may match the name and another the
    // address.
    if (!isFound(`${name} ${email}`)) return []
    const phone = wholePhone(client.personalData.phone, prefix)
    return {
      ...{ _id, referedClientId, clientId: referedClientId, name, image: client.imgId ?? '', email, phone },
      ...{ createdAt, embassadorId, embassadorName: nameOf(context, embassadorId) },
      status: client.status === 'lead' ? 'lead' : 'client',
    }
  })
}

function embassadorRows(context: Asking): EmbassadorRow[] {
  const { store, team } = context
  // Newest first, because `created` below takes the first referral of each group as the
  // ambassador's latest.
  const referrals = store.ReferredClients.find({ team }, { sort: { createdAt: -1 } })
  const brought = grouped(referrals, ({ embassadorId }) => embassadorId)
  return [...brought].flatMap(([_id, his]) => {
    const client = store.Clients.get(_id)
    // A deleted ambassador has no row here, though `referredRows` still shows his name beside
    // those he brought.
    if (!client) return []
    return {
      _id,
      embassadorName: fullName(client),
      image: client.imgId ?? '',
      created: his[0]!.createdAt,
      ...totalsOf(context, his),
    }
  })
}

/**
 * With pounds as the present currency, rewards of 10 € and 10 £ give `totalRewards` 10 and a
 * `formerRewards` entry of 10 in euros. `used` is summed separately, since a reward may be given
 * back in parts: 30 of 45, say.
 */
function totalsOf({ professional }: Asking, referrals: ReferredClient[]) {
  const rewards = referrals.flatMap(({ reward }) => reward ?? [])
  const earned = sumsFor(
    professional,
    rewards.map(({ amount, currency }) => ({ amount, currency })),
  )
  const used = sumsFor(
    professional,
    rewards.map(({ used, currency }) => ({ amount: used, currency })),
  )
  return {
    totalLeads: referrals.length,
    totalClientsActivated: referrals.filter(({ activatedAt }) => activatedAt).length,
    totalRewards: earned.own,
    totalRewardsUsed: used.own,
    formerRewards: earned.former,
    formerRewardsUsed: used.former,
  }
}

/**
 * The row's `id` is that of the referral, which is what `referalCampaigns.rewards.pay` expects.
 */
function rewardRow(context: Asking, { _id, referedClientId, reward }: ReferredClient): RewardRow | undefined {
  if (!reward) return undefined
  const name = nameOf(context, referedClientId)
  return {
    id: _id,
    fullname: name,
    client: { name, image: context.store.Clients.get(referedClientId)?.imgId ?? '' },
    reward: moneyText(reward.amount.toFixed(2), reward.currency, 'campaigns'),
    rewardType: reward.type,
    rewardPaid: reward.paid,
  }
}

/** The name of a client, also if he was deleted since. */
function nameOf({ store }: Asking, clientId: string): string {
  return fullName(store.Clients.get(clientId) ?? store.RemovedClients.get(clientId))
}

/** Tells whether a text contains every word of the search, in any order. */
function finder(search: string): (text: string) => boolean {
  // A search without words gives an empty list, for which `every` is true, so everything is found.
  const words = (search.match(/\S+/g) ?? []).map((word) => getRegex(word))
  return (text) => words.every((word) => word.test(text))
}

/**
 * Ignores case and accents, so "Álvaro" stands among the names with "a" and not after "z".
 */
const alphabet = new Intl.Collator('es', { sensitivity: 'base' })

function cut<Row extends object>(rows: Row[], asked: ListPage, orders: Orders): Row[] {
  const { skip, limit, sort } = pageOf(asked, orders)
  // Only the first sort field counts, so `pageOf` has to give at least one.
  const [field, direction] = Object.entries(sort)[0] as [keyof Row, number]
  const compare = ({ [field]: a }: Row, { [field]: b }: Row) =>
    typeof a === 'string' ? alphabet.compare(a, String(b)) : Number(a) - Number(b)
  // `toSorted` leaves the given rows untouched and keeps equal ones in their former order.
  return rows.toSorted((a, b) => direction * compare(a, b)).slice(skip, skip + limit)
}

import type { Client } from '@/records'
import type { SessionTypeChoice } from '@/records/agenda'
import { zoneOf } from '@/records/planning'
import type { Automation } from '@/records/sales'
import {
  isUsable,
  isUsedUp,
  vouchersOf,
  type SessionVoucher,
  type VoucherDefinition,
} from '@/records/vouchers'
import { cachedPerObject } from '@/store'
import { dayMs, type Context, type ReadContext } from '@backend/engine'
import { changeAutomations } from './automations'
import { changeSeries, seriesOf } from './giving'
import { saveVoucher } from './keeping'

type Reading = Pick<ReadContext, 'store' | 'now'>

const clientsOf = ({ store }: Reading, team: string) =>
  store.Clients.find({ 'subscriptionData.professionalId': team })

/** The day of the last session that the voucher has paid for, in milliseconds; `-Infinity` if there is none. */
const lastSessionOf = ({ redeemDates = [] }: SessionVoucher) =>
  Math.max(...redeemDates.map(({ sessionDate }) => sessionDate.getTime()))

/** True if a voucher's last session can still be cancelled, which returns it to the voucher. */
const mayComeBack = (lastSession: number, now: Date) => lastSession > now.getTime() - dayMs

/**
 * Call it when sessions get another type. Clients have paid for these sessions, so every voucher that pays for the
 * old type then pays for the new one too, also those that come with a renewal or a purchase.
 */
export function extendVouchers(context: Context, team: string, oldId: string, type: SessionTypeChoice): void {
  const names = ({ categorySession }: VoucherDefinition, id: string) =>
    categorySession?.some(({ _id }) => _id === id)
  const isLeftBehind = (voucher: VoucherDefinition) => names(voucher, oldId) && !names(voucher, type._id)
  const extended = <Voucher extends VoucherDefinition>(voucher: Voucher): Voucher => ({
    ...voucher,
    categorySession: [...voucher.categorySession!, type],
  })

  for (const client of clientsOf(context, team)) {
    for (const voucher of vouchersOf(client)) {
      const isDone = isUsedUp(voucher) && !mayComeBack(lastSessionOf(voucher), context.now)
      if (isLeftBehind(voucher) && !isDone) saveVoucher(context, client._id, extended(voucher))
    }
    for (const { id, voucher } of seriesOf(context, client._id)) {
      if (isLeftBehind(voucher)) changeSeries(context, client._id, id, extended(voucher))
    }
  }
  changeAutomations(context, team, (entry) =>
    entry.type === 'sessionsBonus' && isLeftBehind(entry) ? extended(entry) : entry,
  )
}

const vouchersIn = (automations: Automation[] = []) =>
  automations.filter((entry) => entry.type === 'sessionsBonus')

const typesOf = ({ categorySession = [] }: VoucherDefinition) => categorySession.map(({ _id }) => _id)

/**
 * Of each voucher only what decides whether its types are still needed. It is cached for every client, because reading
 * all vouchers from the disk again takes seconds, and whole vouchers would take too much memory.
 */
const summariesOf = cachedPerObject((client: Client) =>
  vouchersOf(client).map((voucher) => {
    const { goToHistory, sessions, consumedSessions, expirationDate, expirationDays, createdAt } = voucher
    return {
      types: typesOf(voucher),
      lastSession: lastSessionOf(voucher),
      /** For `isUsable`. */
      state: { goToHistory, sessions, consumedSessions, expirationDate, expirationDays, createdAt },
    }
  }),
)

/** The types that must not be deleted: without them, vouchers that clients have or may buy would pay for nothing. */
export function typesPaidFor(context: Reading, team: string): string[] {
  const { store, now } = context
  const zone = zoneOf(store.Professionals.get(team))
  const held = clientsOf(context, team).flatMap((client) => [
    ...summariesOf(client)
      .filter(({ state, lastSession }) => isUsable(state, zone, now) || mayComeBack(lastSession, now))
      .map(({ types }) => types),
    ...(client.subscriptionData.voucherSeries ?? []).map(({ voucher }) => typesOf(voucher)),
    ...vouchersIn(client.nextAutomations).map(typesOf),
  ])
  const sold = [store.SubscriptionPlans, store.Addons].flatMap((offers) =>
    offers
      .find({ team, removed: { $ne: true } })
      .flatMap(({ automations }) => vouchersIn(automations).map(typesOf)),
  )
  return [...held, ...sold].flatMap((types) => {
    const left = types.filter((id) => !store.SessionTypes.get(id)?.removed)
    return left.length === 1 ? left : []
  })
}

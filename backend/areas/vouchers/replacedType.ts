import type { SessionTypeChoice } from '@/records/agenda'
import type { Automation } from '@/records/sales'
import {
  isUsable,
  isUsedUp,
  vouchersOf,
  type SessionVoucher,
  type VoucherDefinition,
} from '@/records/vouchers'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { dayMs, type Context, type ReadContext } from '@backend/engine'
import { changeAutomations } from './automations'
import { changeSeries, seriesOf } from './giving'
import { saveVoucher } from './keeping'

type Reading = Pick<ReadContext, 'store' | 'now'>

const clientsOf = ({ store }: Reading, team: string) =>
  store.Clients.find({ 'subscriptionData.professionalId': team })

/** True if one of its sessions paid for a booking that can still be cancelled, which returns the session. */
const mayComeBack = ({ redeemDates }: SessionVoucher, now: Date) =>
  redeemDates?.some(({ sessionDate }) => sessionDate.getTime() > now.getTime() - dayMs)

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
      const isDone = isUsedUp(voucher) && !mayComeBack(voucher, context.now)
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

/** The types that must not be deleted: without them, vouchers that clients have or may buy would pay for nothing. */
export function typesPaidFor(context: Reading, team: string): string[] {
  const { store, now } = context
  const held = clientsOf(context, team).flatMap((client): VoucherDefinition[] => [
    ...vouchersOf(client).filter(
      (voucher) => isUsable(voucher, zoneOfClient(store, client._id), now) || mayComeBack(voucher, now),
    ),
    ...seriesOf(context, client._id).map(({ voucher }) => voucher),
    ...vouchersIn(client.nextAutomations),
  ])
  const sold = [store.SubscriptionPlans, store.Addons].flatMap((offers) =>
    offers.find({ team, removed: { $ne: true } }).flatMap(({ automations }) => vouchersIn(automations)),
  )
  return [...held, ...sold].flatMap(({ categorySession = [] }) => {
    const left = categorySession.filter(({ _id }) => !store.SessionTypes.get(_id)?.removed)
    return left.length === 1 ? left[0]!._id : []
  })
}

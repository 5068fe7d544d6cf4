import type { SessionTypeChoice } from '@/records/agenda'
import { isUsedUp, vouchersOf, type VoucherDefinition } from '@/records/vouchers'
import type { Context } from '@backend/engine'
import { changeSeries, seriesOf } from './giving'
import { saveVoucher } from './keeping'

/**
 * Sessions that get another type are still those that people have paid for. So whatever pays for the old type, or will
 * by a renewal or a sale, pays for the new one too.
 */
export function extendVouchers(context: Context, team: string, oldId: string, type: SessionTypeChoice): void {
  const { store } = context
  const names = ({ categorySession }: VoucherDefinition, id: string) =>
    categorySession?.some(({ _id }) => _id === id)
  const isLeftBehind = (voucher: VoucherDefinition) => names(voucher, oldId) && !names(voucher, type._id)
  const extended = <Voucher extends VoucherDefinition>(voucher: Voucher): Voucher => ({
    ...voucher,
    categorySession: [...voucher.categorySession!, type],
  })

  for (const client of store.Clients.find({ 'subscriptionData.professionalId': team })) {
    for (const voucher of vouchersOf(client)) {
      if (isLeftBehind(voucher) && !isUsedUp(voucher)) saveVoucher(context, client._id, extended(voucher))
    }
    for (const { id, voucher } of seriesOf(context, client._id)) {
      if (isLeftBehind(voucher)) changeSeries(context, client._id, id, extended(voucher))
    }
  }
  for (const offers of [store.SubscriptionPlans, store.Addons]) {
    for (const offer of offers.find({ team })) {
      const automations = offer.automations.map((entry) =>
        entry.type === 'sessionsBonus' && isLeftBehind(entry) ? extended(entry) : entry,
      )
      offers.update(offer._id, { automations })
    }
  }
}

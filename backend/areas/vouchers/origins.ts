import { vouchersOf } from '@/records/vouchers'
import { ownClient, signedIn } from '@backend/access'
import { publication } from '@backend/engine'

/** The plans and products that a client's vouchers came with, for their names. */
export const voucherOrigins = publication({
  who: signedIn,
  args: [ownClient],
  run(_, client) {
    const ids = vouchersOf(client).flatMap(({ sessionVoucherId }) => sessionVoucherId ?? [])
    const where = { _id: { $in: ids }, removed: { $ne: true } }
    return [
      { from: 'SubscriptionPlans', where, fields: ['name'] },
      { from: 'Addons', where, fields: ['name'] },
    ]
  },
})

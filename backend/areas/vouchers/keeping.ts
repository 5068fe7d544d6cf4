import { refuse, type Client } from '@/records'
import { vouchersOf, type SessionVoucher } from '@/records/vouchers'
import type { Context } from '@backend/engine'

export function voucherOf(client: Client, id: string): SessionVoucher {
  return vouchersOf(client).find((voucher) => voucher.id === id) ?? refuse('voucher-not-found')
}

export function changeVouchers(
  { store }: Context,
  clientId: string,
  change: (vouchers: SessionVoucher[]) => SessionVoucher[],
): void {
  const vouchers = vouchersOf(store.Clients.get(clientId))
  store.Clients.update(clientId, { 'subscriptionData.sessionVouchers': change(vouchers) })
}

/**
 * Always later than the voucher's last change, however soon the next one follows, because the `updatedAt` of a
 * screen's copy tells what its user has seen.
 */
export function nextStamp({ now }: Context, { updatedAt }: SessionVoucher): Date {
  return now > updatedAt ? now : new Date(updatedAt.getTime() + 1)
}

export function saveVoucher(context: Context, clientId: string, voucher: SessionVoucher): SessionVoucher {
  const saved = { ...voucher, updatedAt: nextStamp(context, voucher) }
  changeVouchers(context, clientId, (all) => all.map((each) => (each.id === saved.id ? saved : each)))
  return saved
}

export function removeVoucher(context: Context, clientId: string, id: string): void {
  changeVouchers(context, clientId, (all) => all.filter((voucher) => voucher.id !== id))
}

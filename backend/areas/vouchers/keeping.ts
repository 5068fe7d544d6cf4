import { refuse, type Client } from '@/records'
import {
  expiryFrom,
  GENERATEDBY,
  vouchersOf,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherSeries,
} from '@/records/vouchers'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import type { Context } from '@backend/engine'

export type Gift = VoucherSeries['voucher']

/** What a voucher holds, apart from how long it lasts. */
export function contentOf({ name, description, sessions, categorySession, image }: VoucherDefinition) {
  return { name, description, sessions, categorySession, image }
}

/** The id that a voucher shares with its renewals and replacements. */
export const seriesIdOf = ({ id, seriesId = id }: SessionVoucher) => seriesId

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

/** Puts a voucher before the client's others. */
export function addVoucher(
  context: Context,
  clientId: string,
  gift: Gift & { seriesId?: string },
  createdAt = context.now,
  validFrom = createdAt,
): SessionVoucher {
  const { store, now, newId } = context
  const { status } = store.Clients.get(clientId)!.subscriptionData
  // While a payment for the plan is overdue, its vouchers wait in the history.
  const isUnpaid = status === 'past_due' && gift.generatedBy === GENERATEDBY.SUBPLAN
  const voucher: SessionVoucher = {
    ...gift,
    ...(isUnpaid && { goToHistory: true }),
    id: newId(),
    expirationDate: expiryFrom(gift, zoneOfClient(store, clientId), validFrom),
    consumedSessions: 0,
    visibleToClients: true,
    createdAt,
    updatedAt: now,
  }
  changeVouchers(context, clientId, (others) => [voucher, ...others])
  return voucher
}

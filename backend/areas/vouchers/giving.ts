import {
  expiryFrom,
  GENERATEDBY,
  getNextVoucherRenewDate,
  renewalFrom,
  renewalsEnd,
  vouchersOf,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherEntry,
  type VoucherRenewal,
  type VoucherSeries,
} from '@/records/vouchers'
import { toSeconds, type SaleMetadata } from '@/records/sales/provider'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { job, type Context } from '@backend/engine'
import { changeVouchers, saveVoucher } from './keeping'

type Gift = VoucherSeries['voucher']

/** What a voucher holds, apart from how long it lasts. */
export function contentOf({ name, description, sessions, categorySession, image }: VoucherDefinition) {
  return { name, description, sessions, categorySession, image }
}

/** It stands first among the client's vouchers and, if it renews, does so by itself from now on. */
export function giveVoucher(context: Context, clientId: string, gift: Gift): SessionVoucher {
  return addVoucher(context, clientId, gift.renew ? startSeries(context, clientId, gift, gift.renew) : gift)
}

/** For the buyer of the plan or product with that id. */
export function giveSoldVoucher(
  context: Context,
  clientId: string,
  entry: VoucherEntry,
  soldId: string,
): SessionVoucher {
  const { renew, expirationDate, expirationDays, generatedBy } = entry
  if (generatedBy === GENERATEDBY.SUBPLAN) endPlanVouchers(context, clientId)
  const validity = { renew, expirationDate, expirationDays }
  return giveVoucher(context, clientId, {
    ...contentOf(entry),
    ...validity,
    generatedBy,
    sessionVoucherId: soldId,
  })
}

/** When his plan ends he keeps the vouchers that he has. He gets no more, so they promise none. */
export function endPlanVouchers(context: Context, clientId: string): void {
  for (const { id, voucher } of seriesOf(context, clientId)) {
    if (voucher.generatedBy !== GENERATEDBY.SUBPLAN) continue
    endSeries(context, clientId, id)
    for (const given of vouchersOf(context.store.Clients.get(clientId)))
      if (given.seriesId === id) saveVoucher(context, clientId, { ...given, renew: undefined })
  }
}

/** What came with a purchase that was paid back rests in the history, should the client have it all the same. */
export function restSoldVoucher(context: Context, { clientId, offerId }: SaleMetadata, soldAt: number): void {
  const vouchers = vouchersOf(context.store.Clients.get(clientId))
  const sold = vouchers.find(
    ({ sessionVoucherId, createdAt }) => sessionVoucherId === offerId && toSeconds(createdAt) === soldAt,
  )
  if (!sold) return
  const { id, seriesId } = sold
  if (seriesId) endSeries(context, clientId, seriesId)
  for (const voucher of vouchers.filter((one) => one.id === id || (seriesId && one.seriesId === seriesId)))
    saveVoucher(context, clientId, { ...voucher, goToHistory: true })
}

export function forgetRenewals(context: Context, clientId: string): void {
  for (const { id } of seriesOf(context, clientId)) context.cancel(renewVoucher, id)
}

export const renewVoucher = job({
  run(context, clientId: string, seriesId: string) {
    const series = seriesOf(context, clientId).find(({ id }) => id === seriesId)
    if (!series) return
    const { archived, status } = context.store.Clients.get(clientId)!.subscriptionData
    // Until his plan is paid, it waits with the others.
    const goToHistory = status === 'past_due' && series.voucher.generatedBy === GENERATEDBY.SUBPLAN
    if (!archived)
      addVoucher(context, clientId, { ...series.voucher, seriesId, ...(goToHistory && { goToHistory }) })
    planRenewal(context, clientId, series)
  },
})

/** Plans the renewals; the answer is what the first voucher of the series is made of. */
export function startSeries(context: Context, clientId: string, gift: Gift, rule: VoucherRenewal) {
  const zone = zoneOfClient(context.store, clientId)
  const renew = renewalFrom(rule, zone, context.now)
  const { generatedBy, sessionVoucherId } = gift
  const voucher = { ...contentOf(gift), renew, generatedBy, sessionVoucherId }
  const series = { id: context.newId(), voucher, until: renewalsEnd(renew, zone, context.now) }
  saveSeries(context, clientId, [...seriesOf(context, clientId), series])
  planRenewal(context, clientId, series)
  return { ...voucher, seriesId: series.id }
}

/** The coming renewals hold what this voucher holds. */
export function changeSeries(
  context: Context,
  clientId: string,
  seriesId: string,
  model: VoucherDefinition,
): void {
  const changed = seriesOf(context, clientId).map((series) =>
    series.id === seriesId ? { ...series, voucher: { ...series.voucher, ...contentOf(model) } } : series,
  )
  saveSeries(context, clientId, changed)
}

export function endSeries(context: Context, clientId: string, seriesId: string): void {
  context.cancel(renewVoucher, seriesId)
  saveSeries(
    context,
    clientId,
    seriesOf(context, clientId).filter(({ id }) => id !== seriesId),
  )
}

function planRenewal(context: Context, clientId: string, { id, voucher, until }: VoucherSeries): void {
  const { nextDate } = getNextVoucherRenewDate(
    voucher.renew!,
    zoneOfClient(context.store, clientId),
    context.now,
  )
  if (until && nextDate >= until) endSeries(context, clientId, id)
  else context.schedule(renewVoucher, id, nextDate, clientId, id)
}

function addVoucher(context: Context, clientId: string, gift: Gift & { seriesId?: string }): SessionVoucher {
  const { store, now, newId } = context
  const voucher: SessionVoucher = {
    ...gift,
    id: newId(),
    expirationDate: expiryFrom(gift, zoneOfClient(store, clientId), now),
    consumedSessions: 0,
    visibleToClients: true,
    createdAt: now,
    updatedAt: now,
  }
  changeVouchers(context, clientId, (others) => [voucher, ...others])
  return voucher
}

export function seriesOf({ store }: Context, clientId: string): VoucherSeries[] {
  return store.Clients.get(clientId)?.subscriptionData.voucherSeries ?? []
}

function saveSeries({ store }: Context, clientId: string, series: VoucherSeries[]): void {
  store.Clients.update(clientId, { 'subscriptionData.voucherSeries': series })
}

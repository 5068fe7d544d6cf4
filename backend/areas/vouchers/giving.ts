import type { Client } from '@/records'
import { clockIn } from '@/records/figures/dates'
import { dayIn, daysIn } from '@/records/planning'
import {
  expiryFrom,
  GENERATEDBY,
  getNextVoucherRenewDate,
  hasRunOut,
  renewalFrom,
  renewalsEnd,
  sameDayAsPurchase,
  vouchersOf,
  type SessionVoucher,
  type VoucherEntry,
  type VoucherRenewal,
  type VoucherSeries,
} from '@/records/vouchers'
import { toSeconds, type SaleMetadata } from '@/records/sales/provider'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { renewMissedVouchers } from '@backend/areas/planning/returning'
import { dayMs, job, type Context, type ReadContext } from '@backend/engine'
import { payForPlaces } from './bookings'
import { addVoucher, contentOf, saveVoucher, seriesIdOf, type Gift } from './keeping'

/** Puts a voucher before the client's others and, if it renews, plans its renewals. */
export function giveVoucher(
  context: Context,
  clientId: string,
  gift: Gift,
  validFrom = context.now,
): SessionVoucher {
  const given = gift.renew ? startSeries(context, clientId, gift, gift.renew, validFrom) : gift
  return addVoucher(context, clientId, given, context.now, validFrom)
}

/** Gives a client the voucher that comes with what he has bought: the plan or product with the id `soldId`. */
export function giveSoldVoucher(
  context: Context,
  clientId: string,
  entry: VoucherEntry,
  soldId: string,
): SessionVoucher {
  const { renew, expirationDate, expirationDays, generatedBy } = entry
  const isOfPlan = generatedBy === GENERATEDBY.SUBPLAN
  if (isOfPlan) endPlanVouchers(context, clientId)
  const client = context.store.Clients.get(clientId)!
  const { planStartsAt, status, current_period_end } = client.subscriptionData
  const isTrial = isOfPlan && status === 'trialing'
  const validity = { renew, expirationDate, expirationDays }
  const sale = { generatedBy, sessionVoucherId: soldId, soldAt: context.now }
  const gift = { ...contentOf(entry), ...validity, ...sale }
  // If the plan was bought for later, the voucher's time counts from the start of the plan. One that is renewed with
  // the payments counts from the first payment, which follows the trial.
  const isPaidAlong = isTrial && renew?.renewOn === sameDayAsPurchase
  const validFrom = isPaidAlong ? current_period_end : isOfPlan ? planStartsAt : undefined
  const kept = isTrial && voucherOfSameTrial(context, client, soldId)
  if (!kept) return giveVoucher(context, clientId, gift, validFrom)
  const series = renew && startSeries(context, clientId, gift, renew, validFrom ?? kept.createdAt)
  const { renew: renewal, seriesId } = series ?? {}
  return saveVoucher(context, clientId, { ...kept, renew: renewal, seriesId, goToHistory: false })
}

/**
 * The voucher that the client got with this plan in the present trial, and that went to the history when his plan was
 * changed. If it is changed back, he gets that one again and not a second.
 */
function voucherOfSameTrial(
  { store, now }: Context,
  client: Client,
  planId: string,
): SessionVoucher | undefined {
  const { _id, subscriptionData } = client
  return vouchersOf(client).find(
    (voucher) =>
      voucher.generatedBy === GENERATEDBY.SUBPLAN &&
      voucher.sessionVoucherId === planId &&
      voucher.goToHistory &&
      voucher.createdAt >= subscriptionData.start_date! &&
      !hasRunOut(voucher, zoneOfClient(store, _id), now),
  )
}

/**
 * The start of a plan that has not begun was moved. Its vouchers keep their length from the new start, and one that
 * was renewed on the day of payment is renewed on the new day of payment.
 */
export function movePlanVouchers(
  context: Context,
  client: Client,
  start: Date,
  firstPayment: { before: Date; after: Date },
): void {
  const zone = zoneOfClient(context.store, client._id)
  const dayOf = (moment: Date) => String(clockIn(zone, moment).date())
  for (const voucher of vouchersOf(client)) {
    const { generatedBy, createdAt, renew: rule, seriesId } = voucher
    if (generatedBy !== GENERATEDBY.SUBPLAN || createdAt < client.subscriptionData.start_date!) continue
    const isPaidAlong = rule?.renewPeriod === 'months' && rule.renewOn === dayOf(firstPayment.before)
    const renew = isPaidAlong ? { ...rule, renewOn: dayOf(firstPayment.after) } : rule
    const validFrom = isPaidAlong ? firstPayment.after : start
    if (seriesId) endSeries(context, client._id, seriesId)
    const series = renew && startSeries(context, client._id, voucher, renew, validFrom)
    const expirationDate = expiryFrom({ ...voucher, renew }, zone, validFrom)
    saveVoucher(context, client._id, { ...voucher, ...series, expirationDate })
  }
}

/** When a plan ends, the client keeps the vouchers that he has, but they are not renewed any more. */
export function endPlanVouchers(context: Context, clientId: string): void {
  for (const { id, voucher } of seriesOf(context, clientId)) {
    if (voucher.generatedBy === GENERATEDBY.SUBPLAN) stopRenewals(context, clientId, id)
  }
}

/**
 * Ends the renewals before their time. The vouchers that the client keeps no longer say that they renew, and can be
 * reactivated like others.
 */
export function stopRenewals(context: Context, clientId: string, seriesId: string): void {
  endSeries(context, clientId, seriesId)
  for (const given of vouchersOf(context.store.Clients.get(clientId)))
    if (given.seriesId === seriesId) saveVoucher(context, clientId, { ...given, renew: undefined })
}

/**
 * After a refund: moves the vouchers of that purchase to the history, where the professional can reactivate them.
 * Returns whether the client loses one that he could still use.
 */
export function suspendSoldVoucher(
  context: Context,
  { clientId, offerId }: SaleMetadata,
  soldAt: number,
): boolean {
  const vouchers = vouchersOf(context.store.Clients.get(clientId))
  const isOfSale = ({ sessionVoucherId, soldAt: at }: Gift) =>
    sessionVoucherId === offerId && at && toSeconds(at) === soldAt
  const sold = vouchers.find((voucher) =>
    isOfSale({ ...voucher, soldAt: voucher.soldAt ?? voucher.createdAt }),
  )
  // The client may have no voucher of the sale any more, while renewals are still to come.
  const series = seriesOf(context, clientId).find(({ voucher }) => isOfSale(voucher))
  const seriesId = sold ? seriesIdOf(sold) : series?.id
  if (!seriesId) return false
  const ofSeries = vouchers.filter((one) => seriesIdOf(one) === seriesId)
  const losesSessions = rest(context, clientId, ofSeries)
  stopRenewals(context, clientId, seriesId)
  return losesSessions
}

/**
 * The same after the refund of a payment for a plan. The plan goes on, so only vouchers of the refunded period go to
 * the history, also those that are yet to come in it.
 */
export function restPlanVouchers(context: Context, clientId: string, since: Date, until: Date): boolean {
  const paidBack = vouchersOf(context.store.Clients.get(clientId)).filter(
    ({ generatedBy, createdAt }) =>
      generatedBy === GENERATEDBY.SUBPLAN && createdAt >= since && createdAt < until,
  )
  if (until > context.now)
    for (const series of seriesOf(context, clientId))
      if (series.voucher.generatedBy === GENERATEDBY.SUBPLAN)
        changeOneSeries(context, clientId, { ...series, restsUntil: until })
  return rest(context, clientId, paidBack)
}

function rest(context: Context, clientId: string, vouchers: SessionVoucher[]): boolean {
  for (const voucher of vouchers) saveVoucher(context, clientId, { ...voucher, goToHistory: true })
  return vouchers.some(({ goToHistory }) => !goToHistory)
}

export function forgetRenewals(context: Context, clientId: string): void {
  for (const { id } of seriesOf(context, clientId)) context.cancel(renewVoucher, id)
}

export const renewVoucher = job({
  /**
   * Counts from the planned `day`. If the professional has travelled since, it may
   * still be the day before in his time zone.
   */
  run(context, clientId: string, seriesId: string, day?: string) {
    const series = seriesOf(context, clientId).find(({ id }) => id === seriesId)
    if (!series) return
    const zone = zoneOfClient(context.store, clientId)
    const start = day ? daysIn(zone, day).$gte : context.now
    const isAway = context.store.Clients.get(clientId)!.subscriptionData.archived
    const renewed = isAway ? { ...series, missedAt: start } : series
    if (isAway) changeOneSeries(context, clientId, renewed)
    else renewFrom(context, clientId, series, start)
    planRenewal(context, clientId, renewed, start)
  },
})

/**
 * A client who was in the archive when a voucher was due gets it when he comes back,
 * unless it would have run out by then.
 */
export const renewMissed = job({
  implementsJob: renewMissedVouchers,
  rightAfterCall: true,
  run(context, clientId) {
    const zone = zoneOfClient(context.store, clientId)
    for (const { missedAt, ...series } of seriesOf(context, clientId)) {
      if (!missedAt) continue
      changeOneSeries(context, clientId, series)
      const isLeft = expiryFrom(series.voucher, zone, missedAt)! > context.now
      if (isLeft) renewFrom(context, clientId, series, missedAt)
      planRenewal(context, clientId, series, missedAt)
    }
  },
})

function renewFrom(
  context: Context,
  clientId: string,
  { id, voucher, restsUntil }: VoucherSeries,
  start: Date,
): void {
  const goToHistory = restsUntil !== undefined && start < restsUntil
  const given = { ...voucher, seriesId: id, ...(goToHistory && { goToHistory }) }
  const renewed = addVoucher(context, clientId, given, start)
  const { current_period_end: payment = start } = context.store.Clients.get(clientId)!.subscriptionData
  const isPaidToday = payment > start && payment.getTime() - start.getTime() < dayMs
  // A plan's voucher that comes on the day of a payment pays for places once the payment is made.
  if (voucher.generatedBy !== GENERATEDBY.SUBPLAN || !isPaidToday)
    payForPlaces(context, clientId, renewed, start)
}

/** Plans the renewals, and returns what the first voucher of the series is made of. */
export function startSeries(
  context: Context,
  clientId: string,
  gift: Gift,
  rule: VoucherRenewal,
  start = context.now,
) {
  const zone = zoneOfClient(context.store, clientId)
  const renew = renewalFrom(rule, zone, start)
  const { generatedBy, sessionVoucherId, soldAt } = gift
  const voucher = { ...contentOf(gift), renew, generatedBy, sessionVoucherId, soldAt }
  const series = { id: context.newId(), voucher, zone, until: renewalsEnd(renew, zone, start) }
  saveSeries(context, clientId, [...seriesOf(context, clientId), series])
  planRenewal(context, clientId, series, start)
  return { ...voucher, seriesId: series.id }
}

/** Changes what the coming renewals bring. The vouchers that the client already has stay as they are. */
export function changeSeries(
  context: Context,
  clientId: string,
  seriesId: string,
  changes: Partial<ReturnType<typeof contentOf>>,
): void {
  const series = seriesOf(context, clientId).find(({ id }) => id === seriesId)
  if (series) changeOneSeries(context, clientId, { ...series, voucher: { ...series.voucher, ...changes } })
}

export function endSeries(context: Context, clientId: string, seriesId: string): void {
  context.cancel(renewVoucher, seriesId)
  saveSeries(
    context,
    clientId,
    seriesOf(context, clientId).filter(({ id }) => id !== seriesId),
  )
}

function planRenewal(
  context: Context,
  clientId: string,
  { id, voucher, until, missedAt, zone: firstZone }: VoucherSeries,
  start: Date,
): void {
  const zone = zoneOfClient(context.store, clientId)
  const { nextDate } = getNextVoucherRenewDate(voucher.renew!, zone, start)
  const day = dayIn(zone, nextDate)
  const isLast = until && day >= dayIn(firstZone ?? zone, until)
  if (!isLast) context.schedule(renewVoucher, id, nextDate, clientId, id, day)
  // A client in the archive gets the missed voucher when he comes back, so the series has to stay until then.
  else if (!missedAt) endSeries(context, clientId, id)
}

export function seriesOf({ store }: Pick<ReadContext, 'store'>, clientId: string): VoucherSeries[] {
  return store.Clients.get(clientId)?.subscriptionData.voucherSeries ?? []
}

function changeOneSeries(context: Context, clientId: string, changed: VoucherSeries): void {
  const all = seriesOf(context, clientId)
  saveSeries(
    context,
    clientId,
    all.map((series) => (series.id === changed.id ? changed : series)),
  )
}

function saveSeries({ store }: Context, clientId: string, series: VoucherSeries[]): void {
  store.Clients.update(clientId, { 'subscriptionData.voucherSeries': series })
}

import { fullName, refuse } from '@/records'
import { bookingOf, wasMovedSinceBooked, type LiveSession } from '@/records/agenda'
import { dayIn, daysIn, type CalendarEvent } from '@/records/planning'
import {
  expiryDay,
  GENERATEDBY,
  hasRunOut,
  isUsedUp,
  paysFor,
  renewedBefore,
  vouchersForBooking,
  vouchersOf,
  vouchersOn,
  withoutRedemption,
  withRedemption,
  type Redemption,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherSeries,
} from '@/records/vouchers'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import type { Context, ReadContext } from '@backend/engine'
import { addVoucher, contentOf, nextStamp, saveVoucher, seriesIdOf, voucherOf } from './keeping'

interface BookedSession {
  _id: string
  title?: string
  date: Date
  categorySession?: { _id: string }
}

interface PayingManner {
  calEventId?: string
  voucherId?: string
  /**
   * True when the team books, which plans weeks ahead: the place may be left to a renewal, and vouchers of a plan that has
   * not begun yet can pay too. Otherwise a voucher has to pay now.
   */
  plansAhead?: boolean
}

/**
 * Pays for a booking with the chosen voucher, or else with the one that `voucherToPay` finds, and returns it. Returns
 * nothing if the client has none, or if a renewal will pay. A booking that is paid already is not paid again.
 */
export function redeemForBooking(
  context: Context,
  clientId: string,
  session: BookedSession,
  { calEventId, voucherId, plansAhead = !context.client }: PayingManner = {},
): SessionVoucher | undefined {
  const paid = followPlace(context, clientId, session, calEventId)
  if (paid) return paid

  const offered = offeredFor(context, clientId, session, plansAhead)
  const voucher = voucherId
    ? (offered.find(({ id }) => id === voucherId) ?? refuse('voucher-not-usable'))
    : voucherToPay(context, clientId, session, offered, plansAhead)
  return voucher && redeem(context, clientId, session, voucher, calEventId)
}

/**
 * The voucher that pays if nobody has chosen one. Those made for the session's type count, or else all that can pay. The
 * one that ends first pays, since what is left of it is lost then. But if one of them is renewed before a session that was
 * planned ahead, none pays now, since the renewal will.
 */
function voucherToPay(
  context: Context,
  clientId: string,
  session: BookedSession,
  offered: SessionVoucher[],
  plansAhead: boolean,
): SessionVoucher | undefined {
  const hasType = !!typeOf(context, session)
  const isForType = ({ categorySession }: VoucherDefinition) => hasType && !!categorySession
  const renewed = plansAhead ? renewalsFor(context, clientId, session).map(({ voucher }) => voucher) : []
  const all: VoucherDefinition[] = [...offered, ...renewed]
  const candidates = all.some(isForType) ? all.filter(isForType) : all
  if (renewed.some((voucher) => candidates.includes(voucher))) return undefined
  const endOf = (voucher: SessionVoucher) =>
    expiryDay(voucher, zoneOfClient(context.store, clientId)) ?? 'never'
  return offered
    .filter((voucher) => candidates.includes(voucher))
    .toSorted((one, other) => endOf(one).localeCompare(endOf(other)))[0]
}

/**
 * Pays with a new voucher for the client's places that no voucher has paid for: by their rank (`rankOf`), and places of
 * the same rank in the order of their dates. A client who comes every week is often booked before he buys a plan, or for
 * longer than one voucher lasts. Places count from `since` on, the start of what is paid for: a card may be charged only
 * after some of those classes.
 *
 * If a renewed voucher has too few sessions for the places of its time, the client's other vouchers pay for the rest, but
 * only those that he already had when he was booked: he may have bought a later one for something else.
 */
export function payForPlaces(context: Context, clientId: string, given: SessionVoucher, since: Date): void {
  // A voucher in the history waits for its payment, or the payment was refunded.
  if (given.goToHistory) return
  const { store } = context
  const places = placesWithoutVoucher(context, clientId, { $gte: since }).filter(
    (session) =>
      paysFor(given, typeOf(context, session)?._id) &&
      vouchersOn(store.Clients.get(clientId)!, session.date).some(({ id }) => id === given.id) &&
      !hasRunOut(given, zoneOfClient(store, clientId), session.date),
  )
  // All ranks are worked out before the first payment, since payments change what the other vouchers can pay for.
  const ranked = places.map((session) => ({ session, rank: rankOf(context, clientId, session, given) }))
  for (const { session } of ranked.toSorted((one, other) => one.rank - other.rank)) {
    const current = voucherOf(store.Clients.get(clientId)!, given.id)
    const voucher = isUsedUp(current)
      ? given.renew && otherVoucherFor(context, clientId, session, given)
      : current
    if (voucher) redeem(context, clientId, session, voucher, taskOf(context, clientId, session))
  }
}

/**
 * In which order the `given` voucher pays for places: first for those of rank 0, for which nothing else can pay, then for
 * those of rank 1, for which something else can, and last for those of rank 2.
 */
function rankOf(context: Context, clientId: string, session: LiveSession, given: SessionVoucher): 0 | 1 | 2 {
  const renewals = renewalsFor(context, clientId, session)
  // A voucher of the class's own type will pay for it once it is renewed, and that one can pay for nothing else.
  if (!given.categorySession && renewals.some(({ voucher }) => voucher.categorySession)) return 2
  const canAnotherPay =
    renewals.length > 0 || (given.renew && otherVoucherFor(context, clientId, session, given))
  return canAnotherPay ? 1 : 0
}

/**
 * The voucher that pays for a place if the `renewed` one has no session left for it. It is one that the client already had
 * when he was booked.
 */
function otherVoucherFor(
  context: Context,
  clientId: string,
  session: LiveSession,
  renewed: SessionVoucher,
): SessionVoucher | undefined {
  const { status } = context.store.Clients.get(clientId)!.subscriptionData
  const bookedAt = bookingOf(session, clientId)?.bookedDate
  const wasHeld = ({ createdAt }: SessionVoucher) => !!bookedAt && createdAt <= bookedAt
  // During a trial, and on the morning on which it is renewed, a plan's voucher waits for its payment. If it is the one to
  // pay, it does so once the payment is made.
  const waits = ({ generatedBy, createdAt }: SessionVoucher) =>
    generatedBy === GENERATEDBY.SUBPLAN && (status === 'trialing' || createdAt >= renewed.createdAt)
  const offered = offeredFor(context, clientId, session, false).filter(
    (voucher) => voucher.id !== renewed.id && (wasHeld(voucher) || waits(voucher)),
  )
  const voucher = voucherToPay(context, clientId, session, offered, true)
  return voucher && wasHeld(voucher) ? voucher : undefined
}

const taskOf = ({ store }: Context, clientId: string, { _id }: LiveSession) =>
  store.CalEvents.findOne({ clientId, 'payload._id': _id, type: 'liveSession', removed: false })?._id

/** The client's vouchers whose renewal can pay for the session, since it comes before. */
export function renewalsFor(
  context: Pick<ReadContext, 'store'>,
  clientId: string,
  session: Pick<BookedSession, 'date' | 'categorySession'>,
): VoucherSeries[] {
  const { store } = context
  const renewed = renewedBefore(store.Clients.get(clientId), zoneOfClient(store, clientId), session.date)
  return renewed.filter(({ voucher }) => paysFor(voucher, typeOf(context, session)?._id))
}

/**
 * Call it when a session has another date. If the client's place was left to a renewal, and the session now comes before
 * that, it is paid at once. If it is still left to a renewal, none of the client's other vouchers pays.
 */
export function followMove(
  context: Context,
  clientId: string,
  session: LiveSession,
  { _id: calEventId, date }: Pick<CalendarEvent, '_id' | 'date'>,
): void {
  const isLeftOn = (day: Date) => renewalsFor(context, clientId, { ...session, date: day }).length > 0
  if (session.useVoucher && isLeftOn(date) && !isLeftOn(session.date))
    redeemForBooking(context, clientId, session, { calEventId })
  else followPlace(context, clientId, session)
}

const typeOf = (
  { store }: Pick<ReadContext, 'store'>,
  { categorySession }: Pick<BookedSession, 'categorySession'>,
) => {
  const type = store.SessionTypes.get(categorySession?._id)
  return type?.removed ? undefined : type
}

/** The client's vouchers that can pay for the session. */
function offeredFor(
  context: Context,
  clientId: string,
  session: BookedSession,
  plansAhead: boolean,
): SessionVoucher[] {
  const { store, now } = context
  const held = vouchersOn(store.Clients.get(clientId)!, session.date, plansAhead)
  return vouchersForBooking(held, typeOf(context, session)?._id, zoneOfClient(store, clientId), now)
}

function redeem(
  context: Context,
  clientId: string,
  session: BookedSession,
  voucher: SessionVoucher,
  calEventId: string | undefined,
): SessionVoucher {
  const client = context.store.Clients.get(clientId)!
  const type = typeOf(context, session)
  const redemption: Redemption = {
    id: context.newId(),
    sessionDate: new Date(dayIn(zoneOfClient(context.store, clientId), session.date)),
    comment: '',
    professionalId: context.professional?._id ?? client.subscriptionData.professionalId,
    profName: fullName(context.professional ?? client),
    categorySession: type && { _id: type._id, name: type.name, color: type.color },
    liveSessionId: session._id,
    sessName: session.title,
    calEventId,
    createdAt: nextStamp(context, voucher),
  }
  return saveVoucher(context, clientId, withRedemption(voucher, redemption))
}

/**
 * Call it when the client's plan begins later than he was told. Sessions before the new start can't be paid with its
 * vouchers; returns those that no other voucher can pay for.
 */
export function unpaidUntilStart(context: Context, clientId: string, known = context.now): LiveSession[] {
  const { store, now } = context
  const { planStartsAt = now } = store.Clients.get(clientId)!.subscriptionData
  const between = { $gte: known > now ? known : now, $lt: planStartsAt }
  const isTooEarly = (voucher: SessionVoucher, { date }: LiveSession) =>
    !vouchersOn(store.Clients.get(clientId)!, date).includes(voucher)
  return unpaidWithout(context, clientId, between, isTooEarly)
}

/** The client's sessions in that period that were paid with vouchers of his plan. */
export const paidByPlan = (context: ReadContext, clientId: string, date: { $gte: Date; $lt: Date }) =>
  context.store.LiveSessions.find({ participants: clientId, date }).filter(
    ({ _id }) => paymentFor(context, clientId, _id)?.voucher.generatedBy === GENERATEDBY.SUBPLAN,
  )

/**
 * Call it when a client gets another plan during a trial. Vouchers of the former plan pay for no coming session any
 * more; returns the sessions that no other voucher can pay for.
 */
export function unpaidByFormerPlan(context: Context, clientId: string): LiveSession[] {
  const { store, now } = context
  const { status, start_date, plan_id } = store.Clients.get(clientId)!.subscriptionData
  if (status !== 'trialing') return []
  // The change of the plan has moved them to the history. Those that the client has paid for stay his.
  const isOfFormer = ({ generatedBy, sessionVoucherId, createdAt, goToHistory }: SessionVoucher) =>
    !!goToHistory &&
    generatedBy === GENERATEDBY.SUBPLAN &&
    sessionVoucherId !== plan_id &&
    createdAt >= start_date!
  return unpaidWithout(context, clientId, { $gt: now }, isOfFormer)
}

/**
 * Takes back the payments of vouchers that are no longer valid for a session, and pays with others. Returns the
 * sessions that stay unpaid.
 */
function unpaidWithout(
  context: Context,
  clientId: string,
  date: { $gt: Date } | { $gte: Date; $lt: Date },
  isGone: (voucher: SessionVoucher, session: LiveSession) => boolean,
): LiveSession[] {
  return context.store.LiveSessions.find({ participants: clientId, date }).filter((session) => {
    const paid = paymentFor(context, clientId, session._id)
    if (!paid || !isGone(paid.voucher, session)) return false
    return !payAnew(context, clientId, session)
  })
}

/** Call it when the voucher that has paid for a place can't be used any more. Another one pays, if the client has one. */
export function payAnew(
  context: Context,
  clientId: string,
  session: LiveSession,
): SessionVoucher | undefined {
  const paid = paymentFor(context, clientId, session._id)
  if (paid) saveVoucher(context, clientId, withoutRedemption(paid.voucher, paid.redemption.id))
  const calEventId = paid?.redemption.calEventId ?? taskOf(context, clientId, session)
  return redeemForBooking(context, clientId, session, { calEventId, plansAhead: false })
}

/** Returns the session that a booking has cost, if any, to the client's voucher. */
export function returnForBooking(context: Context, clientId: string, sessionId: string): void {
  const paid = paymentFor(context, clientId, sessionId)
  if (!paid) return
  const returned = saveVoucher(context, clientId, withoutRedemption(paid.voucher, paid.redemption.id))
  const taker = takerOf(context, clientId, returned, sessionId)
  if (!taker || taker === returned) return
  if (taker === 'another') giveAnother(context, clientId, returned)
  else saveVoucher(context, clientId, withMore(taker, 1))
  saveVoucher(context, clientId, withMore(returned, -1))
}

const daysForAnother = 30

/**
 * Gives the client a voucher for one session, because a session was called off after the
 * voucher that had paid for it ran out.
 */
const giveAnother = (context: Context, clientId: string, voucher: SessionVoucher) =>
  addVoucher(context, clientId, {
    ...contentOf(voucher),
    ...{ sessions: 1, expirationDays: daysForAnother, seriesId: seriesIdOf(voucher) },
  })

/** If so, the client loses the session when he cancels, however early he does. */
export function hasRunOutSinceBooked(context: ReadContext, clientId: string, sessionId: string): boolean {
  const paid = paymentFor(context, clientId, sessionId)
  return !!paid && !takerOf(context, clientId, paid.voucher, sessionId)
}

/**
 * The voucher that gets a cancelled session back: the one that has paid for it or, if that has run out, its
 * successor. Without a successor, a client who cancels himself loses the session. If the team has cancelled or moved
 * it, he gets a voucher for `another`.
 */
function takerOf(
  context: ReadContext,
  clientId: string,
  paying: SessionVoucher,
  sessionId: string,
): SessionVoucher | 'another' | undefined {
  const { store, now } = context
  const lasts = (voucher: SessionVoucher) => !hasRunOut(voucher, zoneOfClient(store, clientId), now)
  if (lasts(paying)) return paying

  const session = store.LiveSessions.get(sessionId)
  const isOfTheTeam = context.professional || (session && wasMovedSinceBooked(session, clientId))
  const isOwed = isOfTheTeam && !paying.goToHistory && (session?.date ?? now) > now
  const following = vouchersOf(store.Clients.get(clientId)).filter(
    (voucher) => lasts(voucher) && isSuccessor(voucher, paying),
  )
  // A voucher in the history may never be paid, so it is the last choice.
  return following.find(({ goToHistory }) => !goToHistory) ?? (isOwed ? 'another' : following[0])
}

/** True for a later voucher of the same series, and for one of the plan that has replaced the former plan. */
const isSuccessor = (voucher: SessionVoucher, former: SessionVoucher) =>
  seriesIdOf(voucher) === seriesIdOf(former) ||
  [voucher, former].every(({ generatedBy }) => generatedBy === GENERATEDBY.SUBPLAN)

const withMore = (voucher: SessionVoucher, sessions: number): SessionVoucher => ({
  ...voucher,
  sessions: String(Number(voucher.sessions) + sessions),
})

/**
 * Writes the session's present day into the payment for the booking, and its task: a client who has cancelled too
 * late and books again has a new one. Returns the voucher, if one has paid.
 */
export function followPlace(
  context: Context,
  clientId: string,
  session: BookedSession,
  calEventId?: string,
): SessionVoucher | undefined {
  const paid = paymentFor(context, clientId, session._id)
  if (!paid) return undefined
  const sessionDate = new Date(dayIn(zoneOfClient(context.store, clientId), session.date))
  const redeemDates = paid.voucher.redeemDates!.map((each) =>
    each.id === paid.redemption.id
      ? { ...each, sessionDate, calEventId: calEventId ?? each.calEventId }
      : each,
  )
  return saveVoucher(context, clientId, { ...paid.voucher, redeemDates })
}

export function paymentFor({ store }: Pick<ReadContext, 'store'>, clientId: string, sessionId: string) {
  for (const voucher of vouchersOf(store.Clients.get(clientId))) {
    const redemption = voucher.redeemDates?.find(({ liveSessionId }) => liveSessionId === sessionId)
    if (redemption) return { voucher, redemption }
  }
  return undefined
}

/** The id of a session on that day which the client has booked without a voucher, if this one can pay for it. */
export function unpaidPlaceOn(
  context: Pick<ReadContext, 'store'>,
  clientId: string,
  { sessionDate, categorySession }: Pick<Redemption, 'sessionDate' | 'categorySession'>,
  voucher: SessionVoucher,
): string | undefined {
  const date = daysIn(zoneOfClient(context.store, clientId), sessionDate.toISOString().slice(0, 10))
  const types = categorySession ? [categorySession] : voucher.categorySession
  const places = placesWithoutVoucher(context, clientId, date).filter((session) =>
    paysFor({ categorySession: types }, typeOf(context, session)?._id),
  )
  const ofTypes = places.find((session) => types?.some(({ _id }) => _id === session.categorySession?._id))
  return (ofTypes ?? places[0])?._id
}

/** The client's places that cost a session of a voucher, and that none has paid for, the next ones first. */
function placesWithoutVoucher(
  context: Pick<ReadContext, 'store'>,
  clientId: string,
  date: { $gte: Date; $lt?: Date },
): LiveSession[] {
  return context.store.LiveSessions.find(
    { participants: clientId, date, useVoucher: true, removed: false },
    { sort: { date: 1 } },
  ).filter(({ _id }) => !paymentFor(context, clientId, _id))
}

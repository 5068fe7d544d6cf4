/*
 * Lets staff with access to payments give, edit and remove a client's vouchers. The editing
 * methods start from the voucher as it is stored, put the sent fields over it and save through
 * `./keeping`; `./giving` takes over where a series and its renewals are concerned. A refusal
 * comes before the save it guards, so a refused expiry leaves the voucher as it was. Expiry is
 * judged in the client's time zone.
 */
import { refuse, type Client } from '@/records'
import {
  expiryFrom,
  isExpired,
  isExpiredWhenGiven,
  vouchersOf,
  wholePeriodEnd,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherValidity,
} from '@/records/vouchers'
import { ownClient, staffWithPayments } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { is, method, type Context } from '@backend/engine'
import { changeSeries, giveVoucher, startSeries, stopRenewals } from './giving'
import { contentOf, removeVoucher, saveVoucher, voucherOf } from './keeping'
import { voucherDefinition } from './shapes'

/** Screens send the whole voucher, of which only the id is used. */
const namedVoucher = is.object({ id: is.id })

/**
 * Both methods that add a voucher pass through here, so one that would be expired on arrival is
 * refused before anything is given.
 */
function giveByHand(context: Context, client: Client, voucher: VoucherDefinition): SessionVoucher {
  const zone = zoneOfClient(context.store, client._id)
  if (isExpiredWhenGiven(voucher, zone, context.now)) refuse('voucher-expiry-past')
  return giveVoucher(context, client._id, voucher)
}

export const managing = {
  addSessionVoucherToClientV1: method({
    who: staffWithPayments,
    args: [ownClient, voucherDefinition, is.ignored<boolean>(), is.ignored()],
    run: giveByHand,
  }),

  addSessionVoucherToClient: method({
    who: staffWithPayments,
    args: [ownClient, voucherDefinition, is.optional(is.boolean, false)],
    // With `renewsFromToday` the first voucher lasts a whole period from now instead of ending
    // before the next day of renewal. Given on a Monday with a weekly renewal on Friday, it ends
    // on Sunday rather than on Thursday.
    run(context, client, definition, renewsFromToday) {
      const voucher = giveByHand(context, client, definition)
      if (!renewsFromToday || !voucher.renew || voucher.expirationDays) return voucher
      const expirationDate = wholePeriodEnd(
        voucher.renew,
        zoneOfClient(context.store, client._id),
        context.now,
      )
      saveVoucher(context, client._id, { ...voucher, expirationDate })
      return { ...voucher, expirationDate }
    },
  }),

  /** What has been redeemed stays as it is stored. `updateAll` includes the rest of the series and its renewals. */
  updateVoucher: method({
    who: staffWithPayments,
    args: [
      is.object({
        clientId: ownClient,
        idVoucher: is.id,
        newVoucher: voucherDefinition,
        updateAll: is.boolean,
      }),
    ],
    run(context, { clientId: client, idVoucher, newVoucher, updateAll }) {
      // The screen sends the whole definition, not just the edited field. Without this check, its
      // old values would overwrite what a colleague has changed since.
      context.refuseIfChangedSince(client)
      const stored = voucherOf(client, idVoucher)
      // An equal number is allowed: with 2 sessions consumed, 2 is accepted and 1 is refused.
      if (Number(newVoucher.sessions) < stored.consumedSessions) refuse('voucher-too-few-sessions')
      const edited = { ...stored, ...contentOf(newVoucher) }
      saveVoucher(context, client._id, withValidity(context, client._id, edited, newVoucher))

      // `stored` is the state before the edit, so a voucher that had no series ends here even if
      // `withValidity` has just started one.
      if (!updateAll || !stored.seriesId) return
      // Single vouchers may hold more sessions than the series, because some were returned. So the number is passed
      // on only if it was edited, and only to renewals to come: the others show what the client had then.
      const { sessions, ...changes } = contentOf(newVoucher)
      // A voucher that grew from 3 to 4 sessions through a return and is now only renamed sends 4,
      // which equals the stored number, so the series keeps its 3.
      const isNewNumber = Number(sessions) !== Number(stored.sessions)
      changeSeries(context, client._id, stored.seriesId, { ...changes, ...(isNewNumber && { sessions }) })
      for (const other of vouchersOf(client)) {
        if (other.seriesId !== stored.seriesId || other.id === stored.id || other.expirationDays) continue
        saveVoucher(context, client._id, { ...other, ...changes })
      }
    },
  }),

  updateVoucherExpirationDate: method({
    who: staffWithPayments,
    args: [ownClient, is.id, is.day],
    run(context, client, id, day) {
      context.refuseIfChangedSince(client)
      // The explicit `undefined` overwrites a stored count of days, which leaves the fixed date as
      // the only rule.
      const validity = { expirationDate: new Date(day), expirationDays: undefined }
      checkExpiry(context, client._id, validity)
      saveVoucher(context, client._id, { ...voucherOf(client, id), ...validity })
    },
  }),

  updateVoucherSendHistory: method({
    who: staffWithPayments,
    args: [ownClient, is.id, is.boolean],
    run(context, client, id, goToHistory) {
      // Only the flag comes from the screen; the rest is read from the store in the same call, so
      // an old copy cannot undo other changes.
      saveVoucher(context, client._id, { ...voucherOf(client, id), goToHistory })
    },
  }),

  /** Removes this voucher only. If it renews, the next one still comes. */
  removeSessionVoucherToClient: method({
    who: staffWithPayments,
    args: [is.object({ clientId: ownClient, voucherId: is.id })],
    // `voucherOf` refuses an unknown id, whereas `removeVoucher` alone would filter nothing out
    // and seem to succeed.
    run: (context, { clientId: client, voucherId }) =>
      removeVoucher(context, client._id, voucherOf(client, voucherId).id),
  }),

  deleteSessionVoucher: method({
    who: staffWithPayments,
    args: [is.object({ clientId: ownClient, voucherData: namedVoucher })],
    run: (context, { clientId: client, voucherData }) =>
      removeVoucher(context, client._id, voucherOf(client, voucherData.id).id),
  }),

  /** Removes the vouchers and their coming renewals. */
  removeVoucherTasks: method({
    who: staffWithPayments,
    args: [is.object({ clientId: ownClient, voucherList: is.list(namedVoucher) })],
    run(context, { clientId: client, voucherList }) {
      // All ids are looked up before the first removal, so one unknown id refuses the call while
      // the list is still whole.
      for (const { id, seriesId } of voucherList.map((named) => voucherOf(client, named.id))) {
        removeVoucher(context, client._id, id)
        if (seriesId) stopRenewals(context, client._id, seriesId)
      }
    },
  }),
}

function checkExpiry({ store, now }: Context, clientId: string, { expirationDate }: VoucherValidity): void {
  if (isExpired({ expirationDate }, zoneOfClient(store, clientId), now)) refuse('voucher-expiry-past')
}

/**
 * A voucher that renews keeps its dates. Otherwise the sent dates are taken if they were
 * edited; a newly set renewal replaces them.
 */
function withValidity(
  context: Context,
  clientId: string,
  voucher: SessionVoucher,
  sent: VoucherDefinition,
): SessionVoucher {
  // This is the stored renewal, because `contentOf` passes none on from the screen.
  if (voucher.renew) return voucher
  const zone = zoneOfClient(context.store, clientId)
  if (sent.renew) {
    const first = startSeries(context, clientId, voucher, sent.renew)
    // The new rule counts from now, not from the voucher's creation, and clears any count of days.
    return {
      ...voucher,
      ...first,
      expirationDays: undefined,
      expirationDate: expiryFrom(first, zone, context.now),
    }
  }
  const sameDays = sent.expirationDays === voucher.expirationDays
  // Dates are compared by value, since two `Date` objects for the same moment are never identical.
  if (sameDays && sent.expirationDate?.valueOf() === voucher.expirationDate?.valueOf()) return voucher

  // If the count is still 30 days but another date was sent, the date was edited and replaces the
  // count. An edited count runs from the voucher's creation, so going from 30 to 60 days does not
  // start afresh.
  const expirationDays = sameDays && sent.expirationDate ? undefined : sent.expirationDays
  const expirationDate = expiryFrom({ ...sent, expirationDays }, zone, voucher.createdAt)
  checkExpiry(context, clientId, { expirationDate })
  return { ...voucher, expirationDays, expirationDate }
}

/*
 * Carries out what can be done with a client's voucher: redeeming a session, correcting or
 * returning it, and deleting or reactivating the voucher. Redeeming and correcting share one
 * dialog, and deletion has another; the remaining actions ask for confirmation here and then call
 * the backend themselves. The success message comes after the awaited call, so a call that fails
 * shows none.
 */
import { escaped, type Client } from '@/records'
import { withoutRedemption, type Redemption, type SessionVoucher } from '@/records/vouchers'
import { confirmed, confirmedDeletion, openDialog, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { dayDashed } from '@/shell/words/dates'
import { TRACKING_EVENTS } from '../tracking'

const events = TRACKING_EVENTS.clients.plan
/**
 * Both dialogs are given as functions, so importing this module doesn't load them yet.
 */
const redeemDialog = () => import('./redeemSessionVoucherModal.vue')
const deletionDialog = () => import('./deleteVoucherOrPassHistory.vue')

export function redeemSession(clientId: string, voucher: SessionVoucher) {
  analyticsTrack(events.PRO_CLIENTS_PLAN_PRODUCT_REDEEM_SESSION_PACK_VIEW)
  return openDialog(redeemDialog, { clientId, voucher })
}

/**
 * The same dialog as for redeeming; the additional `redemption` tells it which entry is being
 * corrected.
 */
export function correctRedemption(clientId: string, voucher: SessionVoucher, redemption: Redemption) {
  return openDialog(redeemDialog, { clientId, voucher, redemption })
}

/**
 * Gives a redeemed session back to the voucher. The confirmation names it by its place in
 * `redeemDates`, counted from 1, so the entry at index 2 is session 3. `redeemDates` must exist
 * here, as it does once something was redeemed.
 */
export async function returnSession(clientId: string, voucher: SessionVoucher, redemption: Redemption) {
  analyticsTrack(events.PRO_CLIENTS_PLAN_PRODUCT_RETURN_SESSION_PACK_CONFIRMATION)
  const isSure = await confirmed({
    title: t('modals.addsessionvoucher.REMOVECONTINUE'),
    text: t('modals.addsessionvoucher.REMOVETEXT', {
      num: voucher.redeemDates!.findIndex(({ id }) => id === redemption.id) + 1,
      date: dayDashed(redemption.sessionDate),
      name: escaped(voucher.name),
    }),
    confirm: t('modals.addsessionvoucher.RETURNSESS'),
  })
  // The first event counts the question, the one below only a confirmed return.
  if (!isSure) return
  analyticsTrack(events.PRO_CLIENTS_PLAN_PRODUCT_RETURN_SESSION_PACK_COMPLETE)
  // The call takes the voucher as it is without this redemption, not merely the redemption's id,
  // so `voucher` has to be up to date.
  await qvCall('editRedeemSessionVoucherToClient', clientId, withoutRedemption(voucher, redemption.id))
  showDone(t('rovorizovide.PERFECT'), t('modals.addsessionvoucher.RETURNSESSOK'))
}

/**
 * Asks nothing itself: the choice is made in the dialog, whose result is passed on to the caller.
 */
export function askHowToDelete(client: Client, voucher: SessionVoucher) {
  analyticsTrack(events.PRO_CLIENTS_PLAN_PRODUCT_DELETE_SESSION_PACK_CONFIRMATION)
  return openDialog(deletionDialog, { client, voucher })
}

export async function deleteFromHistory(client: Client, voucher: SessionVoucher) {
  analyticsTrack(events.PRO_CLIENTS_PLAN_PRODUCT_HISTORY_VOUCHER_DELETE_COMPLETE)
  // A renewing voucher is left to the dialog, and nothing below runs for it. `void` drops the
  // dialog's result, so that both ways resolve to undefined.
  if (voucher.renew) return void openDialog(deletionDialog, { client, voucher, fromHistory: true })
  // Any other voucher needs just one confirmation; declining it leaves the voucher as it is.
  if (!(await confirmedDeletion({ text: t('clients.clientside.information.NOTRETURNBONUS') }))) return
  await qvCall('deleteSessionVoucher', { clientId: client._id, voucherData: voucher })
  showDone(t('clients.clientside.information.CORRECT'), t('clients.clientside.information.DELETEBONUS'))
}

/**
 * Takes the history mark off a voucher once this is confirmed. Unlike the deletion, it sends only
 * the ids and the new value, `false`.
 */
export async function takeOutOfHistory(clientId: string, voucher: SessionVoucher) {
  const isSure = await confirmed({
    title: t('modals.voucherlist.REACTIVATE'),
    text: t('modals.voucherlist.DELETEAGAIN'),
    confirm: t('profileprof.edit.account.CONFIRM'),
  })
  if (!isSure) return
  await qvCall('updateVoucherSendHistory', clientId, voucher.id, false)
  showDone(t('rovorizovide.PERFECT'), t('modals.voucherlist.REACTIVATEOK'))
}

/*
 * Carries out what a trainer or client decides about a plan: cancelling it or the next one, taking
 * a cancellation back, starting the service, changing the plan or turning the client into a guest.
 * Most commands build a message from the client's record, ask through a dialog and send the server
 * call as the dialog's work, so that nothing is sent before a yes. Taking back a cancellation asks
 * nothing, and changing a plan is left to a dialog of its own. The client record is only read
 * here.
 */
import { tellPlanStarted, textOfPlanStart } from '@/areas/sales'
import { escaped, fullName, type Client, type ClientSubscriptionData } from '@/records'
import { isYetToBegin } from '@/records/clients/planEnd'
import { dayIn } from '@/records/planning'
import { vouchersOf } from '@/records/vouchers'
import { callWhileLoading, confirmed, openDialog, showMessage, titleAbout } from '@/shell/kit'
import type { SubscriptionPlan } from '@/records/sales'
import { t } from '@/shell/language'
import { isClient, qvCall, qvCallAndLog } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { dayLong, studioZone } from '@/shell/words/dates'
import { TRACKING_EVENTS } from './tracking'

const events = TRACKING_EVENTS.clients.plan

/**
 * The line breaks are markup, so the text is shown as HTML and must be escaped by the caller if it
 * holds entered words.
 */
const tellChanged = (title: string, text: string) =>
  showMessage(`${text}<br> <br>${t('clients.managesubs.TIMECHANGES')}`, { title, icon: 'success' })

/** A plan that the client has bought as the next one is cancelled together with the present one. */
export function textOfLostPlan({ nextPlan }: ClientSubscriptionData): string {
  if (!nextPlan) return ''
  return t('clientPlan.NEXT_PLAN_LOST', { plan: nextPlan.name, day: dayLong(nextPlan.startsOn) })
}

/** Whether the client has booked a session on that day or later with a voucher of the present plan. */
export function hasBookedWithPlan(client: Client, from: Date): boolean {
  // Reducing the moment to its day in the studio's time zone lets a session count that is earlier
  // on that same day: with a period ending at 15:00, one at 10:00 is included.
  const day = new Date(dayIn(studioZone(), from))
  // Only vouchers whose id is the present plan's id count. A voucher without redeem dates counts
  // as unused, and a redeem date without a live session is no booking.
  return vouchersOf(client).some(
    ({ sessionVoucherId, redeemDates = [] }) =>
      sessionVoucherId === client.subscriptionData.plan_id &&
      redeemDates.some(({ liveSessionId, sessionDate }) => liveSessionId && sessionDate >= day),
  )
}

export async function cancelAtPeriodEnd(client: Client): Promise<void> {
  const { subscriptionData } = client
  const { stripeSubscription, status, current_period_end: end } = subscriptionData
  // A plan that has not begun gets another explanation, and is left out of the check for later
  // bookings.
  const isUnbegun = isYetToBegin(subscriptionData)
  const whatHappens = t(isUnbegun ? 'clientPlan.UNBEGUN' : 'clients.managesubs.FINISHSUBS')
  analyticsTrack(events.PRO_CLIENTS_PLAN_AND_PRODUCT_CANCEL_PLAN_CONFIRMATION_MODAL)
  // The period's end is read only for a trial that has begun, so the record must have one in that
  // case. Bookings before that day do not bring up the extra sentence.
  const losesPlaces = status === 'trialing' && !isUnbegun && hasBookedWithPlan(client, end!)
  const lostPlaces = losesPlaces ? t('clientPlan.LATER_BOOKINGS') : ''
  // The name of the next plan is entered by people and lands in a message shown as HTML, hence the
  // escaping. The other two parts are the app's own texts.
  const lostPlan = escaped(textOfLostPlan(subscriptionData))
  const isSure = await cancelled(stripeSubscription, `${whatHappens} ${lostPlaces} ${lostPlan}`)
  analyticsTrack(events.PRO_CLIENTS_PLAN_AND_PRODUCT_CANCEL_PLAN_COMPLETE)
  // Without a subscription id no call is made even after a yes, so the success message needs both.
  if (isSure && stripeSubscription)
    tellChanged(t('clients.clientside.information.CORRECT'), t('clients.managesubs.NOBACK'))
}

export async function cancelNextPlan({ subscriptionData }: Client): Promise<void> {
  // Only the next plan's subscription is passed on, so the present plan is left as it is. A client
  // without a next plan makes this throw; check before calling.
  await cancelled(subscriptionData.nextPlan!.subscription, escaped(textOfLostPlan(subscriptionData)))
}

/** Asks first, and cancels the plan after a yes. */
function cancelled(_subscriptionId: string | undefined, text: string): Promise<boolean> {
  // A translated word is sent, not a fixed code, so it depends on the language of whoever cancels.
  const canceledBy = t(isClient() ? 'payments.resume.CLIENTWORD' : 'clients.tableclients.TRAINER')
  return confirmed({
    title: t('dashboard.swal.SURE'),
    text,
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('clients.managesubs.YESCANCEL'),
    danger: true,
    work: () =>
      _subscriptionId && callWhileLoading('stripeCancelSubscription', { _subscriptionId, canceledBy }),
  })
}

export async function notCancelAtPeriodEnd({ subscriptionData }: Client): Promise<void> {
  // Callers must make sure that a subscription id is stored. The message below waits for this
  // call, and is not reached if it rejects.
  await callWhileLoading('stripeReactivateSubscription', subscriptionData.stripeSubscription!)
  tellChanged(t('rovorizovide.PERFECT'), t('clients.managesubs.YESBACK'))
}

export async function initiateService(client: Client, scheduleTaskId: string | undefined): Promise<void> {
  const { _id } = client
  const isSure = await confirmed({
    title: titleAbout(fullName(client)),
    text: `${t('clients.managesubs.INITSERVICE')} ${await textOfPlanStart(_id)}`,
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('modals.newevent.YESINIT'),
    work: () => callWhileLoading('stripeInitiateService', { clientId: _id, initServiceFromPt: true }, true),
  })
  // After a no, neither the notice nor the removal of the scheduled task may happen, or a planned
  // start would be lost.
  if (!isSure) return
  tellPlanStarted(_id)
  // The service has been started by hand, so its scheduled start is dropped. This is not awaited:
  // the command can finish before the task is gone.
  if (scheduleTaskId) qvCallAndLog('removeScheduledTask', { scheduleTaskId, type: 'initiateService' })
}

export function modifyPlan({ _id }: Client, plans: SubscriptionPlan[]): void {
  analyticsTrack(events.PRO_CLIENTS_PLAN_AND_PRODUCT_CHANGE_PLAN_MODAL_VIEW)
  // Not awaited, so the caller goes on while the dialog is still loading or open.
  void openDialog(() => import('./modifySubscriptionPlanModal.vue'), { clientId: _id, plans })
}

/** Returns whether the client is a guest now. */
export async function changeToGuest({ _id, subscriptionData }: Client): Promise<boolean> {
  // Parts that do not apply are filtered out before joining. An active client without a next plan
  // reads one sentence; one with status past_due and a next plan reads three.
  const isSure = await confirmed({
    title: t('dashboard.swal.SURE'),
    text: [
      t('clients.managesubs.AREYOUSURE'),
      subscriptionData.status === 'past_due' && t('clientPlan.STILL_OWED'),
      escaped(textOfLostPlan(subscriptionData)),
    ]
      .filter(Boolean)
      .join(' '),
    cancel: t('clients.clientside.nutrition.NOCANCEL'),
    confirm: t('profileprof.edit.YESCHANGE'),
    // Unlike a cancellation, this call is sent even if no subscription id is stored, since the
    // client's status has to change either way.
    work: () => qvCall('stripeChangeToGuest', _id, subscriptionData.stripeSubscription),
  })
  if (isSure)
    showMessage(t('clients.managesubs.CHANGECLIENT'), { title: t('rovorizovide.PERFECT'), icon: 'success' })
  return isSure
}

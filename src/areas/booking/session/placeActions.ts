import { firstName } from '@/records'
import { isFull, isPossibleCancel, type SessionForClient } from '@/records/booking'
import { clockIn } from '@/records/figures/dates'
import { zoneOf } from '@/records/planning'
import { vouchersOf } from '@/records/vouchers'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { callWhileLoading, confirmed, openDialog, showDone, toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { fromHere } from '@/shell/waiting/fromHere'
import { bookingPreferences } from '../around'

export async function bookSession(session: SessionForClient): Promise<void> {
  const client = caller().client!
  const place = { liveSessionId: session._id, clientId: client._id, dateForCalEvent: session.date }
  // A client who has cancelled too late and books again has already paid for this session.
  const isPaid = vouchersOf(client).some(({ redeemDates }) =>
    redeemDates?.some(({ liveSessionId }) => liveSessionId === session._id),
  )
  if (!session.useVoucher || isPaid) {
    await callWhileLoading('addNewParticipantLiveSession', place)
    return showDone(t('clients.clientside.swal.SUCCESS'), t('clients.clientside.swal.SUCCESSBOOK'))
  }
  void openDialog(() => import('../selectSessionVoucher.vue'), {
    item: session,
    book: (selectedVoucher, close) =>
      callWhileLoading('addNewParticipantLiveSession', { ...place, selectedVoucher }).catch((error) => {
        // The page behind the dialog has the waiting list or the new time, so the dialog closes.
        if (['session-full', 'session-full-again', 'session-moved'].includes(error.reason)) close()
        throw error
      }),
  })
}

export async function setWaiting({ _id }: SessionForClient, waits: boolean): Promise<void> {
  await qvCall(waits ? 'joinWaitingList' : 'leaveWaitingList', _id)
  toast(t(waits ? 'booking.WAITS_NOW' : 'booking.WAITS_NO_MORE'))
}

export async function cancelBooking(session: SessionForClient): Promise<void> {
  const inTime = () => session.wasMovedLate || isPossibleCancel(bookingPreferences(), session, now())
  const within = inTime()
  if (!(await confirmsCancelling(session, within))) return
  // The deadline may have passed while the question was open. Then the client is asked again, and told what
  // cancelling costs now.
  if (within && !inTime()) return cancelBooking(session)

  const here = fromHere(router)
  const client = caller().client!
  const clientId = client._id
  const isHisAppointment = session.fromAppointment && session.attending === 1
  await (isHisAppointment
    ? callWhileLoading('removeLiveSession', session._id, clientId, within)
    : callWhileLoading('removeParticipantLiveSession', session._id, clientId, isFull(session), within))
  tellOwner(session, firstName(client))
  if (isHisAppointment) await here.replace({ name: 'bookSessions', query: { tab: 'appointments' } })
  showDone(t('clients.clientside.swal.CORRECT'), t('clients.clientside.swal.CANCELSUCCESS'))
}

function confirmsCancelling({ useVoucher, voucherRanOut }: SessionForClient, within: boolean) {
  const inTime = voucherRanOut ? t('booking.VOUCHER_RAN_OUT') : t('clients.clientside.swal.CANCELTEXT')
  const tooLate = useVoucher
    ? t('clients.clientside.swal.CANCELTEXTLIMITVOUCHER')
    : t('clients.clientside.swal.CANCELTEXTLIMIT')
  return confirmed({
    title: t('clients.clientside.swal.CANCELBOOKEDSESSIONTITLE'),
    text: within ? inTime : tooLate,
    cancel: t('clients.clientside.swal.BACK'),
    confirm: within
      ? t('clients.clientside.swal.YESCANCELBOOKEDSESSION')
      : t('clients.clientside.swal.YESCANCELBOOKEDSESSIONLIMIT'),
    danger: true,
  })
}

/**
 * Writes to the session's owner, with the hour in the professional's time zone. The booking stays cancelled even if
 * the message fails.
 */
function tellOwner({ title, date, owner }: SessionForClient, clientName: string): void {
  const clock = clockIn(zoneOf(ownProfessional()), date)
  const about = {
    clientName,
    sessionTitle: title,
    date: clock.format('DD/MM/YYYY'),
    time: clock.format('HH:mm'),
  }
  qvCall('addMessage', {
    _content: t('clients.clientside.session.CANCELSESMESSAGE', about),
    _to: owner,
    _target: 'clients',
    _isMassive: false,
    _calEventCompleted: true,
    canceledSession: true,
  }).catch(console.warn)
}

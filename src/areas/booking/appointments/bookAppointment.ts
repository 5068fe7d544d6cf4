import { escaped } from '@/records'
import { cancellingDeadline, type OfferForClient } from '@/records/booking'
import { now } from '@/shell/clock'
import { callWhileLoading, openDialog, reasonText, showMessage, showAlertAndWait } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCallAndLog } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { fromHere } from '@/shell/waiting/fromHere'
import { bookingPreferences, dateAndTime } from '../around'

const slotOf = (offer: OfferForClient, date: Date) => ({ ...offer, date, duration: offer.duration.number })

type Slot = ReturnType<typeof slotOf>

export async function bookAppointment(offer: OfferForClient, date: Date): Promise<void> {
  const slot = slotOf(offer, date)
  if (!offer.useVoucher) return bookSlot(slot)
  void openDialog(() => import('../selectSessionVoucher.vue'), {
    item: slot,
    book: (voucherId, close) => bookSlot(slot, voucherId, close),
  })
}

async function bookSlot(slot: Slot, voucherId?: string, closeDialog?: () => void): Promise<void> {
  const here = fromHere(router)
  let isBooked: boolean
  try {
    isBooked = await take(slot, voucherId)
  } catch (error) {
    return showMessage(escaped(reasonText(error)), { icon: 'error' })
  }
  // The page behind the alert would say that the time is no longer free.
  if (isBooked) await here.replace({ query: { offer: slot._id } })
  closeDialog?.()
  await showAlertAndWait({
    ...(isBooked
      ? { icon: 'success', title: t('sessionTypes.SUCCESS_APPOINTMENT'), text: cancellingTerms(slot) }
      : { icon: 'error', title: t('appointments.NOTAVAILABLE'), text: t('appointments.NOTAVAILABLETEXT') }),
    buttons: { confirm: { text: t('rovorizovide.RETURN'), type: 'primary', closeModal: true } },
  })
  await here.replace({ name: 'bookSessions', query: { tab: isBooked ? 'mine' : 'appointments' } })
}

/** False if somebody else has taken the time meanwhile, even if it happened between the two calls. */
async function take(slot: Slot, _selectedVoucher: string | undefined): Promise<boolean> {
  const { date, owner: _profId } = slot
  const asked = { _date: date, _appointment: slot, _offsetClient: date.getTimezoneOffset() }
  if (!(await callWhileLoading('seeSlotIsFreeAgain', asked))) return false
  const _liveSessionId = await callWhileLoading('createMeeting', {
    _tagsSelected: slot.tags,
    _liveSessionPayload: slot,
    _dateForCalEvent: date,
    _dateTime: date,
    _profId,
    _tagsLogic: slot.tagsLogic,
    _selectedVoucher,
  }).catch((error) => (error.reason === 'slot-taken' ? undefined : Promise.reject(error)))
  if (_liveSessionId)
    qvCallAndLog('programLiveSession', { _dateForCalEvent: date, _liveSessionId, _profId, _selectedVoucher })
  return !!_liveSessionId
}

function cancellingTerms(slot: Slot): string {
  const deadline = cancellingDeadline(bookingPreferences(), slot)
  if (!deadline) return t('appointments.LIMITCANCEL')
  return deadline > now()
    ? t('sessionTypes.SUCCESS_APPOINTMENT_TEXT', dateAndTime(deadline))
    : t('booking.PAST_DEADLINE')
}

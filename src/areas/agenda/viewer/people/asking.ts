import type { Person } from '@/areas/clients'
import { asWritten, bookingPreferencesOf, escaped } from '@/records'
import { passedDeadline, type ListedClient, type LiveSession } from '@/records/agenda'
import type { SessionCopy } from '@/records/planning'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { confirmed, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { dateDashed, formatHour } from '@/shell/words/dates'
import { trackSessionAssignment } from '../tracking'
import { same } from '@/store'
import { bookingQuestion, cancellingQuestion } from './questions'

const deadlineOf = (session: SessionCopy) =>
  passedDeadline(bookingPreferencesOf(ownProfessional()), session, now())

function inWords(sentences: string[], { personalData }: Person, passed: Date | undefined): string {
  const values = {
    name: escaped(asWritten(personalData.name)),
    surname: escaped(asWritten(personalData.surname)),
    ...(passed && { day: dateDashed(passed), hour: formatHour(passed) }),
  }
  return sentences.map((key) => t(key, values)).join(' ')
}

/** Asks, books the client and says that it is done. False if the answer was no. Throws when the backend refuses. */
export async function bookClient(current: () => LiveSession, client: Person): Promise<boolean> {
  const session = current()
  const passed = deadlineOf(session)
  const question = bookingQuestion(session, passed)
  const isSure = await confirmed({
    title: t('modals.viewevent.ASKCONFIRMBOOKED'),
    text: inWords(question, client, passed),
    cancel: t('modals.workoutCrono.CANCEL'),
    confirm: t('modals.viewevent.CONFIRMBOOKED'),
  })
  trackSessionAssignment(session)
  if (!isSure) return false
  // The last free place may have been taken while the question was open. Then the question differs, and is asked
  // again.
  if (!same(bookingQuestion(current(), deadlineOf(current())), question)) return bookClient(current, client)
  await qvCall('addLiveSessionClient', session._id, client._id, session.date)
  showDone(t('clients.clientside.documents.QUITFINAL'), t('modals.viewevent.OKBOOKED'))
  return true
}

/** Asks, and cancels the client's booking. `remarks` are the text keys of further sentences in the question. */
export async function cancelBooking(
  session: SessionCopy,
  client: ListedClient,
  remarks: string[] = [],
  cancel = () => qvCall('cancelLiveSessionClientVoucher', session._id, client._id),
): Promise<boolean> {
  const passed = deadlineOf(session)
  const isSure = await confirmed({
    title: t('modals.viewevent.ASKCANCEL'),
    text: inWords([cancellingQuestion(session, client, passed), ...remarks], client, passed),
    cancel: t('modals.workoutModal.BACK'),
    confirm: t('clients.clientside.CANCELBOOKING'),
    danger: true,
  })
  if (!isSure) return false
  // The deadline may have passed while the question was open. The client would lose the session without a warning, so
  // the question is asked again.
  if (!passed && deadlineOf(session)) return cancelBooking(session, client, remarks, cancel)
  await cancel()
  showDone(t('clients.clientside.documents.QUITFINAL'), t('modals.viewevent.OKCANCEL'))
  return true
}

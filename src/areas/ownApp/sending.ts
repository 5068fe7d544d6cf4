/*
 * Asks a professional to confirm changes to his app, sends them to the server and reports the
 * result. Changes are sorted into two kinds, brand (icon or splash) and welcome (e-mail or video),
 * and this split picks the wording both before and after sending. On leaving the page, unusable
 * e-mails are dropped first, then question and sending alternate until one succeeds or the
 * professional declines. Nothing is kept here between calls; the changes are passed in and the
 * professional is read from caller() when needed.
 */
import { DELETE, isRealCustomApp, subjectsOf, type AppChanges } from '@/records/ownApp'
import type { WelcomeEmail } from '@/records'
import { callWhileLoading, confirmed, quelvoSwal, showDone, toast, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'

/**
 * Spaces and line breaks alone don't count as text: a title "Hello" with a content of "  " gives
 * false, because both parts must remain non-empty after trimming.
 */
export const isWritten = ({ title, content }: WelcomeEmail) => Boolean(title.trim() && content.trim())

/**
 * Shows the same text that saveOrDestroyInfoCustomAppAddon uses for its toast. The dialog has no
 * buttons and relies on its timer to close, and its promise is deliberately not awaited, so the
 * caller goes on at once.
 */
export function warnOfEmptyEmail(): void {
  void quelvoSwal({ title: t('customAppAaddon.EMPTY'), icon: 'warning', buttons: false, timer: 1500 })
}

/**
 * Reduces the four subjects to the two groups that differ for the user: by the texts shown, brand
 * changes wait for the next version of the app, while welcome changes apply at once. Both can be
 * set together.
 */
function kindsOf(changes: AppChanges) {
  const { Icon, Splash, Email, Video } = subjectsOf(changes)
  return { brand: Icon || Splash, welcome: Email || Video }
}

/**
 * Resolves to the professional's answer and sends nothing itself, so callers must wait for true
 * before they call sendChanges.
 */
export function confirmedSending(changes: AppChanges): Promise<boolean> {
  const { brand, welcome } = kindsOf(changes)
  // Picks a pair of keys: the first says what has changed, the second when it takes effect. With
  // only an e-mail reported, welcome is set and brand is not, which gives SECTION2 and
  // WELCOMEONLY. The first branch tests only for a missing welcome, so it relies on being called
  // with at least one change.
  const [text, message] = !welcome
    ? ['customAppAaddon.GETCHANGESTEXT_SECTION1', 'customAppAaddon.YOURBRANCHONLY']
    : brand
      ? ['customAppAaddon.GETCHANGESTEXT', 'customAppAaddon.YOURBRANCHWELCOME']
      : ['customAppAaddon.GETCHANGESTEXT_SECTION2', 'customAppAaddon.WELCOMEONLY']
  // The second text is translated first and then inserted into GETCHANGESMESSAGE, so it has to
  // read as part of that sentence in every language.
  return confirmed({
    title: t('customAppAaddon.GETCHANGES'),
    text: t(text),
    attention: t('customAppAaddon.GETCHANGESMESSAGE', { message: t(message) }),
    confirm: t('customAppAaddon.SENDNOW'),
  })
}

/**
 * Shows a success message only after the server call has resolved. If the call rejects, the error
 * passes to the caller, who has to report it.
 */
export async function sendChanges(info: AppChanges): Promise<void> {
  const type = isRealCustomApp(caller().professional) ? 'customApp' : 'all'
  await callWhileLoading('setProfessionalCustomAppAddon', { info, type })
  const { brand, welcome } = kindsOf(info)
  // SUCCESS2 says that the welcome is up to date, which would be untrue while an icon or splash
  // screen is still to come, so it is used only without brand changes.
  const title = t(welcome && !brand ? 'customAppAaddon.SUCCESS2' : 'customAppAaddon.SUCCESS')
  if (!brand) return showDone(title)
  // Reached only with brand changes, where the extra text promises word once the new look is
  // ready. The dialog is not awaited, so the returned promise resolves while it is still open.
  void quelvoSwal({
    title,
    text: t('customAppAaddon.SUCCESS_TEXT'),
    icon: 'success',
    buttons: false,
    timer: 3000,
  })
}

/**
 * Asks a professional who leaves the page whether to send his changes. The page may be gone by then, and the changes
 * exist only here, so the question is repeated if sending fails.
 */
export async function saveOrDestroyInfoCustomAppAddon({ email, ...others }: AppChanges): Promise<void> {
  const { professional } = caller()
  // DELETE is a marker for removing the e-mail and has no title or content, so it must be ruled
  // out before isWritten reads them.
  const isHalfWritten = email && email !== DELETE && !isWritten(email)
  // A half-written e-mail is left out without holding back the rest: an icon changed at the same
  // time is still offered for sending. DELETE and complete e-mails are put back in.
  const changes = email && !isHalfWritten ? { ...others, email } : others
  // Comes before the toast and the question, so someone without a professional record or with a
  // real custom app leaves without seeing either.
  if (!professional || isRealCustomApp(professional)) return
  if (isHalfWritten) toast(t('customAppAaddon.EMPTY'), 'danger')
  // Must follow the removal of the half-written e-mail; if that was the only change, the user sees
  // the toast but no question about sending nothing.
  if (Object.keys(changes).length === 0) return
  // Declining ends the loop and gives the changes up. After a failure the same changes are offered
  // again, with no limit on the number of attempts.
  while (await confirmedSending(changes)) {
    try {
      // The await is needed inside the try: returning the bare promise would let a rejection skip
      // the catch, and the question would not be repeated.
      return await sendChanges(changes)
    } catch (error) {
      toastFailure(error)
    }
  }
}

import { escaped, fullName, priceText, type Client } from '@/records'
import { fromProvider } from '@/records/figures/money'
import type { AnswerOf } from '@/records/contract'
import { callWhileLoading, confirmed, showMessage, showDone, titleAbout } from '@/shell/kit'
import { t } from '@/shell/language'
import { dateLong, writtenMoment } from '@/shell/words/dates'

type Endings = NonNullable<AnswerOf<'askBeforeArchiving'>['ends']>

const rightNames = {
  editUserInfo: 'settings.rights.EDIT_INFO',
  accessPlanAndProducts: 'settings.rights.PAYMENTS',
}

const mostBookings = 3

interface Leaving {
  /** Now, unless given. */
  lastDay?: Date
  /** What the button says where no plan is left to end. */
  confirm?: string
}

/**
 * Before a client is archived or deleted, lists what ends by it and asks for consent. It doesn't ask if nothing
 * ends, or if the user has already read every line (`read`).
 */
export async function confirmsEnding(
  client: Client,
  leaving: Leaving = {},
  read: string[] = [],
): Promise<boolean> {
  const { lastDay, confirm = t('clients.table.DELETE') } = leaving
  const { missing, ends } = await callWhileLoading('askBeforeArchiving', { clientId: client._id })
  if (!ends) {
    const names = missing.map((right) => t(rightNames[right])).join(', ')
    showMessage(t('archiving.RIGHT_MISSING', { rights: names, count: missing.length }), { icon: 'warning' })
    return false
  }
  const list = linesOf(ends, lastDay)
  if (list.every((line) => read.includes(line))) return true
  const losesPlanNow = ends.plan && !lastDay
  const endsPlan = ends.plan?.goesOn || ends.nextPlan
  const isSure = await confirmed({
    title: titleAbout(
      fullName(client),
      t(endsPlan && !lastDay ? 'dashboard.swal.SUBSCRIPTION' : 'dashboard.swal.SURE'),
    ),
    text: losesPlanNow
      ? t('dashboard.swal.CANCELSUBSCRIPTION')
      : t(lastDay ? 'archiving.ENDS_ON' : 'archiving.ENDS_NOW', { day: dateLong(lastDay) }),
    list,
    cancel: t('dashboard.swal.NOBACK'),
    confirm: endsPlan ? t('clients.managesubs.YESCANCEL') : confirm,
    danger: true,
  })
  // The client may have bought a plan while the question was open, so it is checked again.
  return isSure && confirmsEnding(client, leaving, list)
}

function linesOf(ends: Endings, lastDay?: Date): string[] {
  const { plan, nextPlan, owed, vouchers, programs, bookings } = ends
  const cutShort = programs.filter(({ endDate }) => !lastDay || endDate > lastDay)
  const lost = bookings.filter(({ date }) => !lastDay || date > lastDay)
  const more = lost.length - mostBookings
  return [
    ...(plan ? [planLine(plan, lastDay)] : []),
    ...(nextPlan ? [t('archiving.NEXT_PLAN', { plan: escaped(nextPlan) })] : []),
    ...owed.map(({ total, currency }) =>
      t('archiving.OWED', { amount: priceText(fromProvider(total, currency), currency) }),
    ),
    ...vouchers.map((name) => t('archiving.VOUCHER', { name: escaped(name) })),
    ...cutShort.map(({ name }) => t('archiving.PROGRAM', { name: escaped(name) })),
    ...lost.slice(0, mostBookings).map((booking) => t('archiving.BOOKING', wordsOf(booking))),
    ...(more > 0 ? [t('archiving.MORE_BOOKINGS', { count: more })] : []),
  ]
}

function planLine({ name, lastDay: paidUntil }: NonNullable<Endings['plan']>, lastDay?: Date): string {
  const plan = escaped(name ?? '')
  return paidUntil && !lastDay
    ? t('archiving.PLAN_UNTIL', { plan, day: dateLong(paidUntil) })
    : t('archiving.PLAN', { plan })
}

const wordsOf = ({ title, date }: { title: string; date: Date }) => ({
  session: escaped(title),
  moment: writtenMoment(date),
})

/** Brings an archived client back and lists what is not as it was before, or shows `done` if all is. */
export async function bringBack({ _id: clientId }: Client, done: string): Promise<void> {
  const { paid, lost, bookings } = await callWhileLoading('removeArchiveClient', { clientId })
  const lines = [
    ...(paid ? [planLine(paid)] : []),
    ...(lost ? [t('archiving.PLAN_LOST', { plan: escaped(lost) })] : []),
    ...bookings.map((booking) => t('archiving.PLACE_LOST', wordsOf(booking))),
  ]
  if (lines.length > 0) showMessage(lines.join('<br>'), { title: t('archiving.BACK'), icon: 'success' })
  else showDone(t('rovorizovide.PERFECT'), done)
}

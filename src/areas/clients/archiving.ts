import { escaped, priceText, type Client } from '@/records'
import { fromProvider } from '@/records/figures/money'
import type { AnswerOf } from '@/records/contract'
import { callWhileLoading, confirmed, tell } from '@/shell/kit'
import { t } from '@/shell/language'
import { writtenDate, writtenMoment } from '@/shell/words/dates'

type Endings = NonNullable<AnswerOf<'askBeforeArchiving'>['ends']>

const rightNames = {
  editUserInfo: 'settings.rights.EDIT_INFO',
  accessPlanAndProducts: 'settings.rights.PAYMENTS',
}

const mostBookings = 3

/** Asks before a client is archived, now or on his last day, where anything would end by it. */
export async function confirmsArchiving({ _id: clientId }: Client, lastDay?: Date): Promise<boolean> {
  const { missing, ends } = await callWhileLoading('askBeforeArchiving', { clientId })
  if (!ends) {
    const names = missing.map((right) => t(rightNames[right])).join(', ')
    tell(t('archiving.RIGHT_MISSING', { rights: names }), { icon: 'warning' })
    return false
  }
  const list = linesOf(ends, lastDay)
  if (list.length === 0) return true
  const endsPlanNow = ends.plan && !lastDay
  return confirmed({
    title: t(endsPlanNow ? 'dashboard.swal.SUBSCRIPTION' : 'dashboard.swal.SURE'),
    text: endsPlanNow
      ? t('dashboard.swal.CANCELSUBSCRIPTION')
      : t(lastDay ? 'archiving.ENDS_ON' : 'archiving.ENDS_NOW', { day: writtenDate(lastDay) }),
    list,
    listClass: 'text-start mb-0',
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t(ends.plan ? 'clients.managesubs.YESCANCEL' : 'clients.table.DELETE'),
    danger: true,
  })
}

function linesOf({ plan, nextPlan, owed, vouchers, bookings }: Endings, lastDay?: Date): string[] {
  const lost = bookings.filter(({ date }) => !lastDay || date > lastDay)
  const more = lost.length - mostBookings
  return [
    ...(plan ? [planLine(plan, lastDay)] : []),
    ...(nextPlan ? [t('archiving.NEXT_PLAN', { plan: escaped(nextPlan) })] : []),
    ...owed.map(({ total, currency }) =>
      t('archiving.OWED', { amount: priceText(fromProvider(total, currency), currency) }),
    ),
    ...vouchers.map((name) => t('archiving.VOUCHER', { name: escaped(name) })),
    ...lost.slice(0, mostBookings).map((booking) => t('archiving.BOOKING', wordsOf(booking))),
    ...(more > 0 ? [t('archiving.MORE_BOOKINGS', { count: more })] : []),
  ]
}

function planLine({ name, lastDay: paidUntil }: NonNullable<Endings['plan']>, lastDay?: Date): string {
  const plan = escaped(name ?? '')
  return paidUntil && !lastDay
    ? t('archiving.PLAN_PAID', { plan, day: writtenDate(paidUntil) })
    : t('archiving.PLAN', { plan })
}

const wordsOf = ({ title, date }: { title: string; date: Date }) => ({
  session: escaped(title),
  moment: writtenMoment(date),
})

/** What could not come back with a client from the archive, as a list in markup. */
export function notRestored({ plan, bookings }: AnswerOf<'removeArchiveClient'>): string | undefined {
  const lines = [
    ...(plan ? [t('archiving.PLAN_LOST', { plan: escaped(plan) })] : []),
    ...bookings.map((booking) => t('archiving.PLACE_LOST', wordsOf(booking))),
  ]
  return lines.length > 0 ? lines.join('<br>') : undefined
}

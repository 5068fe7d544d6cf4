import type { ActivityEntry } from '@/records/agenda'
import { t } from '@/shell/language'
import { clockAt } from '@/shell/words/dates'

/** A piece of an entry's sentence: plain words, or a name that stands out and may lead somewhere. */
export type Piece = string | { name: string; leadsTo?: 'client' | 'session' }

const when = (date: Date) => clockAt(date).format('DD/MM/YYYY HH:mm')

export function showActivityMessage(entry: ActivityEntry): Piece[] {
  const { type, doneBy, liveSession, beforeEdited = liveSession } = entry
  const actor = { name: entry.ownerName }
  const client: Piece = { name: entry.clientName ?? '', leadsTo: 'client' }
  const session: Piece[] = [
    { name: `${liveSession.title} -`, leadsTo: 'session' },
    { name: when(liveSession.date) },
  ]
  const series = (isOne: unknown) => (isOne ? [t('dashboard.activity.RECURRENT')] : [])
  const booking = (verb: string) =>
    doneBy === 'client'
      ? [client, verb, ...session]
      : [actor, verb, ...session, t('payments.resume.FOR'), client]

  switch (type) {
    case 'create':
      return [actor, t('dashboard.activity.CREATE_SESSION'), ...series(liveSession.repeatSession), ...session]
    case 'delete':
      return [actor, t('dashboard.activity.DELETE_SESSION'), ...series(entry.recurrent), ...session]
    case 'book':
      return booking(t('dashboard.activity.BOOK_SESSION'))
    case 'cancel':
      return booking(t('dashboard.activity.CANCEL_SESSION'))
    case 'queue_up':
      return [client, t('dashboard.activity.QUEUE_SESSION'), ...session]
    case 'queue_down':
      return [client, t('dashboard.activity.QUEUE_DONW_SESSION'), ...session]
    case 'edit':
      return [
        ...[actor, t('dashboard.activity.EDIT_SESSION'), ...series(liveSession.repeatSession)],
        ...[
          { name: `${beforeEdited.title} - ${when(beforeEdited.date)}` },
          t('dashboard.activity.TO'),
          ...session,
        ],
        ...participantsChange(beforeEdited.participants?.length ?? 0, liveSession.participants?.length ?? 0),
      ]
    default:
      return [t('dashboard.activity.UNKNOWN')]
  }
}

function participantsChange(before: number, after: number): string[] {
  if (before === after) return []
  return [
    t('dashboard.activity.FROM'),
    `${before}`,
    t('dashboard.activity.TO'),
    `${after}`,
    t('dashboard.activity.PARTICIPANTS'),
  ]
}

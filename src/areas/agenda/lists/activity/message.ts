/*
 * Turns an entry of the activity log into a sentence made of pieces, so that names can stand out
 * or lead to a client or session. The type of the entry, and for bookings and cancellations who
 * did it, choose a text; `sentence` then puts the prepared pieces into the places of that text.
 */
import type { ActivityEntry } from '@/records/agenda'
import { t } from '@/shell/language'
import { clockAt } from '@/shell/words/dates'

/** A piece of an entry's sentence: plain words, or a name that stands out and may lead somewhere. */
export type Piece = string | { name: string; leadsTo?: 'client' | 'session' }

const when = (date: Date) => clockAt(date).format('DD/MM/YYYY HH:mm')

export function showActivityMessage(entry: ActivityEntry): Piece[] {
  // An entry without an earlier state is compared with the session itself, so an edit still has a
  // title and date to show and reports no change of participants.
  const { type, doneBy, liveSession, beforeEdited = liveSession } = entry
  const client: Piece = { name: entry.clientName ?? '', leadsTo: 'client' }
  const session: Piece[] = [
    { name: `${liveSession.title} -`, leadsTo: 'session' },
    ' ',
    { name: when(liveSession.date) },
  ]
  // In a text of the team, `who` is the owner of the entry and `client` has its own place. In a
  // text of the client, `who` is the client, and no `client` place is filled.
  const byTeam = { who: [{ name: entry.ownerName }], client: [client], session }
  const byClient = { who: [client], session }

  switch (type) {
    case 'create':
      return sentence(liveSession.repeatSession ? 'CREATE_SERIES' : 'CREATE_SESSION', byTeam)
    case 'delete':
      return sentence(entry.recurrent ? 'DELETE_SERIES' : 'DELETE_SESSION', byTeam)
    case 'book':
      return doneBy === 'client' ? sentence('BOOK_SESSION', byClient) : sentence('BOOK_FOR', byTeam)
    case 'cancel':
      return doneBy === 'client' ? sentence('CANCEL_SESSION', byClient) : sentence('CANCEL_FOR', byTeam)
    case 'queue_up':
      return sentence('QUEUE_SESSION', byClient)
    case 'queue_down':
      return sentence('QUEUE_DONW_SESSION', byClient)
    case 'edit': {
      const before = [{ name: `${beforeEdited.title} - ${when(beforeEdited.date)}` }]
      return [
        ...sentence(liveSession.repeatSession ? 'EDIT_SERIES' : 'EDIT_SESSION', { ...byTeam, before }),
        ...participantsChange(beforeEdited.participants?.length ?? 0, liveSession.participants?.length ?? 0),
      ]
    }
    default:
      return [t('dashboard.activity.UNKNOWN')]
  }
}

/** The text of a key, with these pieces in its places. */
function sentence(key: string, pieces: Record<string, Piece[]>): Piece[] {
  // Splitting by a pattern with a group keeps the captured names, so text stands at even places
  // and names at odd ones: "__who__ booked" becomes "", "who", " booked". The empty text turns
  // into an empty array, which `flatMap` drops. A text may only use places that `pieces` contains.
  return t(`dashboard.activity.${key}`)
    .split(/__(\w+?)__/)
    .flatMap((part, place) => (place % 2 ? pieces[part]! : part || []))
}

function participantsChange(before: number, after: number): string[] {
  // Starts with a space because it follows a finished sentence.
  return before === after ? [] : [` ${t('dashboard.activity.PARTICIPANTS', { before, after })}`]
}

import type { Client, Professional } from '@/records'
import { isClientRecord } from '@/records/chat'
import { phonesOf } from '@backend/areas/accounts/logins'
import type { Context } from '@backend/engine'
import type { Destination } from '@backend/outside/dispatches'

/** About as many characters as a phone shows. */
const longestText = 180

export interface Notice {
  title: string
  text: string
  opens: Destination
}

/**
 * Sends a notification to all phones on which the person is signed in, in his language. A client who has switched
 * notifications off gets none.
 */
export function pushNotice(
  context: Context,
  person: Client | Professional | undefined,
  noticeIn: (language: string) => Notice,
): void {
  if (!person?.userId || (isClientRecord(person) && !takesNotices(person))) return
  const playerIds = phonesOf(context, person.userId)
  if (playerIds.length === 0) return
  const { title, text, opens } = noticeIn(context.store.Users.get(person.userId)?.profile.language ?? 'en')
  const shown = [...text].slice(0, longestText).join('')
  context.dispatch({ to: 'push', playerIds, title, text: shown, flowrouter: opens })
}

/**
 * Whether a client may get notifications. Before he has accepted his invitation he gets none, because a professional
 * can invite any address, also that of a stranger.
 */
function takesNotices({ settings, subscriptionData: { archived, pendingInvitation } }: Client): boolean {
  return !archived && !pendingInvitation && ['mobile', 'all'].includes(settings?.notifications ?? 'all')
}

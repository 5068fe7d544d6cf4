import type { SessionForClient, SessionState, whyNoPlace } from '@/records/booking'

export type NextStep = 'join' | 'rate' | 'save' | 'book' | 'closed' | 'queueUp' | 'queueDown' | 'cancel'

type Shown = Pick<SessionForClient, 'public' | 'isBooked' | 'isWaiting' | 'joinURL' | 'sessionType'>

interface Moment {
  state: SessionState
  obstacle: ReturnType<typeof whyNoPlace>
  /** The effort form is shown. */
  isRating: boolean
}

/** What the button at the foot does. A session that clients can't book is a plain task. */
export function nextStep(session: Shown, { state, obstacle, isRating }: Moment): NextStep {
  const rating = isRating ? 'save' : 'rate'
  const canJoin = state === 'CURRENTLY' && !!session.joinURL
  if (!session.public) return canJoin ? 'join' : rating
  if (!session.isBooked) {
    if (!obstacle) return 'book'
    if (obstacle !== 'session-full') return 'closed'
    return session.isWaiting ? 'queueDown' : 'queueUp'
  }
  if (state === 'FUTURE' || state === 'ABOUTSTART') return 'cancel'
  return canJoin && !isRating && session.sessionType !== 'face2face' ? 'join' : rating
}

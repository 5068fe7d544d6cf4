import { bookingPreferencesOf } from '@/records'
import { mailNews } from '@backend/areas/agenda/news/clientMails'
import { job, minuteMs } from '@backend/engine'

/**
 * Reminds of sessions that are about to begin. The job runs every hour and looks at one hour of starts, so each
 * session is announced once: 30 to 90 minutes before it begins, or later if the backend was down, as long as it has
 * not begun.
 */
export const tellOfComingSessions = job({
  every: 'hour',
  skipIfLateByMs: 90 * minuteMs,
  run(context) {
    const { store, now, clockTime: present } = context
    const ahead = (minutes: number) => new Date(now.getTime() + minutes * minuteMs)
    const date = { $gte: ahead(30) > present ? ahead(30) : present, $lt: ahead(90) }
    for (const leader of store.Professionals.find({ 'subscriptionData.teamProfessional': null })) {
      if (!bookingPreferencesOf(leader).startSessionNotify) continue
      const sessions = store.LiveSessions.find({ team: leader._id, date, removed: false })
      const newsOf = (session: (typeof sessions)[0]) =>
        session.participants.map((clientId) => ({ clientId, about: 'starting' as const, session }))
      mailNews(context, sessions.flatMap(newsOf))
    }
  },
})

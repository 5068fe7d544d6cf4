import { bookingPreferencesOf } from '@/records'
import { mailNews } from '@backend/areas/agenda/news/clientMails'
import { job, minuteMs } from '@backend/engine'

/**
 * Each hour looks at the next stretch of an hour, so a session is told of once: 30 to 90 minutes ahead, or later after a
 * standstill, as long as it has not begun.
 */
export const tellOfComingSessions = job({
  every: 'hour',
  lateByMs: 90 * minuteMs,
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

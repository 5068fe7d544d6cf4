/*
 * Passes a corrected video link on to what still holds the old one: the team's sessions, its
 * offers of appointments and its programs. Changed sessions are handed to followSessions together,
 * after changeSession has run for each.
 */
import { endOf } from '@/records/agenda'
import { replaceRecording } from '@/records/programs'
import { recordingMoved } from '@backend/areas/training/videoSessions'
import { dayMs, job } from '@backend/engine'
import { appointmentOffersOf } from '../appointments/offers'
import { followSessions } from '../bookings/tasks'
import { changeSession } from '../news/changing'
import { changeInPrograms } from './inPrograms'

/**
 * A session stores the link of the video that it shows. When that link is corrected, all
 * sessions that aren't over get the new one.
 */
export const followRecording = job({
  implementsJob: recordingMoved,
  rightAfterCall: true,
  run(context, team, old, joinURL) {
    const { store, now } = context
    const links = { url: joinURL, joinURL }

    const shown = { team, removed: false, source: 'session', joinURL: old }
    // The query tests only the start, so it reaches back a day to find sessions still running. At
    // 09:30 one from 09:00 to 10:00 passes both steps; at 10:00 the strict comparison drops it.
    const recent = store.LiveSessions.find({ ...shown, date: { $gte: new Date(now.getTime() - dayMs) } })
    const sessions = recent.filter((session) => endOf(session) > now)
    for (const { _id } of sessions) changeSession(context, _id, links)
    followSessions(context, sessions)
    const offers = { ...appointmentOffersOf(team), sessionSource: 'session', joinURL: old }
    for (const { _id } of store.Appointments.find(offers)) store.Appointments.update(_id, links)
    changeInPrograms(context, team, (program) => replaceRecording(program, old, joinURL))
  },
})

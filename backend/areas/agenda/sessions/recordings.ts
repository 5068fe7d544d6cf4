import { endOf } from '@/records/agenda'
import { replaceRecording } from '@/records/programs'
import { same } from '@/store'
import { recordingMoved } from '@backend/areas/training/videoSessions'
import { dayMs, job, type Context } from '@backend/engine'
import { offersOf } from '../appointments/offers'
import { followSessions } from '../bookings/tasks'
import { changeSession } from '../news/changing'

/** A session keeps only the link of the video that it shows. Once that is corrected, whatever isn't over has the new one. */
export const followRecording = job({
  fills: recordingMoved,
  prompt: true,
  run(context, team, old, joinURL) {
    const { store, now } = context
    const links = { url: joinURL, joinURL }

    const shown = { team, removed: false, source: 'session', joinURL: old }
    const recent = store.LiveSessions.find({ ...shown, date: { $gte: new Date(now.getTime() - dayMs) } })
    const ids = recent.filter((session) => endOf(session) > now).map(({ _id }) => _id)
    for (const id of ids) changeSession(context, id, links)
    followSessions(context, ids)
    const offers = { ...offersOf(team), sessionSource: 'session', joinURL: old }
    for (const { _id } of store.Appointments.find(offers)) store.Appointments.update(_id, links)
    replaceInPrograms(context, team, old, joinURL)
  },
})

function replaceInPrograms({ store }: Context, team: string, old: string, joinURL: string): void {
  for (const shelf of [store.Programs, store.ItemsToValidate as unknown as typeof store.Programs])
    for (const { _id, program } of shelf.find({ team })) {
      const changed = program && replaceRecording(program, old, joinURL)
      if (!same(changed, program)) shelf.update(_id, { program: changed })
    }
}

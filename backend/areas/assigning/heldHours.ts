/*
 * Puts the live sessions of a returning client's programs back on the calendar. A job goes through
 * his assignments that are not removed, lays each program out anew from its start day, and looks
 * for sessions ahead that he no longer has. Where the hour is free the session is placed again;
 * where somebody else has it, its holder gets a reminder instead.
 */
import { fullName, type Client, type ClientProgram } from '@/records'
import { idOfTask, layOut } from '@/records/assigning'
import { overlap, spanOf } from '@/records/booking'
import { dayIn } from '@/records/planning'
import type { ProgramSession } from '@/records/programs'
import { wordsIn } from '@/texts'
import { takenTimes } from '@backend/areas/agenda/calendar/taken'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { hoursAreHeldAgain } from '@backend/areas/planning/returning'
import { job, type Context } from '@backend/engine'
import { holderOf, placePlanned, tasksEverPlaced } from './tasks'

/** A client who is back gets the hours again that his programs hold for him, as far as nobody else has them by now. */
export const holdHoursAgain = job({
  fills: hoursAreHeldAgain,
  prompt: true,
  run(context, clientId) {
    const client = context.store.Clients.get(clientId)
    // The job runs apart from the return itself, so by now the client may be gone or archived
    // again.
    if (!client || client.subscriptionData.archived) return
    for (const assignment of client.programs ?? []) {
      if (!assignment.removed) holdHours(context, client, assignment)
    }
  },
})

function holdHours(context: Context, client: Client, assignment: ClientProgram): void {
  const { store, now } = context
  const { idProgram, idClientProgram, startDate, endDate } = assignment
  const program = store.Programs.get(idProgram)
  if (!program || endDate < now) return
  const zone = zoneOfClient(store, client._id)
  const placed = tasksEverPlaced(context, { clientId: client._id, idClientProgram })
  // Tasks that must not be placed a second time: those still on the calendar, and removed ones
  // that carry a programVersion. A removed task without one doesn't count, so its session can be
  // held again.
  const known = new Set(
    placed.flatMap((task) => (task.programVersion || !task.removed ? task.programTaskId : [])),
  )

  for (const planned of layOut(program.program, zone, dayIn(zone, startDate))) {
    const { task, date } = planned
    // The end day is excluded, so a program cut short on day 52 gets nothing from day 52 on.
    const isAhead = date > now && dayIn(zone, date) < dayIn(zone, endDate)
    if (task.type !== 'liveSession' || !isAhead || known.has(idOfTask(task))) continue
    const { team } = program
    const owner = holderOf(context, task.session, team)
    const span = spanOf(date, task.session.duration)
    // A clash leaves the program's hour as it is and asks for another by a reminder. Otherwise the
    // session is placed in the name of whoever placed the earlier tasks, or of the team if there
    // were none.
    if (takenTimes(context, { owner, team }, zone, span).some((other) => overlap(span, other)))
      remind(context, client, { ...task.session, owner }, date)
    else placePlanned(context, [planned], { client, assignment, by: placed[0]?.professionalId ?? team })
  }
}

const needsTime = {
  en: (client: string, title: string) => `${client}: “${title}” needs another time`,
  es: (client: string, title: string) => `${client}: «${title}» necesita otra hora`,
  de: (client: string, title: string) => `${client}: „${title}“ braucht eine andere Zeit`,
}

/** Beside what stands there now, on the agenda of whoever would hold it. */
function remind(
  { store, now, newId, language }: Context,
  client: Client,
  session: ProgramSession,
  date: Date,
): void {
  const { owner, title, duration } = session
  // The title is in the language of the person who reads it, or in that of the context if no
  // account says otherwise.
  const account = store.Users.get(store.Professionals.get(owner)?.userId)
  store.Reminders.insert({
    _id: newId(),
    title: wordsIn(account?.profile.language ?? language, needsTime)(fullName(client), title),
    owner,
    team: client.subscriptionData.professionalId,
    date,
    duration,
    allDay: false,
    removed: false,
    participants: [],
    professionals: [owner],
    createdAt: now,
  })
}

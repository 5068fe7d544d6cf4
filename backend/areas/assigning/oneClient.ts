import { refuse } from '@/records'
import { dayMeant } from '@/records/planning'
import { libraryItem, ownClient, staff } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { is, method } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'
import { changeAssignment, placeProgram, refuseRepeated } from './programs'
import { takeAway, standingTasks } from './tasks'

/** Programs on one client's calendar. */
export const oneClient = {
  addProgramToClient: method({
    who: staff,
    // Who asks is known, and the start is the noon of its day.
    args: [
      is.object({ _id: libraryItem('Programs') }),
      is.idOf(ownClient),
      is.ignored(),
      is.date,
      is.ignored<number>(),
    ],
    run(context, { _id: program }, clientId, _userId, start) {
      const day = dayMeant(zoneOfClient(context.store, clientId), start)
      refuseRepeated(context, program, [clientId], day)
      placeProgram(context, program._id, [clientId], day, context.professional._id)
      trackAssignment(context, 'program')
    },
  }),

  /** Every task of this one assignment, done or not. The program may have left the library. */
  removeProgramCalEventsToClient: method({
    who: staff,
    args: [is.id, is.id, ownClient, is.ignored<boolean>()],
    run(context, programId, idClientProgram, { _id: clientId, programs = [] }) {
      const assignment =
        programs.find((one) => one.idClientProgram === idClientProgram && one.idProgram === programId) ??
        refuse('not-found')
      takeAway(context, standingTasks(context, { clientId, idClientProgram }))
      changeAssignment(context, clientId, assignment, { removed: true })
    },
  }),
}

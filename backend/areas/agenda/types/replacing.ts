import { refuse } from '@/records'
import { replaceSessionType, sessionTypesOf } from '@/records/programs'
import { shelvesOf, approvedItems, teamLeader, type Staff } from '@backend/access'
import { extendVouchers, typesPaidFor } from '@backend/areas/vouchers/replacedType'
import { is, method, query, type ReadContext } from '@backend/engine'
import { appointmentOffersOf } from '../appointments/offers'
import { followSessions } from '../bookings/tasks'
import { changeSession } from '../news/changing'
import { changeInPrograms } from '../sessions/inPrograms'
import { chosenSessionType, teamSessionType, typesOf } from './shapes'

/** The coming sessions of the whole team, because its members share the types. */
const comingSessions = ({ store, team, now }: ReadContext & Staff) =>
  store.LiveSessions.find({ team, date: { $gte: now }, removed: false })

/** The team's offers of appointments. Those that have ended count too, because new dates bring them back. */
const offers = ({ store, team }: ReadContext & Staff) => store.Appointments.find(appointmentOffersOf(team))

/**
 * The types that the team's programs need. Also in programs that are in review, both as they
 * were approved and as they were changed.
 */
function typesPlanned({ store, team }: ReadContext & Staff): string[] {
  const standing = { team, ...approvedItems({ store }, team) }
  const programs = shelvesOf(store, 'Programs').flatMap((shelf) => shelf.find(standing))
  return programs.flatMap(({ program }) => (program ? sessionTypesOf(program) : []))
}

const typesInUse = (caller: ReadContext & Staff) =>
  new Set([
    ...typesPlanned(caller),
    ...[...comingSessions(caller), ...offers(caller)].map(({ categorySession }) => categorySession?._id),
    ...typesPaidFor(caller, caller.team),
  ])

export const replacingTypes = {
  /**
   * `disabled` if no coming session, offer, program or voucher needs the type: there is
   * nothing to replace, and it may be deleted.
   */
  disableReplaceTypeSessions: query({
    who: teamLeader,
    args: [],
    run(caller) {
      const used = typesInUse(caller)
      const types = caller.store.SessionTypes.find(typesOf(caller.team))
      return types.map(({ _id }) => ({ sessionTypeId: _id, disabled: !used.has(_id) }))
    },
  }),

  updateFutureSessionTypes: method({
    who: teamLeader,
    args: [
      is.object({
        _oldSessionType: chosenSessionType,
        _newSessionType: chosenSessionType,
        _profId: is.ignored(),
      }),
    ],
    run(context, { _oldSessionType: old, _newSessionType: categorySession }) {
      const sessions = comingSessions(context).filter((session) => session.categorySession?._id === old._id)
      for (const { _id } of sessions) changeSession(context, _id, { categorySession })
      followSessions(context, sessions)
      for (const offer of offers(context)) {
        if (offer.categorySession?._id === old._id)
          context.store.Appointments.update(offer._id, { categorySession })
      }
      changeInPrograms(context, context.team, (program) =>
        replaceSessionType(program, old._id, categorySession),
      )
      extendVouchers(context, context.team, old._id, categorySession)
    },
  }),

  deleteSessionType: method({
    who: teamLeader,
    args: [teamSessionType],
    run(context, { _id }) {
      const { store, team, now } = context
      if (store.SessionTypes.count(typesOf(team)) === 1) refuse('last-session-type')
      if (typesInUse(context).has(_id)) refuse('session-type-in-use')
      store.SessionTypes.update(_id, { removed: true, updatedAt: now })
    },
  }),
}

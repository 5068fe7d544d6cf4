import { teamOf } from '@/records'
import { choiceOfType } from '@/records/agenda'
import { is } from '@backend/engine'

export const typesOf = (team: string) => ({ team, removed: { $ne: true } })

/** The id of a session type that the caller's team still has. */
export const teamSessionType = is.record(
  'SessionTypes',
  (caller, { team, removed }) => team === teamOf(caller) && !removed,
)

/** A type as a picker sends it. Name and colour are taken from the stored one. */
export const chosenSessionType = is.transformed(is.object({ _id: teamSessionType }), ({ _id: type }) =>
  choiceOfType(type),
)

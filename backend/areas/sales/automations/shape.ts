import { clientServices, refuse } from '@/records'
import {
  automationRanges,
  isOfferedFor,
  isWholeWithin,
  planStarts,
  programStarts,
  type Automation,
  type AutomationHost,
} from '@/records/sales'
import { teamMembers } from '@backend/access'
import { voucherEntryShape } from '@backend/areas/vouchers/shapes'
import { is, type Shape } from '@backend/engine'

/** A whole number that is kept as the text that was typed. */
export const typedNumber = (range: { min: number; max: number }) =>
  is.transformed(is.text(20), (typed) => (isWholeWithin(range, typed) ? typed : refuse('invalid-argument')))

const kind = <const Type extends string, Fields extends Record<string, Shape>>(type: Type, fields: Fields) =>
  is.object({ id: is.optional(is.id), type: is.exactly(type), ...fields })

const names = is.list(is.text(300), 100)

/**
 * Ids and names are not checked here, because the items may be deleted at any time. Each step checks that its item
 * exists and belongs to the team.
 */
const automation = is.variant('type', [
  kind('iniChat', { message: is.text(5000) }),
  kind('clientTags', { tags: names, overWriteTags: is.boolean }),
  kind('collaborator', { collaboratorId: teamMembers }),
  kind('autoForm', { formId: names }),
  kind('workoutProgram', { programId: is.id, startDate: is.oneOf(programStarts) }),
  kind('groupNutrition', { groupId: names }),
  kind('limitChat', { numLimitChat: typedNumber(automationRanges.numLimitChat) }),
  kind('initiatePlan', {
    startDate: is.oneOf(planStarts),
    dayStart: is.optional(typedNumber(automationRanges.dayStart)),
  }),
  kind('archiveClient', { days: typedNumber(automationRanges.days) }),
  kind('clientServices', { services: is.list(is.oneOf(clientServices), 3) }),
])

/** A list of automations: each type at most once, and only types that are offered for the host. */
export function automationList(host: AutomationHost) {
  return is.transformed(is.list(is.either([automation, voucherEntryShape]), 20), (list): Automation[] => {
    const types = new Set(list.map(({ type }) => type).filter((type) => isOfferedFor(host, type)))
    return types.size === list.length ? list : refuse('invalid-argument')
  }) as Shape<Automation[], Automation[]>
}

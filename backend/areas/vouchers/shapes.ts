/*
 * Checks and normalises what screens send as a voucher. Fields are validated one by one, then
 * `definitionOf` settles what concerns the session types and empty texts. The same fields serve
 * vouchers given by hand and those among the automations of a plan or product, so a field added to
 * `definitionFields` is accepted in both.
 */
import { refuse, teamOf } from '@/records'
import {
  GENERATEDBY,
  renewPeriods,
  sameDayAsPurchase,
  voucherEntry,
  voucherLimits,
  type VoucherDefinition,
  type VoucherRenewal,
} from '@/records/vouchers'
import { cardioPicture } from '@backend/areas/training/cardio'
import { is, type Taken } from '@backend/engine'

/** A whole number, also as the text of a field. */
const figure = (least: number, most: number) =>
  is.transformed(is.either([is.number(), is.filled(10)]), (sent) => {
    // The text "3" becomes 3, while "2.5" and "abc" are refused, because neither a fraction nor
    // `NaN` is an integer.
    const number = Number(sent)
    return Number.isInteger(number) && number >= least && number <= most ? number : refuse('invalid-argument')
  })

const periods = figure(1, voucherLimits.periods)

const renewal = is.transformed(
  is.object({
    renewEveryNumber: periods,
    renewPeriod: is.oneOf(renewPeriods),
    renewOn: figure(Number(sameDayAsPurchase), 31),
    renewForNumber: is.optional(periods),
    renewForPeriod: is.optional(is.oneOf(renewPeriods)),
  }),
  (renew): VoucherRenewal => {
    // The range in `figure` is wider than a period allows: weeks take 0 to 6, and other periods
    // take anything but 0.
    const isDay =
      renew.renewPeriod === 'weeks' ? renew.renewOn >= 0 && renew.renewOn <= 6 : renew.renewOn !== 0
    // The negations compare presence only: the number and the period of the agreed length must
    // come together or not at all.
    if (!isDay || !renew.renewForNumber !== !renew.renewForPeriod) refuse('invalid-argument')
    return { ...renew, renewOn: String(renew.renewOn) }
  },
)

/** Name and colour are those of the team's own type; one that has been deleted meanwhile is nothing. */
export const sessionType = is.transformed(is.object({ _id: is.id }), ({ _id }, context) => {
  const type = context.store.SessionTypes.get(_id)
  // A type of another team is treated like a deleted one. `definitionOf` then drops the
  // `undefined`, so one lost type does not refuse the whole voucher.
  if (!type || type.removed || type.team !== teamOf(context)) return undefined
  return { _id, name: type.name, color: type.color }
})

const definitionFields = {
  name: is.filled(voucherLimits.name),
  description: is.optional(is.text(voucherLimits.description)),
  sessions: figure(1, voucherLimits.sessions),
  categorySession: is.optional(is.list(sessionType)),
  image: cardioPicture,
  renew: is.optional(renewal),
  expirationDate: is.optional(is.either([is.date, is.transformed(is.day, (day) => new Date(day))])),
  expirationDays: is.optional(figure(1, voucherLimits.days)),
}

const sentDefinition = is.object(definitionFields)

function definitionOf(sent: Taken<typeof sentDefinition>): VoucherDefinition {
  // A list that was sent empty stays empty and is accepted; only one that has lost all its types
  // is refused.
  const types = sent.categorySession?.filter((type) => type !== undefined)
  // Without any of the types that were chosen, the voucher would pay for nothing.
  if (sent.categorySession?.length && !types?.length) refuse('voucher-type-gone')
  // The key stays with `undefined` as its value, so an edit that empties the description also
  // clears the stored one.
  return {
    ...sent,
    description: sent.description || undefined,
    image: sent.image || undefined,
    categorySession: types,
  }
}

export const voucherDefinition = is.transformed(sentDefinition, definitionOf)

/** The voucher among the automations of a plan or product. */
export const voucherEntryShape = is.transformed(
  is.object({
    ...definitionFields,
    type: is.exactly('sessionsBonus'),
    generatedBy: is.oneOf(Object.values(GENERATEDBY)),
  }),
  (sent, { now }) => voucherEntry(definitionOf(sent), sent.generatedBy, now),
)

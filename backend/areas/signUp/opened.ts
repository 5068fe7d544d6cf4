import { businessName, type Professional } from '@/records'
import { colourClass } from '@/records/agenda'
import { inAllLanguages } from '@/records/library'
import { blankLanding } from '@/records/publicPage'
import type { InEach } from '@/texts'
import { giveReferralCode } from '@backend/areas/referrals/codes'
import type { Context } from '@backend/engine'

/**
 * What a new professional gets, so that he can use every area at once. His preferences and quick access are in his
 * record already (`firstPreferences`).
 */
// prettier-ignore
const firstThings: ((context: Context, professional: Professional) => void)[] = [
  giveReferralCode,
  firstSessionType,
  blankLandingPage,
]

export function businessOpened(context: Context, { _id }: Professional): void {
  for (const give of firstThings) give(context, context.store.Professionals.get(_id)!)
}

const training: InEach = ['Training', 'Entrenamiento', 'Training']

/** The name that a profession uses for its sessions, if it isn't "Training". */
const sessionsOf: Record<string, InEach | [everywhere: string]> = {
  Nutritionist: ['Consultation', 'Consulta', 'Beratung'],
  Physiotherapist: ['Treatment', 'Tratamiento', 'Behandlung'],
  'Pilates Instructor': ['Pilates'],
  'Yoga Instructor': ['Yoga'],
}

const typeNameFor = (mode = '') => inAllLanguages(sessionsOf[mode] ?? training)

/** Called when the professional has chosen his profession: renames the session type that he was given. */
export function professionTold({ store }: Context, { _id, createdAt }: Professional, mode: string): void {
  const given = store.SessionTypes.findOne({ team: _id, createdAt, updatedAt: null })
  if (given) store.SessionTypes.update(given._id, { name: typeNameFor(mode) })
}

/** Creates the first session type, without which no session can be planned. */
function firstSessionType({ store, newId }: Context, { _id, createdAt }: Professional): void {
  store.SessionTypes.insert({
    _id: newId(),
    name: typeNameFor(),
    color: colourClass(1),
    owner: _id,
    team: _id,
    removed: false,
    createdAt,
  })
}

function blankLandingPage({ store }: Context, professional: Professional): void {
  store.Professionals.update(professional._id, { landingInfo: blankLanding(businessName(professional)) })
}

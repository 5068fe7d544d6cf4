import { businessName, type Professional } from '@/records'
import { colourClass } from '@/records/agenda'
import { blankLanding } from '@/records/publicPage'
import { giveReferralCode } from '@backend/areas/referrals/codes'
import type { Context } from '@backend/engine'

/**
 * What a new professional starts with, so that he can use every area at once. His preferences, the quick access among
 * them, are in his record by then (`firstPreferences`).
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

/** No session can be planned without one. */
function firstSessionType({ store, newId }: Context, { _id, createdAt }: Professional): void {
  store.SessionTypes.insert({
    _id: newId(),
    name: { default: 'Training', en: 'Training', es: 'Entrenamiento', de: 'Training' },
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

import { businessName, type Professional } from '@/records'
import { colourClass } from '@/records/agenda'
import type { Context } from '@backend/engine'

/**
 * What a new professional starts with, so that he can use every area at once. His preferences, the quick access among
 * them, are in his record by then (`firstPreferences`).
 */
// prettier-ignore
const firstThings: ((context: Context, professional: Professional) => void)[] = [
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

/** With every place that its editor fills. */
function blankLandingPage({ store }: Context, professional: Professional): void {
  const questions = ['one', 'two', 'three', 'four', 'five', 'six'].map((place) => [place, { q: '', a: '' }])
  const pictures = Array.from({ length: 8 }, (_, place) => [`transformation${place + 1}`, ''])
  store.Professionals.update(professional._id, {
    landingInfo: {
      h1: businessName(professional),
      h2: '',
      h3: '',
      youtubeURL: '',
      pricing: [],
      transformations: Object.fromEntries(pictures),
      faq: { h1: '', ...Object.fromEntries(questions) },
    },
  })
}

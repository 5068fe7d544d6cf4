import { ofPlatform, type PerLanguage } from '@/records/library'
import type { Exercise } from '@/records/training/exercise'
import { musclePicture, tagName } from '@/records/training/exerciseTags'
import type { Language } from '@/texts'
import { back } from './back'
import { chest } from './chest'
import { conditioning } from './conditioning'
import { legs } from './legs'
import { mobility } from './mobility'
import { shouldersAndArms } from './shouldersAndArms'
import { trunk } from './trunk'

const catalogue = { ...legs, ...chest, ...back, ...shouldersAndArms, ...trunk, ...conditioning, ...mobility }

/** English is the default: a search also finds the names that gyms use everywhere. */
function inAllLanguages<Value>(say: (language: Language) => Value): PerLanguage<Value> {
  return { default: say('en'), en: say('en'), es: say('es'), de: say('de') }
}

export function platformExercises(): Exercise[] {
  return Object.entries(catalogue).map(([_id, entry]) => ({
    _id,
    name: inAllLanguages((language) => entry[language][0]),
    description: inAllLanguages((language) => entry[language][1]),
    tags: inAllLanguages((language) => entry.tags.map((tag) => tagName(tag, language))),
    url: false,
    images: false,
    thumbnailUrl: musclePicture(entry.tags.map((tag) => tagName(tag, 'en'))),
    ...ofPlatform,
  }))
}

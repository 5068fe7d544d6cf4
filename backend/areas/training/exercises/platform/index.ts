/*
 * Turns the catalogues of the body regions into complete exercise records. Names, descriptions and
 * tags are given in every language, each list following the order of `languages`.
 */
import { inAllLanguages, ofPlatform } from '@/records/library'
import type { Exercise } from '@/records/training/exercise'
import { musclePicture, tagName } from '@/records/training/exerciseTags'
import { languages, wordsIn } from '@/texts'
import { back } from './back'
import { chest } from './chest'
import { conditioning } from './conditioning'
import { legs } from './legs'
import { mobility } from './mobility'
import { shouldersAndArms } from './shouldersAndArms'
import { trunk } from './trunk'

/**
 * An id used in two catalogues would keep only the later entry, without any error.
 */
const catalogue = { ...legs, ...chest, ...back, ...shouldersAndArms, ...trunk, ...conditioning, ...mobility }

export function platformExercises(): Exercise[] {
  // The key, such as 'pull-up', becomes the record's id. The picture is always chosen by the
  // English tag names, so it is the same for all languages.
  return Object.entries(catalogue).map(([_id, entry]) => ({
    _id,
    name: inAllLanguages(languages.map((language) => wordsIn(language, entry)[0])),
    description: inAllLanguages(languages.map((language) => wordsIn(language, entry)[1])),
    tags: inAllLanguages(languages.map((language) => entry.tags.map((tag) => tagName(tag, language)))),
    url: false,
    images: false,
    thumbnailUrl: musclePicture(entry.tags.map((tag) => tagName(tag, 'en'))),
    ...ofPlatform,
  }))
}

/*
 * Merges an optional `academy.json` with built-in defaults into what the academy sells. The shapes
 * describe what the file may contain, and `readAcademy` then layers the terms of sale: built-in
 * values first, then the file's `course`, then a course's own `terms`.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Course } from '@/records/academy'
import { is } from '@backend/engine/shapes'
import { readSettingsFile } from '@backend/environment'
import { sampleCourses } from './samples'

const euros = is.number(0)

const termsFields = {
  finalPrice: euros,
  firstPrice: euros,
  valoration: is.text(),
  numValorations: is.whole(),
}
const someTerms = is.partial(termsFields)

const lesson = is.object({
  nameSession: is.text(),
  descSession: is.text(),
  title: is.text(),
  timeSess: is.optional(is.text(12)),
  prevImg: is.text(),
  url: is.text(),
})

const course = is.object({
  /** Terms of this course that differ from those that the file sets for every `course`. */
  terms: is.optional(someTerms),
  _id: is.text(),
  name: is.text(),
  descShort: is.text(),
  descLong: is.list(is.text()),
  owner: is.text(),
  prevImg: is.text(),
  sessions: is.optional(is.list(lesson), []),
})

const file = is.partial({
  newCourses: is.list(is.id),
  pack: someTerms,
  course: someTerms,
  courses: is.list(course),
})

const rating = { valoration: '99%', numValorations: 15 }
const usualNewCourses = ['zTtZmKWQCwQBnxTA2', 'zTtZmKWQCwQBnxTA1', 'zTtZmKWQCwQBnxTA3', 'zTtZmKWQCwQBnxTA6']

/** The courses on sale, from `academy.json` in the data folder. Default values replace what the file leaves out. */
export function readAcademy(dataDir: string) {
  const path = join(dataDir, 'academy.json')
  const own = existsSync(path) ? readSettingsFile(file, path) : {}
  // Later spreads win. With `course: { finalPrice: 15 }` in the file, a course costs 15 unless its
  // own `terms` say otherwise, and `firstPrice` stays 25.
  const usual = { finalPrice: 19.99, firstPrice: 25, ...rating, ...own.course }
  // `??` steps in only for what is missing, so an empty list in the file stays empty. The sample
  // courses take the file's `course` terms too.
  return {
    newCourses: own.newCourses ?? usualNewCourses,
    pack: { finalPrice: 69.99, firstPrice: 200, ...rating, ...own.pack },
    courses:
      own.courses?.map(({ terms, ...one }): Course => ({ ...one, ...usual, ...terms })) ??
      sampleCourses.map((one): Course => ({ ...one, ...usual })),
  }
}

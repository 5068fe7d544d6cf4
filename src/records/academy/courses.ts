import type { Professional } from '../people'

/** Prices are in euros, whatever currency a professional sells in. */
export interface Terms {
  finalPrice: number
  /** Shown struck through. */
  firstPrice: number
  valoration: string
  numValorations: number
}

export interface Course extends Terms {
  _id: string
  /** "Módulo I", "Módulo II", …: the pack is ordered by it. */
  name: string
  descShort: string
  /** What it teaches. */
  descLong: string[]
  /** Its author. */
  owner: string
  prevImg: string
  sessions: CourseSession[]
}

export interface CourseSession {
  nameSession: string
  descSession: string
  title: string
  /** "00:12:30" */
  timeSess?: string
  prevImg: string
  /** Only for somebody who may watch it. */
  url?: string
}

/** What the academy offers beside single courses. */
export interface AcademyOffer {
  /** Ids of those that are presented as new. */
  newCourses: string[]
  pack: Terms
}

/** Used in place of a course's id to name the whole pack. */
export const FULL_PACK = 'all'

export function ownsCourse(professional: Professional | undefined, courseId: string): boolean {
  return professional?.academyData?.academyCourses?.some(({ id }) => id === courseId) ?? false
}

/** The first lesson of every course is free. */
export function mayWatch(professional: Professional | undefined, courseId: string, place: number): boolean {
  return place === 0 || ownsCourse(professional, courseId)
}

/** Like `mayWatch`, for a lesson that is known only by its video's address. */
export function mayWatchVideo(
  professional: Professional | undefined,
  courses: Pick<Course, '_id' | 'sessions'>[],
  url: string,
): boolean {
  return courses.some(({ _id, sessions }) =>
    sessions.some((lesson, place) => lesson.url === url && mayWatch(professional, _id, place)),
  )
}

/** The catalogue as it is divided for somebody who owns `entries`. */
export function shelvesOf<Listed extends { _id: string }>(
  catalogue: Listed[],
  newCourses: string[],
  entries: { id: string }[] = [],
) {
  const isOwned = ({ _id }: Listed) => entries.some(({ id }) => id === _id)
  const isNew = ({ _id }: Listed) => newCourses.includes(_id)
  const coursesBuyed = catalogue.filter(isOwned)
  const coursesNotBuyed = catalogue.filter((course) => !isOwned(course))
  return {
    coursesBuyed,
    coursesNotBuyed,
    coursesNotBuyedNew: coursesNotBuyed.filter(isNew),
    allBuyed: entries.length >= catalogue.length,
    allBuyedNew: coursesBuyed.filter(isNew).length === newCourses.length,
    /** True if at most one course is missing: the pack is then no bargain. */
    allBuyedWithoutOne: [0, 1].includes(catalogue.length - entries.length),
  }
}

/** "02:15:30"; the hours have no end. */
export function durationOf(sessions: Pick<CourseSession, 'timeSess'>[] = []): string {
  const secondsOf = (time: string) => time.split(':').reduce((sum, part) => sum * 60 + Number(part), 0)
  const total = sessions.reduce((sum, { timeSess }) => sum + secondsOf(timeSess ?? ''), 0)
  const parts = [Math.floor(total / 3600), Math.floor(total / 60) % 60, total % 60]
  return parts.map((part) => String(part).padStart(2, '0')).join(':')
}

export const moduleNames = ['I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII'].map((one) => `Módulo ${one}`)

/** Courses that are named otherwise come last. */
export function inModuleOrder<Named extends { name: string }>(courses: Named[]): Named[] {
  const placeOf = ({ name }: Named) =>
    moduleNames.includes(name) ? moduleNames.indexOf(name) : moduleNames.length
  return courses.toSorted((one, other) => placeOf(one) - placeOf(other))
}

import { durationOf, moduleNames } from '@/records/academy'
import { syllabus } from './syllabus'

/** The path lies under that of the files, because browsers send the cookie that identifies the user only there. */
export const lessonsPath = '/cdn/storage/lessons/'

/** How many seconds a sample lesson shows its title, and each of its ideas. */
export const slideSeconds = { title: 4, idea: 10 }

export const lessonFile = (course: number, lesson: number) => `${course + 1}-${lesson + 1}.mp4`
export const coverPath = (course: number) => `/img/academy/${course + 1}.webp`

/**
 * The courses that are shown until the operator adds his own. `scripts/sampleLessons.ts` creates their videos and
 * covers.
 */
export const sampleCourses = syllabus.map(({ title, lessons }, course) => ({
  _id: `zTtZmKWQCwQBnxTA${course + 1}`,
  name: moduleNames[course]!,
  descShort: title,
  descLong: lessons.map(({ aim }) => aim),
  owner: 'Equipo Quelvo',
  prevImg: coverPath(course),
  sessions: lessons.map(({ name, ideas }, lesson) => ({
    nameSession: name,
    descSession: ideas[0]!,
    title: `${moduleNames[course]}: ${name}`,
    timeSess: durationOf([{ timeSess: `0:0:${slideSeconds.title + ideas.length * slideSeconds.idea}` }]),
    prevImg: coverPath(course),
    url: lessonsPath + lessonFile(course, lesson),
  })),
}))

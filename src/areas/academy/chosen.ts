import { Session } from '@/realtime'
import type { Course, CourseSession } from '@/records/academy'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The course whose card was pressed last. */
    course: Course
    /** The lesson that plays, also after a reload. */
    urlSession: string
    titleSession: string
  }
}

for (const key of ['course', 'urlSession', 'titleSession'] as const) Session.keep(key)

export const chosenCourse = () => Session.get('course')
export const chooseCourse = (course: Course) => Session.set('course', course)

export const chosenLesson = () => ({ url: Session.get('urlSession'), title: Session.get('titleSession') })

export function chooseLesson({ url = '', title }: CourseSession): void {
  Session.set('urlSession', url)
  Session.set('titleSession', title)
}

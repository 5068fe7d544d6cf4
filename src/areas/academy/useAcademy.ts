/*
 * Loads the course catalogue together with the professional's offer, and keeps both in Session.
 * What a page shows is computed from Session rather than from the request, so earlier answers can
 * be shown while new ones are on their way. Each new pair of answers replaces the stored one.
 */
import { computed, watch } from 'vue'
import { Session } from '@/realtime'
import { durationOf, shelvesOf, type AcademyOffer, type Course } from '@/records/academy'
import { toastFailuresOf, useQuestion } from '@/shell/kit'
import { caller, qvCall } from '@/shell/live'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The last answers, which the next page shows at once. */
    allCourses: Course[]
    academyOffer: AcademyOffer
  }
}

/** The catalogue, and how it is divided for the signed-in professional. */
export function useAcademy() {
  // The two calls succeed or fail as one: if either fails, there is no pair to store. The order
  // here is the order of the answer, courses first and offer second.
  const asked = useQuestion(() => Promise.all([qvCall('getAllCourses'), qvCall('getAcademyOffer')]))
  toastFailuresOf(asked)
  watch(asked.answer, (answer) => {
    // Without an answer, the values stored earlier stay as they are.
    if (!answer) return
    Session.set('allCourses', answer[0])
    Session.set('academyOffer', answer[1])
  })

  const academy = computed(() => {
    const [courses, offer] = [Session.get('allCourses'), Session.get('academyOffer')]
    // An empty catalogue passes this check, since an empty array is truthy; only an absent one
    // counts as not loaded.
    if (!courses || !offer) return undefined
    // The pack's duration is worked out from the sessions of all courses, and takes precedence
    // over a timePack in the offer. A course without sessions adds nothing: two courses with the
    // sessions [a, b] and undefined give [a, b]. The shelves are spread last, so a field of theirs
    // named "courses" or "pack" would replace the one above.
    return {
      courses,
      pack: { ...offer.pack, timePack: durationOf(courses.flatMap(({ sessions }) => sessions ?? [])) },
      ...shelvesOf(courses, offer.newCourses, caller().professional?.academyData?.academyCourses),
    }
  })
  return { asked, academy }
}

/**
 * Derived from the function, so it follows each change of the returned object. The undefined of
 * the time before both answers are there is taken out.
 */
export type Academy = NonNullable<ReturnType<typeof useAcademy>['academy']['value']>

/*
 * Offers courses and a club to professionals who lead a team. Courses come from the service's
 * settings, while what somebody owns or has completed stands on the professional's own record.
 * Both course queries pass through `seenBy`, which takes out the addresses of lessons that the
 * caller may not watch. The purchase methods join the same area through `together`.
 */
import { refuse, type Professional } from '@/records'
import { mayWatch, mayWatchVideo, type AcademyOffer, type Course } from '@/records/academy'
import { teamLeader } from '@backend/access'
import { is, method, query, together } from '@backend/engine'
import { purchases } from './purchases'

const catalogue = {
  getAllCourses: query({
    who: teamLeader,
    args: [],
    run: ({ settings, professional }) =>
      settings.academy.courses.map((course) => seenBy(professional, course)),
  }),

  getCourseById: query({
    who: teamLeader,
    args: [is.id],
    run: ({ settings, professional }, id) =>
      seenBy(professional, settings.academy.courses.find(({ _id }) => _id === id) ?? refuse('not-found')),
  }),

  getAcademyOffer: query({
    who: teamLeader,
    args: [],
    run: ({ settings: { academy } }): AcademyOffer => ({
      newCourses: academy.newCourses,
      pack: academy.pack,
    }),
  }),

  /** Called when a lesson's video has been played to its end. */
  completeLesson: method({
    who: teamLeader,
    args: [is.text()],
    run({ store, settings, professional }, url) {
      if (!mayWatchVideo(professional, settings.academy.courses, url)) refuse('not-allowed')
      const completed = professional.academyData?.videoCourseCompleted ?? []
      // A lesson played again changes nothing, so its address stands in the list once.
      if (completed.includes(url)) return
      store.Professionals.update(professional._id, {
        'academyData.videoCourseCompleted': [...completed, url],
      })
    },
  }),
}

const club = {
  /** Makes the caller a member of the club, whatever id is sent. */
  getPexoClub: method({
    who: teamLeader,
    args: [is.object({ profId: is.ignored() })],
    run: ({ store, professional }) =>
      void store.Professionals.update(professional._id, { 'pexoClub.active': 1 }),
  }),
}

/** What the service itself offers to its professionals: courses, and a club. */
export const academy = together(catalogue, purchases, club)

/**
 * Leaves `url` out of closed lessons but keeps their other fields, so that a page can still list
 * them. It builds new objects, since the courses in the settings serve all callers.
 */
function seenBy(professional: Professional, course: Course): Course {
  const sessions = course.sessions.map(({ url, ...lesson }, place) =>
    mayWatch(professional, course._id, place) ? { ...lesson, url } : lesson,
  )
  return { ...course, sessions }
}

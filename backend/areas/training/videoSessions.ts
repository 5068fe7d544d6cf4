/*
 * Serves the video library to staff as lists and tags, and takes its writing methods from the
 * shared library code. That code gets `correctTasks` as its `stored` hook, which carries a changed
 * link or description into the copies that calendar events and group posts hold. Reads by staff
 * select through `inLibrary`, while a client's tag query goes through `videosFor`.
 */
import { webAddressOf } from '@/records'
import type { VideoSession } from '@/records/training/videoSessions'
import {
  inLibrary,
  pageOf,
  searchText,
  signedIn,
  staff,
  refuseDeletedTags,
  tagged,
  tagList,
  tagLogic,
  type StaffContext,
} from '@backend/access'
import { libraryMethods } from '@backend/areas/library/libraryMethods'
import { libraryOf } from '@backend/areas/library/libraryOf'
import { is, openJob, publication, query, type ReadContext } from '@backend/engine'
import { videosFor } from './videosOfClients'

/**
 * Tags are lowercased before duplicates are dropped, so `Yoga` and `yoga` are stored as one tag. A
 * `visibility` of -1 means everybody; otherwise it lists the client tags that `videosFor` compares
 * with those of the client.
 */
const usual = libraryMethods(
  libraryOf('VideoSessions', { stored: correctTasks }),
  is.object({
    name: is.filled(200),
    url: is.trimmed(),
    description: is.text(10_000),
    tags: is.transformed(is.list(is.filled(60), 50), (tags) => [
      ...new Set(tags.map((tag) => tag.toLowerCase())),
    ]),
    visibility: is.either([is.exactly(-1), is.transformed(is.list(is.filled(100)), refuseDeletedTags)]),
  }),
)

/** Live sessions can show videos too. The agenda is an upper area, so it fills this job. */
export const recordingMoved = openJob<[team: string, old: string, link: string]>()

/**
 * After a video's link or description was changed, corrects it for clients who are still to see the video, on their
 * calendars or in a group.
 */
function correctTasks(context: StaffContext, video: VideoSession, before?: VideoSession): void {
  const { store, team, now } = context
  const { _id: videoSessionId, url, description } = video
  // Without an earlier version there are no copies to correct. An edit of only the name, tags or
  // visibility also ends here, before the walk through all clients and groups of the team.
  if (!before || (before.url === url && before.description === description)) return
  const [old, link] = [webAddressOf(before.url), webAddressOf(url)]
  // The job runs only if both links yield a web address and these differ, so a new description
  // alone doesn't start it. The old address is part of the key, which keeps moves away from
  // different addresses apart.
  if (old && link && old !== link)
    context.schedule(recordingMoved, `${videoSessionId} ${old}`, now, team, old, link)
  // Completed and removed events are left out, so they keep the link and description they had.
  const open = { type: 'videoSession', videoSessionId, completed: false, removed: false }
  for (const { _id: clientId } of store.Clients.find({ 'subscriptionData.professionalId': team }))
    for (const { _id } of store.CalEvents.find({ clientId, ...open }))
      store.CalEvents.update(_id, { url, description, updatedAt: now })
  // Group posts embed the video under `videoSession`, hence the dotted paths: they replace two
  // fields and leave the rest of the embedded video as it is.
  const posted = { type: 'videoSession', 'videoSession._id': videoSessionId }
  for (const { _id: groupId } of store.CommunityGroups.find({ team }))
    for (const { _id } of store.CalEventsCommunity.find({ groupId, ...posted }))
      store.CalEventsCommunity.update(_id, {
        'videoSession.url': url,
        'videoSession.description': description,
      })
}

function wanted(context: ReadContext, search: string, tags: string[], logic: 'or' | 'and') {
  return inLibrary(context, 'VideoSessions', { search, where: [tagged('tags', tags, logic)] })
}

export const videoSessions = {
  allVideoSessions: publication({
    who: staff,
    args: [searchText, is.whole(), tagList, tagLogic, is.optional(is.whole(), 0)],
    run: (context, search, limit, tags, logic, skip) => [
      {
        from: 'VideoSessions',
        where: wanted(context, search, tags, logic),
        ...pageOf({ limit, skip }, { name: ['name'] }),
        count: 'VideoSessAllCount',
      },
    ],
  }),

  /** The videos to choose from: one page that grows on request. */
  AllVideoSessionsLimit: publication({
    who: staff,
    args: [searchText, is.optional(is.whole(), 20)],
    // The limit is capped, so a request for 800 videos gets 500.
    run: (context, search, limit) => [
      {
        from: 'VideoSessions',
        where: inLibrary(context, 'VideoSessions', { search }),
        sort: { name: 1 },
        limit: Math.min(limit, 500),
        count: 'VideoSessAllCount',
      },
    ],
  }),

  /** The tags of the videos. Staff get texts; a client gets objects, and only the tags of videos that he may see. */
  getAllVideoSessionTags: query({
    who: (context) => (context.client ? signedIn(context) : staff(context)),
    args: [searchText, tagList, tagLogic, is.ignored<boolean>()],
    run(context, search, tags, logic): (string | { id: string })[] {
      const { client, store } = context
      // A client who isn't active, or whose team doesn't offer videos, gets a selector that
      // matches nothing, and so an empty list.
      const where = client ? videosFor(context, client, search) : wanted(context, search, tags, logic)
      const found = new Set(store.VideoSessions.find(where).flatMap((video) => video.tags))
      return [...found].sort((a, b) => a.localeCompare(b)).map((id) => (client ? { id } : id))
    },
  }),

  addVideoSessionPrivate: usual.add,
  updateVideoSession: usual.update,
  removeVideoSession: usual.remove,
  addVideoSessionToValidate: usual.addToValidate,
  updateVideoSessionReturnValidation: usual.returnValidation,
  updateVideoSessionToValidate: usual.updateToValidate,
  validateVideoSession: usual.validate,
}

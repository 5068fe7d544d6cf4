/*
 * Takes in new publications and comments of a group, and changes or removes existing ones. The
 * argument shapes turn sent ids into records, so the methods work on a group, publication or
 * library item that has already been looked up. A new publication then passes the permission
 * checks, has its content rebuilt from stored files or library items, and is stored by
 * `postPublication`. Calendars come last, because they need the stored publication.
 */
import { refuse, type FileMeta, type StoredFile } from '@/records'
import { fileIdOf } from '@/records/chat'
import {
  canPublish,
  FEED_LIMITS,
  isAuthor,
  mayRemovePublication,
  type NewPublication,
} from '@/records/groups'
import { libraryItem, ownPublication } from '@backend/access'
import { is, method, type Context, type Shape, type Taken } from '@backend/engine'
import { groupMember, ownGroup } from '../access'
import { placeOnCalendars } from './calendars'
import { postPublication } from './posting'
import { removePublications } from './removing'

/**
 * An empty text is refused, because `||` falls through to `refuse`.
 */
const text = is.transformed(is.text(FEED_LIMITS.text), (typed) => typed || refuse('invalid-argument'))

/**
 * The literal `type` is what `is.variant` uses to pick the shape. After validation `groupId` and
 * `calEventsCommunityParentId` hold whole records, despite their names.
 */
function kind<const Type extends string, Fields extends Record<string, Shape>>(type: Type, fields: Fields) {
  return is.object({
    type: is.exactly(type),
    groupId: ownGroup,
    calEventsCommunityParentId: is.optional(ownPublication),
    fromClient: is.ignored<boolean>(),
    ...fields,
  })
}

/** Only the id of the sent record is used: the content is copied from the library. */
const fromLibrary = <Item extends Shape>(_id: Item) => ({
  comment: is.optional(is.text(FEED_LIMITS.text), ''),
  calEvent: is.object({
    _id,
    date: is.optional(is.date),
    professionalId: is.ignored(),
    completed: is.ignored<boolean>(),
  }),
  addToCalendar: is.optional(is.boolean),
  workoutOnly: is.ignored<boolean>(),
})

const media = is.object({ type: is.oneOf(['photo', 'video']), id: is.id })

const sentPublication = is.variant('type', [
  kind('message', { comment: text }),
  kind('image', { comment: media }),
  kind('video', { comment: media }),
  kind('audio', { comment: is.id }),
  kind('workout', fromLibrary(libraryItem('Workouts'))),
  kind('videoSession', fromLibrary(libraryItem('VideoSessions'))),
])

type Sent = Taken<typeof sentPublication>

export const publishing = {
  addCalEventCommunity: method({
    who: groupMember,
    args: [sentPublication],
    run(context, sent) {
      const { professional, client } = context
      const { groupId: group, calEventsCommunityParentId: parent, type } = sent
      const isPlain = type === 'message' || type === 'image' || type === 'video'
      // Clients can send only messages, images and videos, and no comments. Audio, workouts and
      // video sessions are left to staff.
      if (!canPublish(group, context) || (client && (parent || !isPlain))) refuse('not-allowed')
      // Comments are one level deep: the parent must be in the same group and must not be a
      // comment itself. If B comments on A, a comment on B is refused.
      if (parent && (!isPlain || parent.groupId !== group._id || parent.calEventsCommunityParentId))
        refuse('invalid-argument')
      // `contentOf` runs before anything is stored, so a refused file or missing date leaves no
      // half-made publication behind. Only the parent's id is kept, not its record.
      const post = postPublication(context, group, professional ?? client!, {
        ...contentOf(context, sent),
        ...(parent && { calEventsCommunityParentId: parent._id }),
      })
      // Only library items that were sent with `addToCalendar` have a date here.
      if (post.date) placeOnCalendars(context, group, post)
    },
  }),

  updateCalEventCommunity: method({
    who: groupMember,
    args: [
      is.object({
        calEventCommunityId: ownPublication,
        comment: text,
        type: is.ignored(),
        groupId: is.ignored(),
      }),
    ],
    run(context, { calEventCommunityId: post, comment }) {
      // Being in the group is not enough to edit. Removal below follows a rule of its own,
      // `mayRemovePublication`.
      if (!isAuthor(context, post)) refuse('not-allowed')
      context.store.CalEventsCommunity.update(post._id, { comment })
    },
  }),

  removeCalEventCommunity: method({
    who: groupMember,
    args: [is.object({ _idCalEventCommunity: ownPublication, _groupId: is.ignored() })],
    run(context, { _idCalEventCommunity: post }) {
      if (!mayRemovePublication(context, post)) refuse('not-allowed')
      // Goes through `removePublications` rather than the store, so that comments, files, the
      // parent's comment count and unread marks are kept in step.
      removePublications(context, [post])
    },
  }),
}

function contentOf({ store, me }: Context & { me: string }, sent: Sent): NewPublication {
  /** Accepts only files that the author has uploaded for this group: its members could not open any other. */
  const ownFile = (file: StoredFile | undefined, type: FileMeta['type']) =>
    file?.owner === me && file.meta.groupId === sent.groupId._id && file.meta.type === type
      ? file
      : refuse('not-allowed')

  switch (sent.type) {
    case 'message':
      return { type: sent.type, comment: sent.comment }
    case 'image':
    case 'video': {
      const uploadedAs = sent.type === 'video' ? 'videoCommunity' : 'fromCommunity'
      // Videos are looked up in `Images` too, so the type noted at upload is what tells them from
      // pictures. A file with id `a1` and extension `mp4` is stored as `a1.mp4`; without an
      // extension the bare id is used.
      const { _id, extension } = ownFile(store.Images.get(fileIdOf(sent.comment.id)), uploadedAs)
      return { type: sent.type, content: extension ? `${_id}.${extension}` : _id }
    }
    case 'audio': {
      // A voice note must carry no `meta.type` at all, hence `undefined`.
      const { _id, meta } = ownFile(store.VoiceNotes.get(sent.comment), undefined)
      return { type: sent.type, content: _id, ...(meta.duration && { duration: meta.duration }) }
    }
    case 'workout': {
      // `calEvent._id` is the library record by now, not an id. Only the fields named here reach
      // the publication.
      const { _id, name, description, mode, exercises } = sent.calEvent._id
      const workout = { _id, name, description, exercises, ...(mode && { mode }) }
      return { type: sent.type, workout, ...announced(sent) }
    }
    case 'videoSession': {
      const { _id, name, url, description } = sent.calEvent._id
      return { type: sent.type, videoSession: { _id, name, url, description }, ...announced(sent) }
    }
  }
}

function announced({ comment, addToCalendar, calEvent }: Extract<Sent, { calEvent: unknown }>) {
  // A date sent without `addToCalendar` is dropped, while `addToCalendar` without a date is
  // refused.
  const planned = addToCalendar && { date: calEvent.date ?? refuse('invalid-argument') }
  return { comment, workoutOnly: true, ...planned }
}

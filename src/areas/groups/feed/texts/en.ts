/**
 * Holds the English wording for a group's feed, and its inferred type is what the German and
 * Spanish tables are checked against. A key is therefore added or renamed here and then in both of
 * them. Texts under verticals.generic repeat the path of a general text and say routine in place
 * of workout. WORKOUTTEXT has no such twin, as it says “it” and names no workout. Tokens such as
 * __count__ are replaced by name: with name Basics and group Runners, YOUASIGNED reads “Basics” is
 * now in the group “Runners”. The keys under reactions are the reaction names, and NOBODY is the
 * text for an empty list.
 */
export default {
  clients: {
    clientside: {
      groups: {
        NONE: 'You’re not in a group yet',
        NONETEXT: 'When your coach adds you to one, you will find it here.',
        UNCONFIRMED: 'Confirm your e-mail address',
        UNCONFIRMEDTEXT:
          'We’ve e-mailed you a link. Once you’ve confirmed your address, you’ll find your groups here.',
      },
    },
    groups: {
      ADD_MEDIA: 'Photo or video',
      COMMENT: 'Comment',
      COMMENTCOUNT: '__count__ comment',
      COMMENTCOUNT_plural: '__count__ comments',
      ELIMINATEPOST: 'Delete post',
      GONE: 'This group is no longer available',
      NO_POSTS_CL: 'Nothing has been posted here yet',
      NO_POSTS_PT: 'No posts yet. Say hello to the group!',
      POST_GONE: 'This post has been deleted. What you were writing is in the message box.',
      PHOTOS: 'Photos and videos',
      POSTS: 'Posts',
      PROGRAMMED: 'Planned for',
      PUBLIC: 'Publish',
      REACT: 'React',
      SEETRAINING: 'View workout',
      STAFF: 'Team',
      SUREDELETE: 'Delete this post?',
      SUREDELETETEXT: 'It disappears for the whole group, with its comments and reactions.',
      STAYS_ON_CALENDARS: 'What is on the members’ calendars stays there.',
      SUREDELETETHREAD: 'Delete this comment?',
      SUREDELETETEXTTHREAD: 'It disappears from the thread for good.',
      SWALCONFIRM: 'Post deleted',
      SWALCONFIRMTHREAD: 'Comment deleted',
      THREAD_FOR_TEAM: 'Only you and your team can see these comments.',
      TOGROUPS: 'View my groups',
      notifications: {
        TITLE: 'Notifications',
        EMPTY: 'Nothing new in the last two weeks',
        NEW: 'new activity',
        NOTIF_COMMENTED: 'has commented on a post',
        NOTIF_COMMENTED_HTML: 'has <b>commented</b> on a post',
        NOTIF_PUBLICATION: 'has posted in the group',
        NOTIF_PUBLICATION_HTML: 'has <b>posted</b> in the group',
      },
      reactions: {
        love: 'Love it',
        positive: 'Like',
        negative: 'Dislike',
        happy: 'Happy',
        funny: 'Funny',
        sad: 'Sad',
        NOBODY: 'Nobody has reacted this way.',
      },
    },
  },
  generalwords: {
    REACTIONS: 'Reactions',
  },
  modals: {
    editmsg: {
      EDITMSG: 'Edit text',
      ELIMINATE: 'Delete',
    },
    editsession: {
      SELECTSESSION: 'Choose a video',
    },
    newTask: {
      CARDIO: 'Cardio',
    },
    viewevent: {
      SEEPLANIFICATION: 'View the programme',
    },
    newitemcommunity: {
      COMMENT: 'Comment',
      DAY: 'Day',
      NOVIDEO: 'This video has no link.',
      PASTDAY: 'This day has already passed. You can still publish.',
      PROGRAMASIGN: 'Programme published',
      PROGRAMTEXT: 'The group follows the programme together, from the day you choose.',
      PUBLICSESSION: 'Publish a video',
      PUBLICWORKOUT: 'Publish a workout',
      SELECTINIT: 'Choose the first day.',
      SELECTWORKOUT: 'Choose a workout',
      SELECTYOU: 'Choose a programme',
      SESSIONTEXT: 'The members can watch it right in the group.',
      STARTLINKEDPROGRAM:
        'This programme is followed by “__name__”. If you change that one later, the group gets the changes too.',
      VIDEOASIGN: 'Video published',
      WORKOUTASIGN: 'Workout published',
      WHOLEPROGRAM: 'The members can see the whole programme',
      WORKOUTTEXT: 'The members can start it from the group, and you see all their results.',
      YOUASIGNED: '“__name__” is now in the group “__group__”.',
    },
  },
  verticals: {
    generic: {
      clients: {
        groups: {
          SEETRAINING: 'View routine',
        },
      },
      modals: {
        newitemcommunity: {
          PUBLICWORKOUT: 'Publish a routine',
          WORKOUTASIGN: 'Routine published',
        },
      },
    },
  },
}

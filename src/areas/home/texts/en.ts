/**
 * Holds the English wording for the client's home and the pages around it, and serves as the model
 * for other languages: the German texts are checked against the type inferred from this object. A
 * key added, renamed or removed here therefore has to be followed up there, and in the code that
 * asks for it by its dotted path. Some limits are filled in, as __most__ is in NICKNAME_LONG, but
 * BAD_PHONE spells out 9 to 14 characters, so a change to that rule means editing the sentence in
 * both languages. The curly apostrophes need no escaping inside single quotes.
 */
export default {
  home: {
    GREETING: 'Hello, __name__!',
    YOUR_COACH: 'Your coach',
    WRITE: 'Write an e-mail',
    CALL: 'Call',
    SECTIONS: 'Your pages',
    OPEN_DAY: 'View this day',
    ASK_COACH: 'Write to your coach',
    NOTHING_NEXT: 'Your coach plans them for you. You can also log activities of your own.',
    NOTHING_PAST: 'Whatever you complete is kept here. You can also log activities of your own.',
    SUPERSET: 'Superset',
    task: {
      GONE: 'This task isn’t in your plan',
      GONE_TEXT: 'It may have been moved or deleted.',
      DELETED:
        'This task has been deleted. What you have typed stays here until you leave the page, but it can no longer be saved.',
      SWAPPED:
        'Your coach now asks for “__title__” instead. What you enter here is saved as an activity of your own.',
      TO_AGENDA: 'Go to your calendar',
      HOW_WAS_IT: 'How did it go?',
      RESULT: 'Your result',
    },
    activity: {
      NEW: 'Log an activity',
      WHAT: 'What did you do?',
      EXAMPLE: 'Padel, a hike, a swim…',
      DETAILS: 'Details',
      SAVED: 'Your activity is on your calendar.',
    },
    body: {
      MEASURES: 'Measurements',
      PHOTOS: 'Photos',
      NO_MEASURES: 'Enter your first measurements, and watch your progress here.',
      NO_PHOTOS: 'A photo every few weeks shows what the scales don’t.',
      PRIVATE: 'Only you and the team that looks after you see these photos.',
    },
    videos: {
      GONE: 'This video isn’t available',
      ALL: 'View all videos',
      NO_TAGS: 'No matching tags.',
      NONE_YET: 'As soon as your coach shares one with you, you will find it here.',
      WIDEN: 'Try another word, or fewer tags.',
    },
    profile: {
      SECTION: 'Section',
      PERSONAL: 'Personal details',
      BILLING: 'Your plan',
      NO_PLAN: 'You have no paid plan at the moment.',
      RENEWS: 'Renews on __date__',
      UNBEGUN: 'Won’t start',
      ENDS: 'Ends on __date__',
      PHOTO: 'Profile photo',
      NICKNAME: 'Nickname',
      NICKNAME_HINT: 'The name that others see in groups.',
      NICKNAME_LONG: 'A nickname can have up to __most__ characters.',
      BAD_PHONE: 'Enter the number without spaces, using 9 to 14 characters.',
      MODE: 'How you train',
      SET_BY_COACH: 'Only your coach can change your services and how you train.',
      CHANGE_EMAIL: 'Change e-mail',
      NEW_EMAIL: 'New e-mail address',
      NOTIFY: 'How would you like to be notified?',
      NOTIFY_UNCHOSEN:
        'You haven’t chosen yet. Until you do, you get everything except e-mails about new posts in your groups.',
      notify: {
        none: 'Not at all',
        mobile: 'On my phone',
        email: 'By e-mail',
        all: 'On my phone and by e-mail',
      },
    },
  },
  clients: {
    clientside: {
      CARDIOCOMPLETED: 'I’ve completed the cardio “__title__”',
      FREEACTIVITY: 'Logged activity',
      SEEVIDEO_EXTERNAL: 'Open the video',
      SEEVIDEO_IN_VIMEO: 'Watch on Vimeo',
      SEEVIDEO_IN_YT: 'Watch on YouTube',
      VALUEEFFORT: 'Rate your effort',
      evolution: {
        IMG: 'Progress photos',
      },
      moreinfo: {
        COMPLETEDTRAINING: '__count__ task completed',
        COMPLETEDTRAINING_plural: '__count__ tasks completed',
        CONDITIONS: 'Terms and conditions',
        HELP: 'Help',
        NOVIDEOSESSIONS: 'No videos to show',
        PRIVACYPOLICY: 'Privacy policy',
        VIDEOSESSIONS: 'Video',
        VIDEOSESSIONS_plural: 'Videos',
      },
      session: {
        COMPLETESESSION: 'I’ve completed the session “__title__”',
        EXPIREDSUBSCRIPTION:
          '<strong>You have no active plan.</strong> Talk to your coach if you’d like to watch the videos again.',
      },
      swal: {
        CARDIOTEXT: 'You’ve completed your cardio.',
        COMPLETESESSION: 'You have completed the session.',
        CONTACTPROF: 'Whatever you need, write to your coach: the chat is the quickest way.',
        UPDATEDEMAIL:
          'We’ve sent a link to your new address __email__. Once you’ve confirmed it there, you’ll log in with it.',
        UPDATEDEPROFILE: 'Your profile is up to date.',
        UPDATEERROR: 'Your photo wasn’t changed. ',
      },
    },
    clientsoptions: {
      COMPLIANCE: 'Completed',
      DURATION: 'Duration',
      EFFORT: 'Effort',
      EXPIREDSUB: 'You have no active plan',
      EXPIREDSUBINFO: 'To carry on, choose a plan or talk to your coach.',
      NEXTPLANS: 'Your next tasks will appear here',
      NOTYETCOMPLETEDTASK: 'You have no past tasks yet',
      SEESHOP: 'Go to the shop',
      TRAINSTARTED: 'Under way',
    },
  },
  createEventFlow: {
    REMINDERS: 'Reminders',
  },
  dashboard: {
    help: {
      NEWAPP: 'We also have an app',
      UPDATEAPP: 'download it',
      FROMMOBILE: 'on your phone',
    },
  },
  library: {
    activity: {
      videosessions: {
        HAVEREMINDER: 'You have __count__ reminder',
        HAVEREMINDER_plural: 'You have __count__ reminders',
      },
    },
  },
  modals: {
    viewevent: {
      DISTANCE: 'Distance',
      EFFORT: 'Effort',
      OPENLINK: 'Open the link',
      VIDEODETAIL: 'Video',
    },
  },
  profileprof: {
    edit: {
      NEXT: 'Next',
      PAST: 'Past',
    },
  },
}

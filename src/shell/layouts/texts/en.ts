export default {
  errors: {
    // Only for actions that were not sent. For those already sent when the connection broke, see the texts in `acts`.
    'no-connection': 'There was no connection, so this didn’t go through. Try again once you’re back online.',
  },
  frame: {
    TO_CONTENT: 'Skip to the content',
    TRY_AGAIN: 'Try again',
    CLIENT_ARCHIVED: '__name__ has just been archived.',
    CLIENT_GONE: '__name__ is no longer one of your clients, so this page has closed.',
    newVersion: {
      TEXT: 'There’s a new version of this page. Save your work, then reload.',
      LOAD: 'Reload',
    },
    noConnection: {
      TITLE: 'You’re offline',
      TEXT: 'Check your Wi-Fi or mobile data. You can continue as soon as you’re back online.',
      LOADS: 'There is no connection right now. This loads by itself as soon as you’re back.',
    },
  },
}

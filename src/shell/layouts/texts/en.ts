export default {
  frame: {
    TO_CONTENT: 'Skip to the content',
    TRY_AGAIN: 'Try again',
    newVersion: {
      TEXT: 'There is a new version of this page. Save what you are writing, then load it.',
      LOAD: 'Load it',
    },
    noConnection: {
      TITLE: 'You’re offline',
      TEXT: 'Check your Wi-Fi or mobile data. We’ll carry on as soon as you’re back.',
    },
  },
}

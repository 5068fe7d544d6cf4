export default {
  clients: {
    groups: {
      WRITEHERE: 'Write here…',
    },
  },
  talk: {
    MESSAGE: 'Message',
    ATTACH: 'Send a photo or video',
    TO_NEWEST: 'Go to the newest',
  },
}

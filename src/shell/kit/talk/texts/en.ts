/**
 * The English texts for chats and feeds, whose type the other languages are checked against.
 */
export default {
  clients: {
    groups: {
      WRITEHERE: 'Write here…',
    },
  },
  talk: {
    MESSAGE: 'Message',
    ATTACH: 'Send a photo or video',
    SENDING: 'Sending…',
    WAITING: 'Goes out as soon as there is a connection',
    TO_NEWEST: 'Go to the newest message',
  },
}

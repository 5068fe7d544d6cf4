export default {
  acts: {
    SENDING: 'Still on its way: __title__',
    UNKNOWN:
      'No connection. We don’t know yet whether this has arrived: __title__. It will continue automatically as soon as you’re back; please don’t do it again.',
    DONE: 'Done after all: __title__',
    REFUSED: 'This wasn’t done: __title__',
    NOT_SENT: 'Your message wasn’t sent',
  },
}

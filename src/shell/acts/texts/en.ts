/**
 * Holds the English texts about late, unknown and refused actions, and sets the keys that the
 * other languages are checked against. The tests of the notice match some of these words
 * literally.
 */
export default {
  acts: {
    SENDING: 'Still on its way: __title__',
    UNKNOWN:
      'No connection. We don’t know yet whether this got through: __title__. We’ll check as soon as you’re back online, so there’s no need to repeat it. Just keep this page open.',
    DONE: 'Done after all: __title__',
    REFUSED: 'This wasn’t done: __title__',
    NOT_SENT: 'Your message wasn’t sent',
    RESULTS: 'Sending the results of “__title__”',
    RESULTS_NOT_SENT: 'The results of “__title__” weren’t sent',
    STILL_HERE: 'Everything you entered is still on this device. Open the workout and finish it again.',
  },
}

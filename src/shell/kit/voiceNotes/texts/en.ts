/**
 * The English texts for recording and sending a voice note; their type is the model for the other
 * languages.
 */
export default {
  modals: {
    voicenotes: {
      ATTACH: 'Attach',
      NOT_SENT: 'The voice note couldn’t be sent',
      RECORDMESSAGE: 'Record a message',
      RECORD: 'Record',
      FINISH: 'Finish',
    },
  },
  profileprof: { complete: { PAUSE: 'Pause', CONTINUE: 'Continue' } },
  clients: { clientside: { information: { SEND: 'Send' } } },
}

export default {
  modals: {
    voicenotes: {
      RECORDMESSAGE: 'Record a message',
      RECORD: 'Record',
      FINISH: 'Finish',
    },
  },
  profileprof: { complete: { PAUSE: 'Pause', CONTINUE: 'Continue' } },
  clients: { clientside: { information: { SEND: 'Send' } } },
}

export default {
  modals: {
    voicenotes: {
      RECORDMESSAGE: 'Record a message',
      RECORD: 'Record',
      FINISH: 'Finish',
      NO_MICROPHONE: 'The microphone can’t be used. Allow it in your browser and try again.',
    },
  },
  profileprof: { complete: { PAUSE: 'Pause', CONTINUE: 'Continue' } },
  clients: { clientside: { information: { SEND: 'Send' } } },
}

import type { Texts } from '@/texts'
import type en from './en'

export default {
  modals: {
    voicenotes: {
      RECORDMESSAGE: 'Nachricht aufnehmen',
      RECORD: 'Aufnehmen',
      FINISH: 'Beenden',
      NO_MICROPHONE:
        'Das Mikrofon lässt sich nicht nutzen. Erlaube es in deinem Browser und versuche es noch einmal.',
    },
  },
  profileprof: { complete: { PAUSE: 'Pause', CONTINUE: 'Weiter' } },
  clients: { clientside: { information: { SEND: 'Senden' } } },
} satisfies Texts<typeof en>

/*
 * The German texts for recording and sending a voice note. Their groups and keys follow `en.ts`,
 * whose type `satisfies` checks them against.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  modals: {
    voicenotes: {
      ATTACH: 'Anhängen',
      NOT_SENT: 'Die Sprachnachricht konnte nicht gesendet werden',
      RECORDMESSAGE: 'Nachricht aufnehmen',
      RECORD: 'Aufnehmen',
      FINISH: 'Beenden',
    },
  },
  profileprof: { complete: { PAUSE: 'Pause', CONTINUE: 'Weiter' } },
  clients: { clientside: { information: { SEND: 'Senden' } } },
} satisfies Texts<typeof en>

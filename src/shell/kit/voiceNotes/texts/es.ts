/*
 * The Spanish texts for recording and sending a voice note. Their groups and keys follow `en.ts`,
 * whose type `satisfies` checks them against.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  modals: {
    voicenotes: {
      ATTACH: 'Adjuntar',
      NOT_SENT: 'No se ha podido enviar el audio',
      RECORDMESSAGE: 'Graba un mensaje',
      RECORD: 'Grabar',
      FINISH: 'Terminar',
    },
  },
  profileprof: { complete: { PAUSE: 'Pausar', CONTINUE: 'Continuar' } },
  clients: { clientside: { information: { SEND: 'Enviar' } } },
} satisfies Texts<typeof en>

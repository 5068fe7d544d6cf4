import type { Texts } from '@/texts'
import type en from './en'

export default {
  modals: {
    voicenotes: {
      RECORDMESSAGE: 'Graba un mensaje',
      RECORD: 'Grabar',
      FINISH: 'Terminar',
      NO_MICROPHONE: 'No se puede usar el micrófono. Permítelo en tu navegador e inténtalo de nuevo.',
    },
  },
  profileprof: { complete: { PAUSE: 'Pausar', CONTINUE: 'Continuar' } },
  clients: { clientside: { information: { SEND: 'Enviar' } } },
} satisfies Texts<typeof en>

/*
 * The Spanish texts for chats and feeds, checked against the type of the English ones by
 * `satisfies`.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: {
    groups: {
      WRITEHERE: 'Escribe aquí…',
    },
  },
  talk: {
    MESSAGE: 'Mensaje',
    ATTACH: 'Enviar una foto o un vídeo',
    SENDING: 'Enviando…',
    WAITING: 'Se enviará en cuanto haya conexión',
    TO_NEWEST: 'Ir a lo más reciente',
  },
} satisfies Texts<typeof en>

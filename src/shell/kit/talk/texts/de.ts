/*
 * The German texts for chats and feeds. `satisfies` checks them against the English ones without
 * changing their own type.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  clients: {
    groups: {
      WRITEHERE: 'Hier schreiben …',
    },
  },
  talk: {
    MESSAGE: 'Nachricht',
    ATTACH: 'Foto oder Video senden',
    SENDING: 'Wird gesendet …',
    WAITING: 'Geht raus, sobald du wieder online bist',
    TO_NEWEST: 'Zur neuesten Nachricht',
  },
} satisfies Texts<typeof en>

/*
 * Holds the German texts about actions whose answer is late, missing or a refusal. `satisfies`
 * checks them against the English ones, which are imported as a type only. `__title__` is the
 * placeholder for the action's title and must stay as it is in a translation.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  acts: {
    SENDING: 'Noch unterwegs: __title__',
    UNKNOWN:
      'Keine Verbindung. Wir wissen noch nicht, ob das angekommen ist: __title__. Es geht automatisch weiter, sobald du wieder online bist; du musst nichts wiederholen. Lass diese Seite bis dahin einfach offen.',
    DONE: 'Doch noch erledigt: __title__',
    REFUSED: 'Das hat nicht geklappt: __title__',
    NOT_SENT: 'Deine Nachricht wurde nicht gesendet',
    RESULTS: 'Ergebnisse von „__title__“ senden',
    RESULTS_NOT_SENT: 'Die Ergebnisse von „__title__“ wurden nicht gesendet',
    STILL_HERE:
      'Alles, was du eingetragen hast, ist noch auf diesem Gerät. Öffne das Workout und schließe es noch einmal ab.',
  },
} satisfies Texts<typeof en>

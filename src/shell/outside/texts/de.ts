/*
 * German texts of the update dialog, which `satisfies` checks against the type of the English
 * ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  UPGRADE_VERSION_MODAL: {
    TITLE: 'Zeit für ein Update',
    BODY: 'Es gibt eine neue Version der App. Hol sie dir im Store und mach dort weiter, wo du aufgehört hast.',
    CTA: 'Jetzt aktualisieren',
  },
} satisfies Texts<typeof en>

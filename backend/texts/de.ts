import type { Texts } from '@/texts'
import type en from './en'

export default {
  resetPassword: {
    SUBJECT: 'Dein neues Passwort für Quelvo',
    TEXT: `Hallo,

hier kannst du ein neues Passwort wählen:

__link__

Der Link funktioniert einmal und eine Stunde lang. Du hast ihn nicht angefordert? Dann ignoriere diese Mail einfach: Dein Passwort bleibt, wie es ist.

Dein Quelvo-Team`,
  },
} satisfies Texts<typeof en>

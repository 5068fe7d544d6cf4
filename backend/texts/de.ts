/*
 * Holds the German subjects and texts for the same three kinds of mail as the English file.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores, such as __link__, are placeholders and stay untranslated. The
 * 30 days and the one hour are plain words, so a link that lives longer or shorter needs new
 * wording in each language.
 */
export default {
  clientInvitation: {
    SUBJECT: '__professional__ lädt dich ein',
    TEXT: `Hallo __name__,

dein Plan, dein Training und deine Fortschritte warten an einem Ort auf dich. Wähle ein Passwort, und schon bist du drin:

__link__

Der Link funktioniert einmal und 30 Tage lang. Danach kommst du auch über „Passwort vergessen?“ auf der Anmeldeseite hinein.

Bis bald!
__professional__`,
  },
  resetPassword: {
    SUBJECT: 'Dein neues Passwort für Quelvo',
    TEXT: `Hallo,

hier kannst du ein neues Passwort wählen:

__link__

Der Link funktioniert einmal und eine Stunde lang. Du hast ihn nicht angefordert? Dann ignoriere diese Mail einfach: Dein Passwort bleibt, wie es ist.

Dein Quelvo-Team`,
  },
  signUpInvitation: {
    SUBJECT: '__professional__ lädt dich ein',
    TEXT: `Hallo __name__,

__professional__ möchte mit dir loslegen. Beantworte ein paar Fragen, wähle ein Passwort, und schon bist du dabei:

__link__

Bis bald!
__professional__`,
  },
} satisfies Texts<typeof en>

/*
 * Holds the wording of three invitation mails, each in English, Spanish and German: one to a
 * client for whom a plan is waiting, one to somebody who first answers a few questions, and one to
 * a future member of the team. The languages repeat the same keys, so a mail is found by language
 * and then by name. The subjects carry only `__professional__`, while the texts also carry
 * `__name__` and `__link__`.
 */
import { mailsIn } from '@backend/engine'

/**
 * A new mail or a renamed placeholder has to be changed in all three languages alike. The texts
 * are template literals, so their line breaks and blank lines belong to the mail, and indenting
 * them to fit the code would put spaces into it. Only `clientInvitation` promises that its link
 * works once and for 30 days, and it quotes the label on the log-in page. Both are plain words
 * here, which don't follow when the link's lifetime or that label changes.
 */
export const clientMail = mailsIn({
  en: {
    clientInvitation: {
      SUBJECT: '__professional__ is inviting you',
      TEXT: `Hello __name__,

your plan, your workouts and your progress are waiting for you in one place. Choose a password, and you are in:

__link__

The link works once and for 30 days. After that, “Forgotten your password?” on the log-in page takes you there as well.

See you soon!
__professional__`,
    },
    signUpInvitation: {
      SUBJECT: '__professional__ is inviting you',
      TEXT: `Hello __name__,

__professional__ would like to start working with you. Answer a few questions, choose a password, and you are in:

__link__

See you soon!
__professional__`,
    },
    teamInvitation: {
      SUBJECT: 'Join the team of __professional__',
      TEXT: `Hello __name__,

__professional__ would like to have you in the team. Complete your profile, choose a password, and you are in:

__link__

See you soon!
__professional__`,
    },
  },
  es: {
    clientInvitation: {
      SUBJECT: '__professional__ te invita',
      TEXT: `Hola, __name__:

Tu plan, tus entrenamientos y tu progreso te esperan en un solo lugar. Elige una contraseña y ya estás dentro:

__link__

El enlace funciona una sola vez y durante 30 días. Después también puedes entrar con «¿Has olvidado tu contraseña?» en la página de acceso.

¡Hasta pronto!
__professional__`,
    },
    signUpInvitation: {
      SUBJECT: '__professional__ te invita',
      TEXT: `Hola, __name__:

__professional__ quiere empezar a trabajar contigo. Responde a unas preguntas, elige una contraseña y ya estás dentro:

__link__

¡Hasta pronto!
__professional__`,
    },
    teamInvitation: {
      SUBJECT: 'Únete al equipo de __professional__',
      TEXT: `Hola, __name__:

__professional__ quiere contar contigo en su equipo. Completa tu perfil, elige una contraseña y ya estás dentro:

__link__

¡Hasta pronto!
__professional__`,
    },
  },
  de: {
    clientInvitation: {
      SUBJECT: '__professional__ lädt dich ein',
      TEXT: `Hallo __name__,

dein Plan, dein Training und deine Fortschritte warten an einem Ort auf dich. Wähle ein Passwort, und schon bist du drin:

__link__

Der Link funktioniert einmal und 30 Tage lang. Danach kommst du auch über „Passwort vergessen?“ auf der Anmeldeseite hinein.

Bis bald!
__professional__`,
    },
    signUpInvitation: {
      SUBJECT: '__professional__ lädt dich ein',
      TEXT: `Hallo __name__,

__professional__ möchte mit dir loslegen. Beantworte ein paar Fragen, wähle ein Passwort, und schon bist du dabei:

__link__

Bis bald!
__professional__`,
    },
    teamInvitation: {
      SUBJECT: 'Komm ins Team von __professional__',
      TEXT: `Hallo __name__,

__professional__ möchte dich im Team haben. Fülle dein Profil aus, wähle ein Passwort, und schon bist du dabei:

__link__

Bis bald!
__professional__`,
    },
  },
})

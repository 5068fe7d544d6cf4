/*
 * Defines the two mails that go with a collaborator's sign-up, in English, Spanish and German. One
 * greets the new member of the team, the other tells the team's professional that the invitation
 * was accepted. Each language has the same mails with the same three fields, and mailsIn makes
 * from them the value that is exported for the code that sends the mails.
 */
import { mailsIn } from '@backend/engine'

/**
 * Words between double underscores are placeholders and must stay untranslated and spelled alike
 * in each language. The same one can mean different people: __name__ is the recipient in
 * welcomeToTeam, but in collaboratorJoined it is the person who has joined, which is why that
 * greeting has no name. The link stands in TEXT as well as having a label in BUTTON, so both have
 * to suit the same target. The welcome tells the reader to log in with his password, so it is only
 * right once he has set one.
 */
export const signUpMail = mailsIn({
  en: {
    welcomeToTeam: {
      SUBJECT: 'Welcome to __professional__’s team',
      TEXT: `Hello __name__,

Your account is ready. Log in with this e-mail address and the password you have chosen:

__link__

Quelvo`,
      BUTTON: 'Log in',
    },
    collaboratorJoined: {
      SUBJECT: '__name__ has joined your team',
      TEXT: `Hello,

__name__ has accepted your invitation. You can now assign clients, and choose in your settings what your team may do:

__link__

Quelvo`,
      BUTTON: 'Open my team',
    },
  },
  es: {
    welcomeToTeam: {
      SUBJECT: 'Te damos la bienvenida al equipo de __professional__',
      TEXT: `Hola, __name__:

Tu cuenta está lista. Entra con este correo y la contraseña que has elegido:

__link__

Quelvo`,
      BUTTON: 'Entrar',
    },
    collaboratorJoined: {
      SUBJECT: '__name__ se ha unido a tu equipo',
      TEXT: `Hola:

__name__ ha aceptado tu invitación. Ya puedes asignarle clientes y elegir en tus ajustes qué puede hacer tu equipo:

__link__

Quelvo`,
      BUTTON: 'Ver mi equipo',
    },
  },
  de: {
    welcomeToTeam: {
      SUBJECT: 'Willkommen im Team von __professional__',
      TEXT: `Hallo __name__,

dein Konto ist bereit. Melde dich mit dieser E-Mail-Adresse und deinem Passwort an:

__link__

Quelvo`,
      BUTTON: 'Anmelden',
    },
    collaboratorJoined: {
      SUBJECT: '__name__ ist jetzt in deinem Team',
      TEXT: `Hallo,

__name__ hat deine Einladung angenommen. Du kannst jetzt Kunden zuweisen und in deinen Einstellungen wählen, was dein Team darf:

__link__

Quelvo`,
      BUTTON: 'Mein Team ansehen',
    },
  },
})

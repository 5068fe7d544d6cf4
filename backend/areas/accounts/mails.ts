/*
 * Holds the words of the mails about passwords and addresses in English, Spanish and German, and
 * turns them into `accountMail`. Callers give it a language, a kind of mail and the words to fill
 * in, and spread the result into a mail beside `to` and `sender`. `sendResetPwdEmail` asks for
 * `resetPassword` that way, and `confirmingMail` for one of the three kinds that confirm an
 * address. The language is usually that of the account's profile, otherwise that of the context.
 * Nothing here is sent or stored, but the texts make promises which the code of the links has to
 * keep.
 */
import { mailsIn } from '@backend/engine'

/**
 * Each language has the same six kinds, so a new kind or promise belongs in all three. Names
 * between double underscores match the keys the callers pass, such as `link` and `sender`, and
 * must not be translated. Kinds with `__link__` also have a BUTTON; `addressWanted` and
 * `addressEntered` have neither, and only say that a link waits at `__address__`. The hour in
 * `resetPassword` is the `60 * minuteMs` given to `passwordLink`: a link made at 10:00 is refused
 * from 11:00 on. It works once because `setPassword` clears all the account's links. `kindFor`
 * picks `confirmClient` for clients, otherwise `confirmBusiness`.
 */
export const accountMail = mailsIn({
  en: {
    resetPassword: {
      SUBJECT: 'Choose a new password',
      TEXT: `Hello,

You can choose a new password here:

__link__

The link works once and for one hour. If you didn’t ask for this, simply ignore this e-mail: your password stays as it is.

__sender__`,
      BUTTON: 'Choose a new password',
    },
    addressWanted: {
      SUBJECT: 'A new e-mail address for your account',
      TEXT: `Hello,

You want to log in with __address__ from now on, and a link is waiting for you there. Once you’ve confirmed it with your password, you log in with the new address. Until then everything stays as it is.

If this wasn’t you, somebody knows your password. Please choose a new one right away, and reply to this e-mail.

__sender__`,
    },
    confirmAddress: {
      SUBJECT: 'Confirm your new e-mail address',
      TEXT: `Hello,

__sender__ now has this e-mail address for you. To use it for logging in, confirm it with your password:

__link__

Until then you log in with your old address, and any password link goes there too. If this e-mail isn’t meant for you, simply ignore it.

__sender__`,
      BUTTON: 'Confirm the address',
    },
    confirmClient: {
      SUBJECT: 'Confirm your e-mail address',
      TEXT: `Hello,

Your account is ready. Confirm with your password that this address is yours, and you’ll also see your groups and who is coming to your sessions:

__link__

If you haven’t signed up, simply ignore this e-mail.

__sender__`,
      BUTTON: 'Confirm the address',
    },
    confirmBusiness: {
      SUBJECT: 'Confirm your e-mail address',
      TEXT: `Hello,

Your account is ready. Confirm with your password that this address is yours:

__link__

Until then you can invite five clients a day, and they get our standard invitation instead of your own welcome e-mail. If you haven’t signed up, simply ignore this e-mail.

__sender__`,
      BUTTON: 'Confirm the address',
    },
    addressEntered: {
      SUBJECT: 'A new e-mail address for your account',
      TEXT: `Hello,

__sender__ has entered __address__ as your e-mail address, and a link is waiting for you there. Once you have confirmed it with your password, you log in with the new address. Until then everything stays as it is.

If the address is wrong or you don’t want this, don’t open the link, and reply to this e-mail.

__sender__`,
    },
  },
  es: {
    resetPassword: {
      SUBJECT: 'Elige una contraseña nueva',
      TEXT: `Hola:

Aquí puedes elegir una contraseña nueva:

__link__

El enlace sirve una sola vez y caduca en una hora. ¿No lo has pedido tú? Ignora este correo y tu contraseña seguirá siendo la misma.

__sender__`,
      BUTTON: 'Elegir una contraseña nueva',
    },
    addressWanted: {
      SUBJECT: 'Un nuevo correo para tu cuenta',
      TEXT: `Hola:

Quieres entrar a partir de ahora con __address__, y allí te espera un enlace. Cuando lo confirmes con tu contraseña, entrarás con el correo nuevo. Hasta entonces todo sigue igual.

¿No has sido tú? Entonces alguien conoce tu contraseña. Elige enseguida otra y responde a este correo.

__sender__`,
    },
    confirmAddress: {
      SUBJECT: 'Confirma tu nuevo correo',
      TEXT: `Hola:

En tu cuenta figura ahora este correo. Confírmalo con tu contraseña y, a partir de entonces, entrarás con él:

__link__

Hasta entonces entras con tu correo anterior. Si olvidas la contraseña, te escribiremos allí. ¿Este correo no es para ti? Ignóralo sin más.

__sender__`,
      BUTTON: 'Confirmar el correo',
    },
    confirmClient: {
      SUBJECT: 'Confirma tu correo',
      TEXT: `Hola:

Tu cuenta está lista. Confirma con tu contraseña que este correo es tuyo y verás también tus grupos y quién viene a tus sesiones:

__link__

¿No te has registrado? Ignora este correo sin más.

__sender__`,
      BUTTON: 'Confirmar el correo',
    },
    confirmBusiness: {
      SUBJECT: 'Confirma tu correo',
      TEXT: `Hola:

Tu cuenta está lista. Confirma con tu contraseña que este correo es tuyo:

__link__

Hasta entonces puedes invitar a cinco clientes al día, que recibirán nuestro correo de bienvenida en vez del tuyo. ¿No te has registrado? Ignora este correo sin más.

__sender__`,
      BUTTON: 'Confirmar el correo',
    },
    addressEntered: {
      SUBJECT: 'Un nuevo correo para tu cuenta',
      TEXT: `Hola:

__sender__ ha anotado __address__ como tu correo, y allí te espera un enlace. Cuando lo confirmes con tu contraseña, entrarás con el correo nuevo. Hasta entonces todo sigue igual.

¿El correo no es correcto o no quieres el cambio? No abras el enlace y responde a este correo.

__sender__`,
    },
  },
  de: {
    resetPassword: {
      SUBJECT: 'Wähle ein neues Passwort',
      TEXT: `Hallo,

hier kannst du ein neues Passwort wählen:

__link__

Der Link funktioniert einmal und eine Stunde lang. Du hast ihn nicht angefordert? Dann ignoriere diese E-Mail einfach: Dein Passwort bleibt, wie es ist.

__sender__`,
      BUTTON: 'Neues Passwort wählen',
    },
    addressWanted: {
      SUBJECT: 'Eine neue E-Mail-Adresse für dein Konto',
      TEXT: `Hallo,

du möchtest dich künftig mit __address__ anmelden, und dort wartet ein Link auf dich. Sobald du ihn mit deinem Passwort bestätigt hast, meldest du dich mit der neuen Adresse an. Bis dahin bleibt alles, wie es ist.

Das warst du nicht? Dann kennt jemand dein Passwort. Wähle bitte sofort ein neues und antworte auf diese E-Mail.

__sender__`,
    },
    confirmAddress: {
      SUBJECT: 'Bestätige deine neue E-Mail-Adresse',
      TEXT: `Hallo,

__sender__ hat jetzt diese E-Mail-Adresse von dir. Bestätige sie mit deinem Passwort, dann meldest du dich künftig mit ihr an:

__link__

Bis dahin gilt deine bisherige Adresse, und auch ein neues Passwort käme dort an. Diese E-Mail ist nicht für dich? Dann ignoriere sie einfach.

__sender__`,
      BUTTON: 'Adresse bestätigen',
    },
    confirmClient: {
      SUBJECT: 'Bestätige deine E-Mail-Adresse',
      TEXT: `Hallo,

dein Konto ist bereit. Bestätige mit deinem Passwort, dass diese Adresse dir gehört, dann siehst du auch deine Gruppen und wer an deinen Einheiten teilnimmt:

__link__

Du hast dich nicht registriert? Dann ignoriere diese E-Mail einfach.

__sender__`,
      BUTTON: 'Adresse bestätigen',
    },
    confirmBusiness: {
      SUBJECT: 'Bestätige deine E-Mail-Adresse',
      TEXT: `Hallo,

dein Konto ist bereit. Bestätige mit deinem Passwort, dass diese Adresse dir gehört:

__link__

Bis dahin kannst du am Tag fünf Kunden einladen, mit unseren Worten und noch nicht mit deiner eigenen Willkommens-E-Mail. Du hast dich nicht registriert? Dann ignoriere diese E-Mail einfach.

__sender__`,
      BUTTON: 'Adresse bestätigen',
    },
    addressEntered: {
      SUBJECT: 'Eine neue E-Mail-Adresse für dein Konto',
      TEXT: `Hallo,

__sender__ hat __address__ als deine E-Mail-Adresse eingetragen, und dort wartet ein Link auf dich. Sobald du ihn mit deinem Passwort bestätigt hast, meldest du dich mit der neuen Adresse an. Bis dahin bleibt alles, wie es ist.

Die Adresse stimmt nicht, oder du willst das nicht? Dann lass den Link ungenutzt und antworte auf diese E-Mail.

__sender__`,
    },
  },
})

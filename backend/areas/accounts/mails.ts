import { mailsIn } from '@backend/engine'

export const accountMail = mailsIn({
  en: {
    resetPassword: {
      SUBJECT: 'Your new password for __sender__',
      TEXT: `Hello,

You can choose a new password here:

__link__

The link works once and for one hour. You didn’t ask for it? Then simply ignore this mail: your password stays as it is.

__sender__`,
      BUTTON: 'Choose a new password',
    },
    addressMoved: {
      SUBJECT: 'Your account with __sender__ has a new e-mail address',
      TEXT: `Hello,

Your account now opens with another e-mail address, and no longer with this one.

It wasn’t you? Then somebody knows your password. Please reply to this mail right away.

__sender__`,
    },
  },
  es: {
    resetPassword: {
      SUBJECT: 'Tu nueva contraseña de __sender__',
      TEXT: `Hola:

Aquí puedes elegir una contraseña nueva:

__link__

El enlace funciona una sola vez y durante una hora. ¿No lo has pedido tú? Ignora este correo y tu contraseña seguirá siendo la misma.

__sender__`,
      BUTTON: 'Elegir una contraseña nueva',
    },
    addressMoved: {
      SUBJECT: 'Tu cuenta de __sender__ tiene otro correo',
      TEXT: `Hola:

Ahora entras en tu cuenta con otra dirección de correo, y ya no con esta.

¿No has sido tú? Entonces alguien conoce tu contraseña. Responde enseguida a este correo.

__sender__`,
    },
  },
  de: {
    resetPassword: {
      SUBJECT: 'Dein neues Passwort für __sender__',
      TEXT: `Hallo,

hier kannst du ein neues Passwort wählen:

__link__

Der Link funktioniert einmal und eine Stunde lang. Du hast ihn nicht angefordert? Dann ignoriere diese Mail einfach: Dein Passwort bleibt, wie es ist.

__sender__`,
      BUTTON: 'Neues Passwort wählen',
    },
    addressMoved: {
      SUBJECT: 'Dein Konto bei __sender__ hat eine neue E-Mail-Adresse',
      TEXT: `Hallo,

du meldest dich ab jetzt mit einer anderen E-Mail-Adresse an, nicht mehr mit dieser.

Das warst du nicht? Dann kennt jemand dein Passwort. Antworte bitte sofort auf diese Mail.

__sender__`,
    },
  },
})

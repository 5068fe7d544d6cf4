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
  },
})

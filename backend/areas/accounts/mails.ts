import { mailsIn } from '@backend/engine'

export const accountMail = mailsIn({
  en: {
    resetPassword: {
      SUBJECT: 'Your new Quelvo password',
      TEXT: `Hello,

You can choose a new password here:

__link__

The link works once and for one hour. You didn’t ask for it? Then simply ignore this mail: your password stays as it is.

Your Quelvo team`,
    },
  },
  es: {
    resetPassword: {
      SUBJECT: 'Tu nueva contraseña de Quelvo',
      TEXT: `Hola:

Aquí puedes elegir una contraseña nueva:

__link__

El enlace funciona una sola vez y durante una hora. ¿No lo has pedido tú? Ignora este correo y tu contraseña seguirá siendo la misma.

El equipo de Quelvo`,
    },
  },
  de: {
    resetPassword: {
      SUBJECT: 'Dein neues Passwort für Quelvo',
      TEXT: `Hallo,

hier kannst du ein neues Passwort wählen:

__link__

Der Link funktioniert einmal und eine Stunde lang. Du hast ihn nicht angefordert? Dann ignoriere diese Mail einfach: Dein Passwort bleibt, wie es ist.

Dein Quelvo-Team`,
    },
  },
})

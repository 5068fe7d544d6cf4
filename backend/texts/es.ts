import type { Texts } from '@/texts'
import type en from './en'

export default {
  resetPassword: {
    SUBJECT: 'Tu nueva contraseña de Quelvo',
    TEXT: `Hola:

Aquí puedes elegir una contraseña nueva:

__link__

El enlace funciona una sola vez y durante una hora. ¿No lo has pedido tú? Ignora este correo y tu contraseña seguirá siendo la misma.

El equipo de Quelvo`,
  },
} satisfies Texts<typeof en>

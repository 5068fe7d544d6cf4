/*
 * Holds the Spanish subjects and texts for the kinds of mail that the English file lays down.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The object is checked against a type made from the English texts, so change both together. The
 * reset mail greets nobody by name and has __link__ as its one placeholder, while both invitations
 * also use __name__ and __professional__.
 */
export default {
  clientInvitation: {
    SUBJECT: '__professional__ te invita',
    TEXT: `Hola, __name__:

Tu plan, tus entrenamientos y tu progreso te esperan en un solo lugar. Elige una contraseña y ya estás dentro:

__link__

El enlace funciona una sola vez y durante 30 días. Después también puedes entrar con «¿Has olvidado tu contraseña?» en la página de acceso.

¡Hasta pronto!
__professional__`,
  },
  resetPassword: {
    SUBJECT: 'Tu nueva contraseña de Quelvo',
    TEXT: `Hola:

Aquí puedes elegir una contraseña nueva:

__link__

El enlace funciona una sola vez y durante una hora. ¿No lo has pedido tú? Ignora este correo y tu contraseña seguirá siendo la misma.

El equipo de Quelvo`,
  },
  signUpInvitation: {
    SUBJECT: '__professional__ te invita',
    TEXT: `Hola, __name__:

__professional__ quiere empezar a trabajar contigo. Responde a unas preguntas, elige una contraseña y ya estás dentro:

__link__

¡Hasta pronto!
__professional__`,
  },
} satisfies Texts<typeof en>

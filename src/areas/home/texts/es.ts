import type { Texts } from '@/texts'
import type en from './en'

export default {
  home: {
    GREETING: '¡Hola, __name__!',
    CLIENTS: '__count__ cliente',
    CLIENTS_plural: '__count__ clientes',
    NO_CLIENTS: 'Todavía no tienes clientes',
    NO_CLIENTS_TEXT: 'En cuanto tengas a tu primer cliente, aparecerá aquí.',
    YOUR_COACH: 'Tu entrenador',
    WRITE: 'Escribir un correo',
    CALL: 'Llamar',
    PLAN: 'Tu plan',
    PLAN_TEXT: 'Aquí aparecerán los entrenamientos, comidas y citas de __name__.',
  },
} satisfies Texts<typeof en>

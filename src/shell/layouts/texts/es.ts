import type { Texts } from '@/texts'
import type en from './en'

export default {
  frame: {
    TO_CONTENT: 'Ir al contenido',
    TRY_AGAIN: 'Intentar de nuevo',
    noConnection: {
      TITLE: 'No tienes conexión',
      TEXT: 'Revisa tu wifi o tus datos móviles. Seguimos en cuanto vuelvas a estar en línea.',
    },
    soon: {
      TITLE: 'Esta página está en camino',
      TEXT: 'Todavía estamos trabajando en ella. ¡Gracias por tu paciencia!',
      HOME: 'Ir a mi inicio',
    },
    sections: {
      ACCESS: 'Tu cuenta',
      HOME: 'Inicio',
      CLIENTS: 'Clientes',
      COMMUNITY: 'Grupos',
      LIBRARY: 'Librería',
      AGENDA: 'Agenda',
      PLAN: 'Tu plan',
      PAYMENTS: 'Tu negocio',
      SHOP: 'Planes y productos',
      SETTINGS: 'Perfil y equipo',
      CAMPAIGNS: 'Recomendaciones',
      ACADEMY: 'Academia y club',
    },
  },
} satisfies Texts<typeof en>

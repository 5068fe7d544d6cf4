/*
 * Holds the Spanish wording of the agenda's filter, as data without any logic, with the English
 * texts imported only for their type.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The groups outside `agenda.filter` belong to key paths of their own, such as
 * `modals.newsession.RESERVABLE`. Moving a text into another group changes its path, and a lookup
 * by the old path no longer finds it.
 */
export default {
  agenda: {
    filter: {
      CALENDARS: 'Calendarios',
      KINDS: 'Mostrar solo',
      kinds: {
        liveSession: 'Sesiones',
        calEventProf: 'Reuniones',
        privateEvent: 'Eventos privados',
        reminder: 'Recordatorios',
        birthday: 'Cumpleaños',
      },
      VENUE: 'Lugar',
      IN_PERSON: 'Presencial',
      ONLINE: 'Online',
      SOURCE: 'Formato online',
      RECORDED: 'Vídeo grabado',
      LIVE: 'Enlace en directo',
      TAGS: 'Etiquetas de clientes',
      NO_TAG_FOUND: 'No se ha encontrado ninguna etiqueta',
      WITH_VOUCHER: 'Se paga con bono',
      IN_SERIES: 'Se repite',
    },
  },
  dashboard: {
    professionalplan: {
      CALENDAR: 'Mi calendario',
    },
  },
  modals: {
    addtagsmulti: {
      SELECTLABELS: 'Elige etiquetas',
    },
    filter: {
      ONLYTAGS: 'Solo con etiquetas',
    },
    newsession: {
      RESERVABLE: 'Reservable',
    },
  },
} satisfies Texts<typeof en>

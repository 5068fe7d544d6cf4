import type { Texts } from '@/texts'
import type en from './en'

export default {
  errors: {
    'nobody-chosen': 'Tu selección no incluye a ningún cliente.',
  },
  assigning: {
    ARCHIVES:
      'El __day__, el programa archivará a quien no tenga entonces ni plan, ni pagos pendientes, ni sesiones por usar, ni reservas.',
    AND_MORE: ' y __number__ más',
    CLIENTS: 'Tus clientes',
    ALL_CLIENTS: 'Todos los clientes',
    NO_CLIENTS_LEFT: 'No quedan clientes por elegir.',
    NOBODY_YET: 'Todavía nadie. Pulsa en un cliente para elegirlo.',
    WHO_HAS: 'Clientes que tengan',
    ANY_TAG: 'alguna de estas etiquetas',
    ALL_TAGS: 'todas estas etiquetas',
    WITHOUT_DAY: 'Sin día, solo se añade a sus planes.',
    HOLDERS: 'Clientes con esta asignación',
    NO_HOLDERS: 'No quedan clientes con esta asignación.',
    UNTICK: 'Desmarca una etiqueta para quitar la asignación a los clientes que la llevan.',
  },
  library: {
    nutrition: {
      programs: {
        ASSIGN_SWAL_TITLE: 'Programa asignado',
      },
    },
  },
  modals: {
    asignworkout: {
      TITLE: 'Asignar __name__: __title__',
      SELECT: 'Asignar __name__: elige los clientes.',
      ASIGN: 'Asignar __name__',
    },
    unassignworkout: {
      TITLE: 'Quitar __name__: __title__',
      SELECT: 'Quitar __name__: elige los clientes. Lo que ya han hecho se conserva.',
      UNASSIGN: 'Quitar __name__',
      UNASSIGNED: 'Se ha quitado la asignación.',
      TAGSWORKOUT: 'Etiquetas que conservan la asignación (__name__)',
    },
    multipleAsign: {
      STARTDATE: 'Fecha de inicio',
      ASIGNTODATE: 'Asignar para el día',
      INFOALERT: '__number__ cliente recibirá la asignación (__name__).',
      INFOALERT_plural: '__number__ clientes recibirán la asignación (__name__).',
      SELECTED: 'Selección',
      NOTEXISTS: 'No se ha encontrado ninguna etiqueta.',
      NOCLIENTS: 'No has elegido clientes',
      NOCLIENTSTEXT: 'Tu selección debe incluir al menos un cliente.',
      CONFIRMTITLE: '¿Asignar __event__?',
      CONFIRMSUBTITLE: 'Vas a asignar <b>__name__</b> (__event__) el <b>__date__</b> ',
      CONFIRMWITHOUTDATE: 'Vas a asignar <b>__name__</b> (__event__) sin fecha ',
      CLIENTTEXT: 'a estos clientes:',
      TAGSTEXTSOME: 'a __number__ cliente con alguna de estas etiquetas:',
      TAGSTEXTSOME_plural: 'a __number__ clientes con alguna de estas etiquetas:',
      TAGSTEXTALL: 'a __number__ cliente con todas estas etiquetas:',
      TAGSTEXTALL_plural: 'a __number__ clientes con todas estas etiquetas:',
      WARNINGASSINGNUTRITIONTITLE: 'Un mismo plan para todos',
      WARNINGASSINGNUTRITION:
        'El plan no se adapta a las necesidades ni a las alergias de cada cliente. Quien ya lo tenga conserva su propia copia.',
      NEWPROGRAMTITLE: '__event__: asignación hecha',
    },
    multipleUnAssign: {
      EVENTDATE: 'Quitar __name__ desde el',
      EMPTYSTATE: 'Quitar __name__: elige una fecha para ver los clientes.',
      INFOALERT: '__number__ cliente perderá la asignación (__name__).',
      INFOALERT_plural: '__number__ clientes perderán la asignación (__name__).',
      CONFIRMTITLE: '¿Quitar __event__?',
      CONFIRMSUBTITLE: 'Vas a quitar <b>__name__</b> (__event__) desde el <b>__date__</b> ',
      ANDMORE: ' y más',
    },
  },
} satisfies Texts<typeof en>

import type { Texts } from '@/texts'
import type en from './en'

export default {
  errors: {
    'nobody-chosen': 'Tu selección no incluye a ningún cliente.',
  },
  assigning: {
    CLIENTS: 'Tus clientes',
    ALL_CLIENTS: 'Todos los clientes',
    NO_CLIENTS_LEFT: 'No quedan clientes por elegir.',
    NOBODY_YET: 'Todavía nadie. Pulsa un cliente para elegirlo.',
    WHO_HAS: 'Clientes que tengan',
    ANY_TAG: 'alguna de estas etiquetas',
    ALL_TAGS: 'todas estas etiquetas',
    WITHOUT_DAY: 'Sin día, solo se añade a sus planes.',
    HOLDERS: 'Clientes con esta asignación',
    NO_HOLDERS: 'No quedan clientes con esta asignación.',
    UNTICK: 'Desmarca una etiqueta para retirar la asignación a los clientes que la llevan.',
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
      SELECT: 'Elige a qué clientes quieres asignar __name__.',
      ASIGN: 'Asignar __name__',
    },
    unassignworkout: {
      TITLE: 'Desasignar __name__: __title__',
      SELECT: 'Elige a qué clientes quieres desasignar __name__. Lo que ya han hecho se conserva.',
      UNASSIGN: 'Desasignar __name__',
      UNASSIGNED: 'Se ha retirado la asignación.',
      TAGSWORKOUT: 'Etiquetas que conservan: __name__',
    },
    multipleAsign: {
      STARTDATE: 'Fecha de inicio',
      ASIGNTODATE: 'Asignar para el día',
      INFOALERT: 'Vas a asignar __name__ a __number__ cliente.',
      INFOALERT_plural: 'Vas a asignar __name__ a __number__ clientes.',
      SELECTED: 'Selección',
      NOTEXISTS: 'No se ha encontrado ninguna etiqueta.',
      NOCLIENTS: 'No has elegido clientes',
      NOCLIENTSTEXT: 'Tu selección debe incluir al menos un cliente.',
      CONFIRMTITLE: '¿Asignar __event__?',
      CONFIRMSUBTITLE: 'Vas a asignar __event__ <b>__name__</b> el <b>__date__</b> ',
      CONFIRMWITHOUTDATE: 'Vas a asignar __event__ <b>__name__</b> sin fecha ',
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
      EVENTDATE: 'Desasignar __name__ desde el',
      EMPTYSTATE: 'Elige una fecha para ver a quién puedes desasignar __name__.',
      INFOALERT: 'Vas a desasignar __name__ a __number__ cliente.',
      INFOALERT_plural: 'Vas a desasignar __name__ a __number__ clientes.',
      CONFIRMTITLE: '¿Desasignar __event__?',
      CONFIRMSUBTITLE: 'Vas a desasignar __event__ <b>__name__</b> desde el <b>__date__</b> ',
      ANDMORE: ' y más',
    },
  },
} satisfies Texts<typeof en>

/*
 * Spanish texts for assigning items to clients and for taking them back. As in the other
 * languages, several are pieces that the code puts together: the question before an assignment
 * consists of a sentence about the item, a phrase about the clients or tags, and then their names.
 * A change to one piece therefore has to be read together with those around it. The import of the
 * English texts serves the type check at the end and disappears when the code is built.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some texts leave out a placeholder that the code fills, which does no harm: `NEWPROGRAMTITLE` is
 * given the kind of item but reads the same for all of them. Where the kind does appear beside the
 * name, it stands in brackets, so that no article has to agree with it. Singular and plural differ
 * in more than the noun: "Se le quitará a 1 cliente", but "Se les quitará a 2 clientes".
 * `CONFIRMSUBTITLE` ends with a space because a phrase beginning with "a" follows, and `AND_MORE`
 * begins with one because it comes right after a name, as in " y 3 más".
 */
export default {
  errors: {
    'nobody-chosen': 'Tu selección no incluye a ningún cliente.',
  },
  assigning: {
    ARCHIVES:
      'El __day__, el programa archivará a quien ya no tenga plan, pagos pendientes, sesiones por usar, reservas ni otro programa en marcha.',
    PAST_DAYS: 'No se enviarán los mensajes ni los cuestionarios de los días que ya han pasado.',
    SESSIONS_CLASH:
      'Cada sesión del programa se reserva por separado para cada cliente, pero a la misma hora y con el mismo profesional.',
    CHECK_PLANS:
      'Si has cambiado un plan de nutrición para un solo cliente, comprueba después qué planes ve.',
    COPIES_STAY:
      'Los clientes a los que les has quitado algún alimento del plan, por ejemplo, por una alergia, conservan su plan. Puedes quitárselo aparte.',
    PLANS_STAY: 'Los clientes conservan los planes de nutrición que incluía. Puedes quitárselos aparte.',
    AND_MORE: ' y __number__ más',
    CLIENTS: 'Tus clientes',
    ALL_CLIENTS: 'Todos los clientes',
    NO_CLIENTS: 'No hay clientes para elegir.',
    NOBODY_YET: 'Aún no has elegido a nadie. Pulsa en un cliente para elegirlo.',
    WHO_HAS: 'Clientes que tengan',
    ANY_TAG: 'alguna de estas etiquetas',
    ALL_TAGS: 'todas estas etiquetas',
    WITHOUT_DAY: 'Si no eliges un día, solo se añade a sus planes.',
    LEFT_OUT: 'No se ha asignado a quienes ya no están entre tus clientes activos: __names__.',
    LATER_TOO: 'También se quitan las asignaciones posteriores, incluso las que vienen de un programa.',
    HOLDERS: 'Clientes con esta asignación',
    NO_HOLDERS: 'No quedan clientes con esta asignación.',
    UNTICK: 'Desmarca una etiqueta para quitar la asignación a los clientes que la tienen.',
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
      SELECT: 'Elige a qué clientes se asigna.',
      ASIGN: 'Asignar __name__',
    },
    unassignworkout: {
      TITLE: 'Quitar __name__: __title__',
      SELECT: 'Elige a qué clientes se les quita. Lo que ya han hecho se conserva.',
      UNASSIGN: 'Quitar __name__',
      UNASSIGNED: 'Se ha quitado la asignación.',
      TAGSWORKOUT: 'No se quita a quien solo tiene estas etiquetas',
    },
    multipleAsign: {
      STARTDATE: 'Fecha de inicio',
      ASIGNTODATE: 'Asignar para el día',
      INFOALERT: 'Se asignará a __number__ cliente.',
      INFOALERT_plural: 'Se asignará a __number__ clientes.',
      SELECTED: 'Selección',
      NOTEXISTS: 'No se ha encontrado ninguna etiqueta.',
      NOCLIENTS: 'No has elegido clientes',
      NOCLIENTSTEXT: 'Elige al menos a un cliente.',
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
        'El plan no se adapta a las necesidades ni a las alergias de cada cliente. Quien ya lo tenga conserva su propia copia. Una copia oculta sigue oculta hasta que la hagas visible en «Nutrición».',
      NEWPROGRAMTITLE: 'Asignación hecha',
    },
    multipleUnAssign: {
      EVENTDATE: 'Quitar __name__ desde el',
      EMPTYSTATE: 'Elige una fecha para ver a los clientes.',
      INFOALERT: 'Se le quitará a __number__ cliente.',
      INFOALERT_plural: 'Se les quitará a __number__ clientes.',
      CONFIRMTITLE: '¿Quitar __event__?',
      CONFIRMSUBTITLE: 'Vas a quitar <b>__name__</b> (__event__) desde el <b>__date__</b> ',
      ANDMORE: ' y más',
    },
  },
} satisfies Texts<typeof en>

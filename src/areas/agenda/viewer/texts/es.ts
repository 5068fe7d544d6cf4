/**
 * Holds the Spanish texts of the agenda as nested groups of plain strings, with no logic of its
 * own. The nesting is the lookup path, in the dotted form `modals.viewevent.QUIT` that the wizard
 * passes to `t`, so renaming a group or key breaks its lookup. Marks such as `__name__` or
 * `__count__` are slots for values and must keep their spelling in a rewording. A key with
 * `_plural` pairs with the same key without it: "1 plaza", but "3 plazas". Deletion texts exist
 * per kind of item because Spanish agrees in gender: "esta sesión", "este recordatorio". The
 * cancellation texts differ in whether the voucher gets its session back.
 */
export default {
  modals: {
    viewevent: {
      LIVE: 'En directo',
      SHOWDESCRIPTION: 'Mostrar descripción',
      HIDEDESCRIPTION: 'Ocultar descripción',
      NOURL: 'Todavía sin enlace',
      NOLOCATION: 'Sin lugar indicado',
      BOOKABLE: 'Los clientes pueden reservarla',
      FOR_NOBODY: 'Ningún cliente puede reservar: falta la etiqueta o se ha eliminado.',
      LIMITPLACES: '__count__ plaza',
      LIMITPLACES_plural: '__count__ plazas',
      JUSTTHIS: '¿Solo esta sesión?',
      JUSTTHISMEETING: '¿Solo esta reunión?',
      JUSTTHISREMINDER: '¿Solo este recordatorio?',
      JUSTTHISPRIVATE: '¿Solo este evento?',
      PERIODIC:
        'Esta sesión se repite. Puedes eliminar solo esta, o esta y todas las posteriores que aún no han pasado. Las demás se conservan.',
      PERIODICMEETING:
        'Esta reunión se repite. Puedes eliminar solo esta, o esta y todas las posteriores que aún no han pasado. Las demás se conservan.',
      PERIODICREMINDER:
        'Este recordatorio se repite. Puedes eliminar solo este, o este y todos los posteriores que aún no han pasado. Los demás se conservan.',
      PERIODICPRIVATE:
        'Este evento se repite. Puedes eliminar solo este, o este y todos los posteriores que aún no han pasado. Los demás se conservan.',
      DELETESESSION: 'Eliminar esta sesión',
      DELETEMEETING: 'Eliminar esta reunión',
      DELETEREMINDER: 'Eliminar este recordatorio',
      DELETEPRIVATE: 'Eliminar este evento',
      DELETE_LATER: 'Esta fecha y todas las posteriores',
      ITEM_GONE: 'Esto ya no está en la agenda.',
      DUPLICATE: 'Duplicar',
      CLIENT_LISTS: 'Listas de clientes',
      ACTIONS_FOR: 'Acciones para __name__',
      INTRODUCE: 'Escribe un nombre',
      NOCOL: 'No hay nadie del equipo invitado.',
      ATTENDED: 'Ha asistido',
      NOTATTEND: 'No ha asistido',
      SEEPROFILE: 'Ver perfil',
      HASBOOKED: 'Has reservado una plaza para __client__',
      NO_VOUCHER: 'Sin bono',
      SHORT_OF_VOUCHER: 'Sin bono para esta sesión: __names__',
      SHORT_OF_VOUCHER_plural: 'Sus bonos no cubren todas las sesiones: __names__',
      HASCANCELED: 'Has cancelado la reserva de __client__',
      ASKCONFIRMBOOKED: '¿Reservar esta plaza?',
      CONFIRMBOOKED: 'Confirmar reserva',
      BOOKSESSION:
        'Se reservará una plaza para __name__ __surname__. Si tiene un bono válido, se le descontará una sesión.',
      BOOKSESSION2: 'Se reservará una plaza para __name__ __surname__, que verá la sesión en su calendario.',
      BOOKSESSIONLIMIT:
        'El plazo de reserva terminó el __day__ a las __hour__. Aun así puedes reservar una plaza para __name__ __surname__.',
      CONTINUE: 'Es la última plaza libre.',
      LIMITPLACESOVER: 'La sesión ya está completa: con esta reserva habrá más clientes que plazas.',
      OKBOOKED: 'La plaza está reservada.',
      ASKCANCEL: '¿Cancelar esta reserva?',
      CANCELSESSION:
        '__name__ __surname__ perderá su plaza. Si se usó una sesión de su bono, se le devolverá.',
      CANCELSESSIONNOACCESS:
        '__name__ __surname__ aún no ha entrado en la app, así que avísale tú. Si se usó una sesión de su bono, se le devolverá.',
      CANCELSESSIONCLIENT:
        '__name__ __surname__ reservó esta plaza por su cuenta. La sesión volverá a su bono.',
      CANCELSESSIONLIMIT:
        '__name__ __surname__ reservó esta plaza por su cuenta y el plazo de cancelación terminó el __day__ a las __hour__. La sesión no volverá a su bono.',
      CANCELSESSIONNORMAL: '__name__ __surname__ perderá su plaza y la sesión desaparecerá de su calendario.',
      NOTBOOKABLE:
        'Los clientes no pueden reservar esta sesión, así que solo tu equipo podrá volver a reservarle plaza.',
      OKCANCEL: 'La reserva está cancelada.',
      COLSUCCESS: 'El colaborador se ha añadido.',
      CLIENTSUCCESS: 'El cliente se ha añadido.',
      ISASSIGN: 'Ya participa',
      NOTTWICE: 'No se puede añadir a nadie dos veces.',
    },
    newsession: {
      USEVOUCHER: 'Descuenta una sesión de un bono',
      NOCLIENTS: 'No hay clientes en esta lista.',
    },
    newevent: {
      TEAMLEADER: 'Responsable',
      PRIVATE: 'Evento privado',
    },
    clientnotes: {
      RETURN: 'Deshacer',
    },
  },
  dashboard: {
    professionalplan: {
      LIVE: 'En directo',
      VIDEO: 'Vídeo grabado',
    },
    livesessions: {
      NONRESERVABLE: 'Los clientes no pueden reservarla',
    },
    nexttasks: {
      ONLINESESSION: 'Sesión online',
      PRESENTIALSESSION: 'Sesión presencial',
      MEETINGONLINE: 'Reunión online',
      MEETINGPRESENTIAL: 'Reunión presencial',
    },
  },
  payments: {
    resume: {
      NOLIMIT: 'Sin límite',
    },
  },
  clients: {
    table: {
      AVAILABLE: 'Pueden reservar',
      SEARCHBYNAME: 'Buscar por nombre',
    },
    clientside: {
      BOOK: 'Reservar',
      SCHEDULE: 'Añadir',
      ASSISTANCE: 'Asistencia',
      CANCELBOOKING: 'Cancelar reserva',
    },
    managesubs: {
      BOOKED: 'Reservada',
      CANCEL: 'Cancelada',
    },
  },
  library: {
    activity: {
      videosessions: {
        PARTICIPANTS: 'Participantes',
        DELETEOK: 'La sesión se ha eliminado.',
        DELETEOKMEETING: 'La reunión se ha eliminado.',
        DELETEOKREMINDER: 'El recordatorio se ha eliminado.',
        DELETEOKPRIVATE: 'El evento privado se ha eliminado.',
      },
    },
  },
  referralsdashboard: {
    STATUS: 'Estado',
  },
  usersSelectorComponent: {
    BOOKED: 'Reservas',
    QUEUE: 'En espera',
    CANCELED: 'Canceladas',
    BOOKFORCLIENT: 'Reservar plaza para un cliente',
    BOOKPARTICIPANT: 'Añadir a un cliente o a un colaborador',
    BOOKCOL: 'Invitar a un colaborador',
  },
  errors: {
    'booking-of-colleague': 'Solo quien dirige la sesión o lleva a este cliente puede cambiar la reserva.',
    'not-booked': 'Este cliente ya no tiene reserva en la sesión.',
    'client-not-active': 'Este cliente está archivado y no se le puede reservar plaza.',
  },
  createEventFlow: {
    SAVEEEVENT: 'Guardar',
  },
}

export default {
  modals: {
    moveAgendaEvent: {
      SESSION_INFO_NUMBER_PARTICIPANTS:
        'Esta sesión tiene __totalParticipants__ clientes con reserva. Se moverá para todos.',
      DUPLICATED_SESSION_CLIENTS_INFO:
        'La copia se reserva para los mismos clientes. Si se paga con bono, a cada uno se le descuenta otra sesión.',
    },
    newevent: {
      NEWSESSION: 'Sesión creada',
      NEWSESSIONOK: 'Está en el calendario de tu cliente y en tu agenda.',
    },
  },
  planning: {
    session: {
      TITLE: 'Título',
      DETAILS: 'Descripción',
      START: 'Empieza a las',
      LENGTH: 'Duración',
      WHERE: 'Dónde',
      SOURCE: 'Cómo participa tu cliente',
      LINK: 'Enlace de la videollamada',
      LINK_WRONG: 'Escribe una dirección que empiece por https://',
      NO_VIDEO: 'Elige un vídeo.',
    },
  },
}

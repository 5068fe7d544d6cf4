export default {
  errors: {
    'not-booked': 'Este cliente ya no tiene reserva en la sesión.',
    'client-not-active': 'Este cliente está archivado y no se le puede reservar plaza.',
  },
}

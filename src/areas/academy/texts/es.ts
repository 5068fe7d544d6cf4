export default {
  errors: {
    'course-owned': 'Ya lo tienes.',
    'gift-not-due':
      'Tu regalo te espera desde tu cumpleaños, durante treinta días. ¿Está la fecha en tu perfil?',
    'gift-taken': 'Ya has recibido el regalo de este año.',
  },
}

/**
 * Gives the Spanish wording for the same error codes as the English texts.
 */
export default {
  errors: {
    'course-owned': 'Ya lo tienes.',
    'gift-not-due':
      'Puedes recoger tu regalo en los treinta días siguientes a tu cumpleaños. ¿Está la fecha en tu perfil?',
    'gift-taken': 'Ya has recibido el regalo de este año.',
  },
}

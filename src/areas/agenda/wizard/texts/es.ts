/**
 * Spanish text for too many bookings at once, with `__most__` as placeholder.
 */
export default {
  errors: {
    'too-many-bookings':
      'Serían más de __most__ reservas de una vez. Elige una serie más corta o menos clientes.',
  },
}

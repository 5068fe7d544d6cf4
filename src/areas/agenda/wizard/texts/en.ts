/**
 * English text for too many bookings at once, with `__most__` as placeholder.
 */
export default {
  errors: {
    'too-many-bookings':
      'That would be more than __most__ bookings at once. Choose a shorter series or fewer clients.',
  },
}

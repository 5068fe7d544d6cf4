/**
 * German text for too many bookings at once, with `__most__` as placeholder.
 */
export default {
  errors: {
    'too-many-bookings':
      'Das wären mehr als __most__ Buchungen auf einmal. Wähle eine kürzere Serie oder weniger Kunden.',
  },
}

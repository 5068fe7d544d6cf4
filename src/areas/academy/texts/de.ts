/**
 * German messages for refusals, nested under `errors` and keyed by the reason.
 */
export default {
  errors: {
    'course-owned': 'Das hast du schon.',
    'gift-not-due':
      'Dein Geschenk wartet ab deinem Geburtstag dreißig Tage auf dich. Steht das Datum in deinem Profil?',
    'gift-taken': 'Das Geschenk für dieses Jahr hast du schon bekommen.',
  },
}

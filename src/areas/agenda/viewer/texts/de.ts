export default {
  errors: {
    'not-booked': 'Dieser Kunde ist für die Einheit nicht mehr gebucht.',
    'client-not-active': 'Dieser Kunde ist archiviert und kann nicht eingebucht werden.',
  },
}

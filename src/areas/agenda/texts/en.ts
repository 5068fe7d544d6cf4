export default {
  clients: { clientside: { information: { SESSION: 'Session' } } },
  agenda: {
    LOST_PLACES: 'This cancels one booking, and the client will be told.',
    LOST_PLACES_plural: 'This cancels __count__ bookings, and the clients will be told.',
  },
  createEventFlow: {
    BUSSY: 'Busy',
    MEETING: 'Meeting',
    PRIVATE: 'Private event',
  },
  errors: {
    'dates-left-out': 'Not saved: __dates__. __why__ Save again to add only these days.',
  },
}

export default {
  clients: { clientside: { information: { SESSION: 'Session' } } },
  agenda: {
    LOST_PLACES: 'One booked place is cancelled by this, and the client is told.',
    LOST_PLACES_plural: '__count__ booked places are cancelled by this, and the clients are told.',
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

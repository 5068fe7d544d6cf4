export default {
  clients: { clientside: { information: { SESSION: 'Session' } } },
  createEventFlow: {
    BUSSY: 'Busy',
    MEETING: 'Meeting',
    PRIVATE: 'Private event',
  },
  errors: {
    'dates-left-out': 'Not saved: __dates__. __why__ Save again to add only these days.',
  },
}

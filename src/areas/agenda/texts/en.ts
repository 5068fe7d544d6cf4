/**
 * English wording for bookings lost by a change in the agenda, for who is told about it, for the
 * names of busy times, and for days that couldn't be saved. Texts are grouped by nested keys, and
 * a key ending in _plural is the counterpart of the same key without it. The singular forms spell
 * out "one", so only the plural ones carry __count__. Names between double underscores are slots
 * for values, so renaming one here means renaming it in the other languages and where the value is
 * supplied.
 */
export default {
  clients: { clientside: { information: { SESSION: 'Session' } } },
  agenda: {
    LOST_PLACES: 'This cancels one booking.',
    LOST_PLACES_plural: 'This cancels __count__ bookings.',
    LOST_WITH_LATER: 'With the later ones, that cancels one booking.',
    LOST_WITH_LATER_plural: 'With the later ones, that cancels __count__ bookings in all.',
    TOLD: 'The client will be told.',
    TOLD_plural: 'The clients will be told.',
    NOT_TOLD: 'Clients who haven’t opened the app yet won’t be told, so let them know yourself: __names__.',
    RETURNED: 'One voucher session will be given back, to a client who isn’t marked as attended.',
    RETURNED_plural:
      '__count__ voucher sessions will be given back, to clients who aren’t marked as attended.',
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

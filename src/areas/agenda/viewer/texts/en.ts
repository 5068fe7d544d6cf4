export default {
  errors: {
    'not-booked': 'This client is no longer booked on the session.',
    'client-not-active': 'This client is archived, and can’t be booked.',
  },
}

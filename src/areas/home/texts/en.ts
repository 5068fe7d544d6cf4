export default {
  home: {
    GREETING: 'Hello, __name__!',
    CLIENTS: '__count__ client',
    CLIENTS_plural: '__count__ clients',
    NO_CLIENTS: 'No clients yet',
    NO_CLIENTS_TEXT: 'As soon as you have your first client, you’ll find him here.',
    YOUR_COACH: 'Your coach',
    WRITE: 'Write an e-mail',
    CALL: 'Call',
    PLAN: 'Your plan',
    PLAN_TEXT: 'Workouts, meals and appointments from __name__ will appear here.',
  },
}

export default {
  errors: {
    'chat-limit-reached': 'Du hast alle Nachrichten für diesen Monat verbraucht.',
    'message-seen': 'Diese Nachricht wurde schon gelesen und lässt sich nicht mehr löschen.',
  },
}

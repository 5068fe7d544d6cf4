export default {
  errors: {
    'chat-limit-reached': 'You have sent all your messages for this month.',
    'message-seen': 'This message has been read, so it can’t be deleted any more.',
  },
}

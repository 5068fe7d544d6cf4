export default {
  errors: {
    'chat-limit-reached': 'Ya has enviado todos tus mensajes de este mes.',
    'message-seen': 'Este mensaje ya se ha leído, así que no se puede eliminar.',
  },
}

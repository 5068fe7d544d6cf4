/**
 * Holds the English wording of the chat area, and its shape is the pattern the German and Spanish
 * texts are checked against. Renaming or moving a key therefore affects both translations and the
 * code that looks it up by path, such as modals.newevent.MESSAGEDELETE in sending.ts. Names
 * between double underscores are placeholders and must match what the caller passes. Keys with
 * _plural carry the wording for several: JUSTMINE with 1 reads "Assigned to me (1)", its twin with
 * 4 "The 4 clients assigned to me". PENDING_MSG has no twin, since "Unread conversations: 1" reads
 * as well as "Unread conversations: 5".
 */
export default {
  errors: {
    'chat-limit-reached': 'You have sent all your messages for this month.',
    'nobody-reached': 'No client matches your selection, so nothing was sent. Change it and try again.',
    'message-seen': 'This message has been read, so it can’t be deleted any more.',
  },
  chat: {
    CHATS: 'Chats',
    COL: 'Team members',
    SEEMYCLIENTS: 'Only my clients',
    MASS: 'Bulk message',
    MASS_SENT: 'Your message is on its way.',
    NOT_IN_APP: '__count__ client isn’t in the app yet and will only read it once they join.',
    NOT_IN_APP_plural: '__count__ clients aren’t in the app yet and will only read it once they join.',
    PENDING_MSG: 'Unread conversations: __number__',
    UNREAD: 'Unread',
    NOTREAD: 'Mark as unread',
    ARCHIVE: 'Archived',
    YOU: 'You',
    NOBODY: 'Nobody here',
    NOBODY_FOUND: 'No client matches your search.',
    NO_CLIENTS: 'Every client you look after gets a conversation here.',
    NO_COLLABORATORS: 'Invite somebody to your team, and you can write to each other here.',
    SELECTCHAT: 'Choose a conversation',
    NO_CONVERSATION: 'You have no conversation with this person.',
    INITCHAT: 'Write the first message',
    REMEMBER: 'This client hasn’t joined the app yet. Your messages will be waiting for them.',
    MESSAGESMONTH: 'Messages left this month',
    MESSAGES: 'Messages',
    DELETE: 'Delete message',
    kinds: {
      photo: 'Photo',
      video: 'Video',
      audio: 'Voice note',
    },
    SENDMESSAGE: 'Message several clients',
    COLLABORATOR: 'Team member',
    TAGS: 'Tags',
    NO_SUCH_TAG: 'There is no such tag',
  },
  clients: {
    clientside: {
      information: {
        SEECHAT: 'View chat',
      },
    },
    table: {
      SENDAUDIOMESSAGE: 'Send a voice note',
    },
  },
  modals: {
    addsessionvoucher: {
      HISTORYCHAT: 'Chat history',
    },
    chathistory: {
      DURATION: 'Duration',
      SEEN: 'Seen',
      NOMESSAGES: 'They haven’t written to each other yet',
    },
    createcommunitygroups: {
      SELECTCOL: 'Choose a team member',
    },
    editautomationsaddons: {
      CLICKTAGS: 'Choose tags',
    },
    messagetoallclients: {
      INFO: 'Each client gets it in their own chat, and doesn’t see who else does.',
      QUESTION: 'Who is it for?',
      JUSTMINE: 'Assigned to me (__count__)',
      JUSTMINE_plural: 'The __count__ clients assigned to me',
      ALLACTIVE: 'All active clients (__count__)',
      ALLACTIVE_plural: 'All __count__ active clients',
      ALLCOL: 'The clients of a team member',
      ALLWITHTAGS: 'Clients with certain tags',
      NOTASIGN: 'Clients with certain tags (you have no tags yet)',
      SENDMESSAGEASIGN: 'It will go to the clients assigned to you (__clients__).',
      BLANK: 'The message is empty',
      NOTWRITE: 'Write something first.',
    },
    modifysubscriptionplan: {
      REMEMBER: 'It may take a moment to appear everywhere.',
    },
    multipleAsign: {
      NOTAGSTEXT: 'No tag chosen',
      NOTAGS: 'Choose at least one tag.',
    },
    newevent: {
      INFORMDELETE: 'Nobody will be able to read or hear this message any more.',
      MESSAGEDELETE: 'The message has been deleted.',
    },
  },
}

/*
 * Holds the Spanish wording of the chat area under the same nested keys as the English texts,
 * which are imported only as a type. Code finds a text by its full path, so the same last name can
 * occur twice with different meanings: chat.REMEMBER is about a client who hasn't joined the app,
 * modals.modifysubscriptionplan.REMEMBER about a change that takes a moment to appear.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Sentences may be worded freely, and some say more or less than the English ones: the text for
 * chat-limit-reached adds that writing is possible again next month, so it has to change if that
 * limit ever stops being monthly. Keys and placeholders are not free. In NOT_IN_APP and its
 * _plural twin the verbs follow the number: with 1 it reads "1 cliente aún no ha entrado", with 3
 * "3 clientes aún no han entrado". ALLWITHTAGS and NOTASIGN describe the same choice, the latter
 * for a user without tags, so they should keep the same beginning.
 */
export default {
  errors: {
    'chat-limit-reached':
      'Ya has enviado todos tus mensajes de este mes. Podrás volver a escribir el mes que viene.',
    'nobody-reached':
      'Nadie coincide con tu selección, así que no se ha enviado nada. Elige otros destinatarios.',
    'message-seen': 'Este mensaje ya se ha leído, así que no se puede eliminar.',
  },
  chat: {
    CHATS: 'Chats',
    COL: 'Colaboradores',
    SEEMYCLIENTS: 'Solo mis clientes',
    MASS: 'Mensaje a varios',
    MASS_SENT: 'Tu mensaje está en camino.',
    NOT_IN_APP: '__count__ cliente aún no ha entrado en la app y no lo leerá hasta que entre.',
    NOT_IN_APP_plural: '__count__ clientes aún no han entrado en la app y no lo leerán hasta que entren.',
    PENDING_MSG: 'Conversaciones sin leer: __number__',
    UNREAD: 'Sin leer',
    NOTREAD: 'Marcar como no leída',
    ARCHIVE: 'Archivado',
    YOU: 'Tú',
    NOBODY: 'No hay nadie',
    NOBODY_FOUND: 'Ningún cliente coincide con lo que buscas.',
    NO_CLIENTS: 'Cada cliente que lleves tendrá aquí su conversación.',
    NO_COLLABORATORS: 'Invita a alguien a tu equipo y podréis escribiros aquí.',
    SELECTCHAT: 'Elige una conversación',
    NO_CONVERSATION: 'No tienes ninguna conversación con esta persona.',
    INITCHAT: 'Escribe el primer mensaje',
    REMEMBER: 'Este cliente aún no ha entrado en la app. Tus mensajes le estarán esperando.',
    MESSAGESMONTH: 'Mensajes restantes este mes',
    MESSAGES: 'Mensajes',
    DELETE: 'Eliminar mensaje',
    kinds: {
      photo: 'Foto',
      video: 'Vídeo',
      audio: 'Nota de voz',
    },
    SENDMESSAGE: 'Escribe a varios clientes',
    COLLABORATOR: 'Colaborador',
    TAGS: 'Etiquetas',
    NO_SUCH_TAG: 'No existe esa etiqueta',
  },
  clients: {
    clientside: {
      information: {
        SEECHAT: 'Ver chat',
      },
    },
    table: {
      SENDAUDIOMESSAGE: 'Enviar una nota de voz',
    },
  },
  modals: {
    addsessionvoucher: {
      HISTORYCHAT: 'Historial del chat',
    },
    chathistory: {
      DURATION: 'Duración',
      SEEN: 'Visto',
      NOMESSAGES: 'Todavía no hay mensajes',
    },
    createcommunitygroups: {
      SELECTCOL: 'Elige un colaborador',
    },
    editautomationsaddons: {
      CLICKTAGS: 'Elige etiquetas',
    },
    messagetoallclients: {
      INFO: 'Cada cliente lo recibe en su propio chat, sin ver a quién más le llega.',
      QUESTION: '¿Para quién es?',
      JUSTMINE: 'Asignados a mí (__count__)',
      JUSTMINE_plural: 'Los __count__ clientes que tengo asignados',
      ALLACTIVE: 'Todos los clientes activos (__count__)',
      ALLACTIVE_plural: 'Los __count__ clientes activos',
      ALLCOL: 'Los clientes de un colaborador',
      ALLWITHTAGS: 'Clientes con ciertas etiquetas',
      NOTASIGN: 'Clientes con ciertas etiquetas (aún no tienes ninguna)',
      SENDMESSAGEASIGN: 'Se enviará a los clientes que tienes asignados (__clients__).',
      BLANK: 'El mensaje está vacío',
      NOTWRITE: 'Escribe algo primero.',
    },
    modifysubscriptionplan: {
      REMEMBER: 'Puede tardar un momento en verse en todas partes.',
    },
    multipleAsign: {
      NOTAGSTEXT: 'No has elegido etiquetas',
      NOTAGS: 'Elige al menos una etiqueta.',
    },
    newevent: {
      INFORMDELETE: 'Nadie podrá volver a leer ni escuchar este mensaje.',
      MESSAGEDELETE: 'El mensaje se ha eliminado.',
    },
  },
} satisfies Texts<typeof en>

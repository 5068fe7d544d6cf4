/*
 * Supplies the Spanish wording for adding a client, from the choice between invitation, manual
 * entry, link and plan to the final confirmation. Callers name a text by its path, and the object
 * has the same nesting as that path. `satisfies` compares it with a type built from the English
 * texts, so a mismatch shows up when types are checked, not when a screen is drawn. The texts
 * address the professional informally, as "tú", and new ones should keep to that.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * TAGAUTOMATIONS and TAGAUTOMATIONS_plural are one message in two forms: "esta etiqueta" for a
 * single tag, "una de estas etiquetas" for several. Both need __tags__, or the user would not
 * learn which tags are meant. ADDCLIENTEXT and NOPLANS quote labels of the interface, «Invitar a
 * la app» and «Pagos», so they have to follow if those labels are reworded.
 */
export default {
  clients: {
    clientside: { information: { BIRTH: 'Fecha de nacimiento', TRAINERS: 'Profesionales' } },
    table: { INVITATION: 'Enviar invitación' },
  },
  errors: {
    'address-works-here':
      'Este correo es de un profesional que ya trabaja aquí. Pide otro a tu cliente y ponlo en su perfil.',
    'client-email-taken':
      'Este correo ya está en uso: es de un profesional o de uno de tus clientes, quizá archivado.',
  },
  modals: {
    editautomationsaddons: { CLICKCOL: 'Elige una o varias opciones' },
    editclientprofile: { NOSPECIFIED: 'Sin especificar', SERVICE: 'Servicios', TRAINNING: 'Entrenamiento' },
    newclient: {
      ADDCLIENTEXT: 'Ya puedes planificar. Cuando quieras, elige «Invitar a la app» en tu lista.',
      ADDED: '¡Has añadido a __name__!',
      CHECK: '¿Está todo bien?',
      CONTINUE: 'Continuar',
      DIRECT: 'Añadir los datos a mano',
      DIRECTNOTE:
        'Empieza a planificar ya. No se envía ningún correo hasta que invites a tu cliente a la app.',
      DONE: 'Listo',
      GENDER: 'Género',
      HEIGHT: 'Altura',
      HOW: '¿Cómo quieres empezar?',
      INVITATIONSEND: 'Invitación enviada',
      INVITE: 'Invitar por correo',
      INVITEAPPTEXT: 'Enviaremos a __name__ un enlace para elegir una contraseña y empezar.',
      INVITENOTE: 'Tu cliente recibe un enlace, se registra y responde a tus primeras preguntas.',
      LINK: 'Compartir un enlace',
      LINKCOPY: 'Enlace copiado',
      LINKNOTE: 'Publícalo o envíalo como quieras. Quien se registre con él pasa a ser cliente.',
      LINKREADY: 'Tu enlace está listo. Sirve para todas las personas que quieras.',
      MORE: 'Más datos',
      NAME: 'Nombre',
      NOPLANS: 'Aún no hay ningún plan a la venta. Los planes se crean en «Pagos».',
      OPTIONAL: 'Opcional',
      SIGNUPLINK: 'Enlace de registro',
      SURNAME: 'Apellidos',
      TAGAUTOMATIONS:
        'Hay automatizaciones que empiezan en cuanto un cliente recibe esta etiqueta: __tags__.',
      TAGAUTOMATIONS_plural:
        'Hay automatizaciones que empiezan en cuanto un cliente recibe una de estas etiquetas: __tags__.',
      TAGLINK: 'Quien se registre con el enlace recibirá esta etiqueta.',
      TEXT: 'El enlace ya va de camino por correo. También puedes compartirlo tú:',
      WARNING: '¿Salir sin añadir a nadie?',
      WARNINGTEXT: 'Se perderá lo que has escrito.',
      WEIGHT: 'Peso',
      WITHPLAN: 'Invitar a contratar un plan',
      WITHPLANNOTE: 'Tu cliente recibe un enlace por correo, se registra y paga el plan con tarjeta.',
    },
  },
  rovorizovide: { RETURN: 'Volver' },
  sessionTypes: { GOT_IT: 'Entendido' },
} satisfies Texts<typeof en>

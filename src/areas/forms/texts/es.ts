/*
 * Holds the Spanish wording for writing, sending and answering questionnaires. Keys are
 * identifiers shared between the languages, so a translation changes the values and leaves the
 * keys as they are, odd spellings included. The closing satisfies compares the object with a type
 * built from the English table, while the export keeps its own inferred type. A mismatch between
 * the languages therefore shows up in type checking and not first on a screen.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Some texts lean on the one shown with them and can't be moved alone. FORMSENDOKTEXT leaves out
 * its subject, which FORMSENDOK supplies, and in clientforms.NOTRETURN the „lo“ of recuperarlo is
 * the questionnaire named in DELETEFORM. The NOTRETURN in the library names the questionnaire
 * itself and says nothing of answers. The tokens __number__ and __day__ stay untranslated because
 * they are replaced by name: number 2 gives «Quitar la pregunta 2». The keys under errors contain
 * hyphens and so need their quotes. Clients read of their „profesional“, a word that fits whatever
 * the trade.
 */
export default {
  modals: {
    forms: {
      FORMTEMPLATE: 'Plantilla de cuestionario',
      FORMNAME: 'Nombre',
      PLACEHOLDER: 'Por ejemplo: Revisión semanal',
      SEND: 'Enviar automáticamente a cada cliente nuevo',
      QUESTION: 'Pregunta',
      QUESTIONS: 'Preguntas',
      QUESTIONTEXT: '¿Qué quieres saber?',
      NOQUESTIONS: 'Escribe primero la pregunta.',
      REMOVE_QUESTION: 'Quitar la pregunta __number__',
      READ_ONLY: 'Puedes enviar este cuestionario, pero no modificarlo.',
      FORMERROR: 'Revisa el nombre',
      FORMERRORTEXT: 'Ponle un nombre que no tenga ningún otro cuestionario.',
      FORMNOQUESTION: 'Aún no hay preguntas',
      FORMNOQUESTIONTEXT: 'Añade al menos una pregunta antes de guardar.',
      FORMSAVED: 'El cuestionario se ha guardado.',
      FORMDELETE: 'El cuestionario saldrá de tu biblioteca. Los clientes conservan lo que ya se les envió.',
    },
    newevent: {
      SELECTFORM: 'Elige un cuestionario',
      FORMOK: 'Tu cliente recibirá el cuestionario ese día.',
      PROGRAMFORM: 'Un cuestionario solo se puede programar para hoy o un día posterior.',
    },
    viewevent: {
      ANSWERDATE: 'Fecha de respuesta',
    },
    viewinitialform: {
      INITFORM: 'Cuestionario inicial',
    },
  },
  sessionTypes: {
    NOTYPESFORM: 'Aquí no hay cuestionarios',
  },
  library: {
    nutrition: {
      form: {
        DESCRIPTION: 'Escribe tus preguntas una vez y envíalas a cualquier cliente, ahora o más adelante.',
        FIRST: 'Un historial de salud o una revisión semanal son un buen comienzo.',
        ADDFORM: 'Nuevo cuestionario',
        SEARCH: 'Buscar cuestionarios',
        SEND: 'Envío automático',
        DUPLICATEOK: 'Duplicado',
        CREATEOK: 'La copia está lista para editar.',
        NOTRETURN: 'No podrás recuperar este cuestionario.',
        DELETEOK: 'El cuestionario se ha eliminado.',
      },
    },
  },
  clientforms: {
    TITLE: 'Cuestionarios enviados',
    NONE: 'Aún no has enviado ninguno',
    NONE_TEXT: 'Envía un cuestionario de tu biblioteca y lee aquí las respuestas.',
    SENDNEW: 'Enviar un cuestionario',
    DATESEND: 'Fecha de envío',
    FUTURE2: 'Hasta ese día el cuestionario espera en el calendario de tu cliente.',
    SEEFORM: 'Vista previa',
    FORMSENDOK: 'Cuestionario programado',
    FORMSENDOKTEXT: 'Está en el calendario y se enviará el día que has elegido.',
    DELETEFORM: '¿Eliminar este cuestionario?',
    NOTRETURN: 'No podrás recuperarlo, ni tampoco sus respuestas.',
    SENT_ON: 'Enviado el',
    STATE: 'Estado',
    IS_ANSWERED: 'Respondido',
    IS_PENDING: 'Pendiente',
    ANSWERED_ON: 'Respondido el __day__',
    WAITING: 'Aún sin responder',
    NO_ANSWER: 'Sin respuesta',
    ANSWERS_DELETED: 'Las respuestas se han eliminado.',
    WAITING_FOR_YOU: 'Cuestionarios por responder',
    NOTHING_TO_ANSWER: 'Aquí no hay nada que responder',
    GO_HOME: 'Ir al inicio',
  },
  clients: {
    clientsoptions: {
      PENDINGINITIALPLAN: 'Tienes pendiente el cuestionario inicial',
      COMPLETE: 'Responder',
    },
    clientside: {
      information: {
        FORMSEND: 'El cuestionario se ha enviado.',
      },
      FORM: 'Cuestionario',
      REMINDER: 'Cuando termines, pulsa «Enviar» arriba para enviar tus respuestas.',
      CONFIRMTEXT: 'Tus respuestas llegarán a tu profesional.',
      swal: {
        CONFIRM: '¿Enviar tus respuestas?',
        CONFIRMTEXT: 'Tu profesional podrá leerlas enseguida.',
        BACK: 'Volver',
        SEND: 'Enviar',
        SUCCESS: '¡Gracias!',
        SUCCESSTEXT: 'Tus respuestas se han enviado.',
      },
    },
  },
  errors: {
    'form-already-exists': 'Ya hay otro cuestionario con este nombre.',
    'form-withdrawn': 'Tu profesional ha retirado este cuestionario.',
  },
} satisfies Texts<typeof en>

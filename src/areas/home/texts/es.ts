/*
 * Holds the Spanish wording of a client's own pages: tasks and their results, free activities,
 * body measures and photos, videos, profile, plan and notifications. It is plain data with no
 * logic; a text is found by its path of nested keys, in the way `t('library.APPROVED_RETURNS')`
 * does for the library. The branches follow those paths and not the area, so `clients`, `modals`
 * and `profileprof` stand beside `home`, and the library's texts use the same top names. Names
 * between double underscores are slots for values known only when the text is shown. The English
 * texts are imported as a type alone, so they give the shape without being loaded at runtime.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Translate around the slots and leave their names as they are, since values are matched by name.
 * A key and its `_plural` twin are one text in two numbers: a count of 1 reads "1 tarea
 * completada", 3 reads "3 tareas completadas". `NICKNAME_LONG` gets its limit through `__most__`,
 * but `BAD_PHONE` has 9 and 14 written into the sentence, so it must be edited whenever those
 * limits change. `EXPIREDSUBSCRIPTION` contains markup and has to be rendered as HTML. The space
 * that ends `UPDATEERROR` keeps it apart from anything appended. `UPDATEAPP` and `FROMMOBILE`
 * start in lower case because they continue the sentence of `NEWAPP`.
 */
export default {
  home: {
    GREETING: '¡Hola, __name__!',
    YOUR_COACH: 'Tu profesional',
    WRITE: 'Escribir un correo',
    CALL: 'Llamar',
    SECTIONS: 'Tus páginas',
    OPEN_DAY: 'Ver las tareas del día',
    ASK_COACH: 'Escribe a tu profesional',
    NOTHING_NEXT: 'Tu profesional las planifica por ti. También puedes registrar lo que hagas por tu cuenta.',
    NOTHING_PAST: 'Aquí queda todo lo que haces. También puedes registrar lo que hagas por tu cuenta.',
    SUPERSET: 'Superserie',
    task: {
      GONE: 'Esta tarea no está en tu plan',
      GONE_TEXT: 'Puede que se haya movido o eliminado.',
      DELETED:
        'Esta tarea se ha eliminado. Lo que has escrito sigue aquí hasta que salgas de la página, pero ya no se puede guardar.',
      SWAPPED:
        'Tu profesional ha cambiado esta tarea por «__title__». Lo que anotes aquí se guarda como actividad libre.',
      TO_AGENDA: 'Ir a tu agenda',
      HOW_WAS_IT: '¿Qué tal ha ido?',
      RESULT: 'Tu resultado',
    },
    activity: {
      NEW: 'Registrar actividad',
      WHAT: '¿Qué has hecho?',
      EXAMPLE: 'Pádel, senderismo, natación…',
      DETAILS: 'Detalles',
      SAVED: 'Tu actividad ya está en tu calendario.',
    },
    body: {
      MEASURES: 'Medidas',
      PHOTOS: 'Fotos',
      NO_MEASURES: 'Registra tus primeras medidas y sigue aquí tu evolución.',
      NO_PHOTOS: 'Una foto cada pocas semanas muestra lo que la báscula no ve.',
      PRIVATE: 'Estas fotos solo las veis tú y el equipo que te atiende.',
    },
    videos: {
      GONE: 'Este vídeo no está disponible',
      ALL: 'Ver todos los vídeos',
      NO_TAGS: 'Ninguna etiqueta coincide.',
      NONE_YET: 'En cuanto tu profesional comparta uno contigo, lo encontrarás aquí.',
      WIDEN: 'Prueba con otra palabra o con menos etiquetas.',
    },
    profile: {
      SECTION: 'Sección',
      PERSONAL: 'Datos personales',
      BILLING: 'Tu plan',
      NO_PLAN: 'Ahora mismo no tienes ningún plan de pago.',
      RENEWS: 'Se renueva el __date__',
      UNBEGUN: 'No empezará',
      ENDS: 'Termina el __date__',
      PHOTO: 'Foto de perfil',
      NICKNAME: 'Apodo',
      NICKNAME_HINT: 'El nombre que ven los demás en los grupos.',
      NICKNAME_LONG: 'El apodo puede tener hasta __most__ caracteres.',
      BAD_PHONE: 'Escribe el número sin espacios, con entre 9 y 14 caracteres.',
      MODE: 'Cómo entrenas',
      SET_BY_COACH: 'Tu profesional decide el servicio y la modalidad.',
      CHANGE_EMAIL: 'Cambiar correo',
      NEW_EMAIL: 'Nuevo correo electrónico',
      NOTIFY: '¿Cómo quieres recibir los avisos?',
      NOTIFY_UNCHOSEN:
        'Aún no has elegido. Hasta entonces te llega todo, menos los correos sobre publicaciones nuevas en tus grupos.',
      notify: {
        none: 'No quiero avisos',
        mobile: 'En el móvil',
        email: 'Por correo',
        all: 'En el móvil y por correo',
      },
    },
  },
  clients: {
    clientside: {
      CARDIOCOMPLETED: 'He completado el cardio «__title__»',
      FREEACTIVITY: 'Actividad libre',
      SEEVIDEO_EXTERNAL: 'Abrir el vídeo',
      SEEVIDEO_IN_VIMEO: 'Ver en Vimeo',
      SEEVIDEO_IN_YT: 'Ver en YouTube',
      VALUEEFFORT: 'Valorar el esfuerzo',
      evolution: {
        IMG: 'Fotos de progreso',
      },
      moreinfo: {
        COMPLETEDTRAINING: '__count__ tarea completada',
        COMPLETEDTRAINING_plural: '__count__ tareas completadas',
        CONDITIONS: 'Términos y condiciones',
        HELP: 'Ayuda',
        NOVIDEOSESSIONS: 'No hay vídeos que mostrar',
        PRIVACYPOLICY: 'Política de privacidad',
        VIDEOSESSIONS: 'Vídeo',
        VIDEOSESSIONS_plural: 'Vídeos',
      },
      session: {
        COMPLETESESSION: 'He completado la sesión «__title__»',
        EXPIREDSUBSCRIPTION:
          '<strong>No tienes ningún plan activo.</strong> Habla con tu profesional para volver a ver los vídeos.',
      },
      swal: {
        CARDIOTEXT: 'Has completado tu cardio.',
        COMPLETESESSION: 'Has completado la sesión.',
        CONTACTPROF: 'Para cualquier duda, escribe a tu profesional: el chat es lo más rápido.',
        UPDATEDEMAIL:
          'Te hemos enviado un enlace a tu nuevo correo, __email__. Cuando lo confirmes allí, entrarás con él.',
        UPDATEDEPROFILE: 'Tu perfil está actualizado.',
        UPDATEERROR: 'Tu foto no se ha cambiado. ',
      },
    },
    clientsoptions: {
      COMPLIANCE: 'Cumplimiento',
      DURATION: 'Duración',
      EFFORT: 'Esfuerzo',
      EXPIREDSUB: 'No tienes ningún plan activo',
      EXPIREDSUBINFO: 'Para continuar, elige un plan o habla con tu profesional.',
      NEXTPLANS: 'Aquí aparecerán tus próximas tareas',
      NOTYETCOMPLETEDTASK: 'Aún no tienes tareas anteriores',
      SEESHOP: 'Ver la tienda',
      TRAINSTARTED: 'En curso',
    },
  },
  createEventFlow: {
    REMINDERS: 'Recordatorios',
  },
  dashboard: {
    help: {
      NEWAPP: 'También tenemos una app',
      UPDATEAPP: 'descárgala',
      FROMMOBILE: 'en tu móvil',
    },
  },
  library: {
    activity: {
      videosessions: {
        HAVEREMINDER: 'Tienes __count__ recordatorio',
        HAVEREMINDER_plural: 'Tienes __count__ recordatorios',
      },
    },
  },
  modals: {
    viewevent: {
      DISTANCE: 'Distancia',
      EFFORT: 'Esfuerzo',
      OPENLINK: 'Abrir el enlace',
      VIDEODETAIL: 'Vídeo',
    },
  },
  profileprof: {
    edit: {
      NEXT: 'Próximas',
      PAST: 'Anteriores',
    },
  },
} satisfies Texts<typeof en>

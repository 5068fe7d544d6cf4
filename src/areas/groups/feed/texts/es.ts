/*
 * Holds the Spanish wording for a group's feed, from the first empty page to publishing,
 * commenting, reacting and deleting. Members and staff are both addressed with tú, while
 * THREAD_FOR_TEAM uses the plural veis because it speaks to the reader together with the team. The
 * structure is that of the English table, whose type is imported for the check at the end. Where
 * workouts go by another name, a second wording stands under verticals, at the same path as the
 * general one.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The wording has to agree in gender when a noun is swapped: entrenamiento is publicado, but
 * rutina under verticals.generic is publicada. WORKOUTTEXT gets by without a variant because it
 * does not name the item. COMMENTCOUNT and COMMENTCOUNT_plural differ in the noun alone, so 1
 * gives «1 comentario» and 3 gives «3 comentarios». In STARTLINKEDPROGRAM the token stands for the
 * program that follows, not the one being published, and the second sentence refers back to it.
 * The bold tags in the _HTML texts enclose just the participle, so the auxiliary ha stays outside.
 */
export default {
  clients: {
    clientside: {
      groups: {
        NONE: 'Aún no estás en ningún grupo',
        NONETEXT: 'Cuando tu profesional te añada a uno, lo encontrarás aquí.',
        UNCONFIRMED: 'Confirma tu correo',
        UNCONFIRMEDTEXT: 'Te hemos enviado un enlace para hacerlo. Después encontrarás aquí tus grupos.',
      },
    },
    groups: {
      ADD_MEDIA: 'Foto o vídeo',
      COMMENT: 'Comentar',
      COMMENTCOUNT: '__count__ comentario',
      COMMENTCOUNT_plural: '__count__ comentarios',
      ELIMINATEPOST: 'Eliminar publicación',
      GONE: 'Este grupo ya no está disponible',
      NO_POSTS_CL: 'Aquí todavía no hay publicaciones',
      NO_POSTS_PT: 'Aún no hay publicaciones. ¡Saluda al grupo!',
      POST_GONE:
        'Esta publicación se ha eliminado. Lo que estabas escribiendo está en el cuadro de mensajes.',
      PHOTOS: 'Fotos y vídeos',
      POSTS: 'Publicaciones',
      PROGRAMMED: 'Programado para el',
      PUBLIC: 'Publicar',
      REACT: 'Reaccionar',
      SEETRAINING: 'Ver entrenamiento',
      STAFF: 'Equipo',
      SUREDELETE: '¿Eliminar esta publicación?',
      SUREDELETETEXT: 'Desaparece para todo el grupo, con sus comentarios y reacciones.',
      STAYS_ON_CALENDARS: 'Lo que ya está en los calendarios de los miembros se mantiene.',
      SUREDELETETHREAD: '¿Eliminar este comentario?',
      SUREDELETETEXTTHREAD: 'Desaparece del hilo para siempre.',
      SWALCONFIRM: 'Publicación eliminada',
      SWALCONFIRMTHREAD: 'Comentario eliminado',
      THREAD_FOR_TEAM: 'Estos comentarios solo los veis tú y tu equipo.',
      TOGROUPS: 'Ver mis grupos',
      notifications: {
        TITLE: 'Notificaciones',
        EMPTY: 'Sin novedades en las dos últimas semanas',
        NEW: 'hay novedades',
        NOTIF_COMMENTED: 'ha comentado una publicación',
        NOTIF_COMMENTED_HTML: 'ha <b>comentado</b> una publicación',
        NOTIF_PUBLICATION: 'ha publicado en el grupo',
        NOTIF_PUBLICATION_HTML: 'ha <b>publicado</b> en el grupo',
      },
      reactions: {
        love: 'Me encanta',
        positive: 'Me gusta',
        negative: 'No me gusta',
        happy: 'Me alegra',
        funny: 'Me divierte',
        sad: 'Me entristece',
        NOBODY: 'Nadie ha reaccionado así.',
      },
    },
  },
  generalwords: {
    REACTIONS: 'Reacciones',
  },
  modals: {
    editmsg: {
      EDITMSG: 'Editar texto',
      ELIMINATE: 'Eliminar',
    },
    editsession: {
      SELECTSESSION: 'Elige un vídeo',
    },
    newTask: {
      CARDIO: 'Cardio',
    },
    viewevent: {
      SEEPLANIFICATION: 'Ver la planificación',
    },
    newitemcommunity: {
      COMMENT: 'Comentario',
      DAY: 'Día',
      NOVIDEO: 'Este vídeo no tiene enlace.',
      PASTDAY: 'Este día ya ha pasado. Puedes publicar igualmente.',
      PROGRAMASIGN: 'Programa publicado',
      PROGRAMTEXT: 'El grupo sigue el programa a la vez, desde el día que elijas.',
      PUBLICSESSION: 'Publicar un vídeo',
      PUBLICWORKOUT: 'Publicar un entrenamiento',
      SELECTINIT: 'Elige el primer día.',
      SELECTWORKOUT: 'Elige un entrenamiento',
      SELECTYOU: 'Elige un programa',
      SESSIONTEXT: 'Los miembros pueden verlo directamente en el grupo.',
      STARTLINKEDPROGRAM:
        'A este programa le sigue «__name__». Si más adelante modificas ese segundo programa, el grupo también recibirá los cambios.',
      VIDEOASIGN: 'Vídeo publicado',
      WORKOUTASIGN: 'Entrenamiento publicado',
      WHOLEPROGRAM: 'Los miembros pueden ver el programa completo',
      WORKOUTTEXT: 'Los miembros pueden empezarlo desde el grupo y tú ves todos sus resultados.',
      YOUASIGNED: '«__name__» ya está en el grupo «__group__».',
    },
  },
  verticals: {
    generic: {
      clients: {
        groups: {
          SEETRAINING: 'Ver rutina',
        },
      },
      modals: {
        newitemcommunity: {
          PUBLICWORKOUT: 'Publicar una rutina',
          WORKOUTASIGN: 'Rutina publicada',
        },
      },
    },
  },
} satisfies Texts<typeof en>

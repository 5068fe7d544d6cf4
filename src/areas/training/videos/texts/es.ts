/*
 * Holds the Spanish wording for the video library and the dialog for a single video. It follows
 * the key structure of the English object, against which the compiler checks it, and contains
 * nothing but fixed texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `VISIBLE` and `ONLYCLIENTSOF` describe in the library who can see a video; the second ends in
 * "con" because the tags are meant to follow it. In the dialog the same choice is worded by
 * `ALL_CLIENTS` and `TAGGED_CLIENTS`. `VALSESSION` must keep saying that the video was sent for
 * validation, since it is not yet in the library then.
 */
export default {
  library: {
    activity: {
      videosessions: {
        INFOTEXT:
          'Clases y lecciones de YouTube o Vimeo, para todos tus clientes o solo para los que tengan ciertas etiquetas.',
        SEARCHVIDEOS: 'Buscar vídeos',
        CLICKHERE: 'Elige etiquetas',
        VISIBLE: 'Visible para todos los clientes',
        ONLYCLIENTSOF: 'Solo clientes con',
        NOVIDEOS: 'No hay vídeos que mostrar',
        FIRST: 'Pega el enlace de un vídeo y tus clientes podrán verlo en su app.',
      },
    },
  },
  modals: {
    viewsessions: {
      EDIT: 'Editar vídeo',
      LINK: 'Enlace del vídeo',
      LINK_HINT: 'De YouTube o Vimeo',
      LINK_INVALID: 'Este enlace no es de un vídeo de YouTube o Vimeo.',
      NO_PREVIEW: 'Todavía no hay vídeo',
      PLAYER: 'Reproductor de vídeo',
      DESCRIPTION: 'Descripción',
      TAGS: 'Etiquetas',
      WHO_SEES: 'Quién puede verlo',
      ALL_CLIENTS: 'Todos los clientes',
      TAGGED_CLIENTS: 'Solo clientes con ciertas etiquetas',
      CLIENT_TAGS: 'Etiquetas de clientes',
      SELECTTAGS: 'Elige etiquetas',
      NOBODY_SEES: 'Sin etiquetas, ningún cliente verá este vídeo.',
      VALSESSION: 'El vídeo se ha enviado a validación.',
      UPDATESESSION: 'Se han guardado los cambios del vídeo.',
    },
    newsession: { CREATEDOKVIDEO: 'El vídeo ya está en tu biblioteca.' },
  },
  dashboard: { professionalplan: { ADDVIDEOS: 'Nuevo vídeo' } },
} satisfies Texts<typeof en>

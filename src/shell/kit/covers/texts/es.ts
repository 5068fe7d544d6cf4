/*
 * The Spanish texts for choosing a cover, with the same nested keys as the English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * The general text and those for a plan or a product are separate whole sentences, so each can be
 * worded freely. `__number__` has to stay untranslated, also in the text for removing a picture.
 */
export default {
  covers: {
    NONE: 'Sin imagen, solo el logo',
    PICTURE: 'Imagen __number__',
    OWN: 'Tu imagen __number__',
    REMOVE: 'Quitar tu imagen __number__',
  },
  createEventFlow: {
    SESSIONIMAGE: 'Imagen',
    SELECTIMG: 'Elige una imagen',
    SELECTIMGPLAN: 'Elige una imagen para tu plan',
    SELECTIMGPRODUCT: 'Elige una imagen para tu producto',
    DESCIMG: 'Con la imagen, tus clientes sabrán de un vistazo de qué se trata.',
    SELECTPREV: 'Listas para usar',
    SELECTARCH: 'Tus imágenes',
  },
  library: { activity: { cardios: { SELECT_CARDIO_IMAGE: 'Elige una imagen para la actividad' } } },
  dashboard: { clientstatus: { SEEMORE: 'Ver más' } },
  modals: { viewrecipe: { UPLOAD: 'Subir' } },
  profileprof: { edit: { account: { CONFIRM: 'Confirmar' } } },
} satisfies Texts<typeof en>

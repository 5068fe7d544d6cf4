/*
 * Spanish texts of the update dialog, checked against the type of the English ones.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  UPGRADE_VERSION_MODAL: {
    TITLE: 'Es hora de actualizar',
    BODY: 'Hay una nueva versión de la app. Descárgala de la tienda y sigue donde lo dejaste.',
    CTA: 'Actualizar ahora',
  },
} satisfies Texts<typeof en>

/*
 * Supplies the Spanish wording for sorting, typed by the English texts. The placeholders keep
 * their English names, because `move` and `moveByKey` fill them by name.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  kit: {
    sorting: {
      HANDLE: 'Mover __name__',
      KEYS: 'Arrástralo o pulsa las flechas arriba y abajo.',
      KEYS_IN_GROUP:
        'Arrástralo o pulsa las flechas: arriba y abajo dentro de la lista, izquierda y derecha para ir a otra.',
      MOVED: '__name__ está ahora en la posición __place__ de __count__.',
      MOVED_TO: '__name__ está ahora en __list__, en la posición __place__ de __count__.',
      STAYS: '__name__ no puede moverse más en esa dirección.',
    },
  },
} satisfies Texts<typeof en>

/*
 * The Spanish texts for choosing days and for naming the time zone that times are in.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `ZONE` is for times that don't follow the device, `DEVICE_ZONE` for those that do, and only the
 * latter also names the studio's zone. The placeholders have to keep their English names.
 */
export default {
  kit: {
    days: {
      PATTERN: 'dd/mm/aaaa',
      OPEN: 'Elegir en el calendario',
      UNREADABLE: 'Escribe el día, el mes y el año, por ejemplo 05/01/2025.',
      TOO_EARLY: 'Elige un día a partir del __day__.',
      TOO_LATE: 'Elige el __day__ o un día anterior.',
      CHOOSE_RANGE: 'Elige los días',
      ALL_DATES: 'Todas las fechas',
      PICK_FIRST: 'Elige el primer día.',
      PICK_LAST: 'Ahora elige el último día.',
      PREVIOUS_MONTH: 'Mes anterior',
      NEXT_MONTH: 'Mes siguiente',
      MONTH: 'Mes',
      YEAR: 'Año',
      ZONE: 'Las horas son las de __zone__, no las de tu dispositivo.',
      DEVICE_ZONE: 'Las horas son las de tu dispositivo (__zone__), no las del estudio (__studio__).',
    },
  },
} satisfies Texts<typeof en>

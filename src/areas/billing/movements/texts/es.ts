/*
 * Spanish texts for the list of payment movements, with the English keys; COMISION is written
 * without its accent there.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  payments: {
    general: {
      MOVEMENTS: 'Movimientos',
      NET: 'Neto',
      COMISION: 'Comisión',
      TYPE: 'Tipo',
      DESCRIPTION: 'Descripción',
      SEARCH: 'Buscar',
      SEARCHBYIMPORT: 'Buscar por importe',
      NOMOVEMENTS: 'No hay movimientos que mostrar.',
      NORESULTS: 'No se ha encontrado nada.',
    },
  },
} satisfies Texts<typeof en>

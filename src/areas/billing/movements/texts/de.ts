/*
 * German texts for the list of payment movements; the keys under payments.general continue the
 * group that the invoices use.
 */
import type { Texts } from '@/texts'
import type en from './en'

export default {
  payments: {
    general: {
      MOVEMENTS: 'Umsätze',
      NET: 'Netto',
      COMISION: 'Gebühr',
      TYPE: 'Art',
      DESCRIPTION: 'Beschreibung',
      SEARCH: 'Suchen',
      SEARCHBYIMPORT: 'Nach Betrag suchen',
      NOMOVEMENTS: 'Keine Umsätze vorhanden',
      NORESULTS: 'Nichts gefunden',
    },
  },
} satisfies Texts<typeof en>

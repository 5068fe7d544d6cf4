/*
 * Holds the German wording of the agenda's filter as plain nested data, checked against the shape
 * of the English texts.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Only the values are translated. The keys under `kinds`, such as `calEventProf`, are the
 * identifiers that the code uses for the kinds of item, so they are the same in every language
 * here.
 */
export default {
  agenda: {
    filter: {
      CALENDARS: 'Kalender',
      KINDS: 'Nur anzeigen',
      kinds: {
        liveSession: 'Einheiten',
        calEventProf: 'Besprechungen',
        privateEvent: 'Private Termine',
        reminder: 'Erinnerungen',
        birthday: 'Geburtstage',
      },
      VENUE: 'Ort',
      IN_PERSON: 'Vor Ort',
      ONLINE: 'Online',
      SOURCE: 'Online-Format',
      RECORDED: 'Aufgezeichnetes Video',
      LIVE: 'Live-Link',
      TAGS: 'Kunden-Labels',
      NO_TAG_FOUND: 'Kein Label gefunden',
      WITH_VOUCHER: 'Mit Mehrfachkarte bezahlt',
      IN_SERIES: 'Wiederholt sich',
    },
  },
  dashboard: {
    professionalplan: {
      CALENDAR: 'Mein Kalender',
    },
  },
  modals: {
    addtagsmulti: {
      SELECTLABELS: 'Labels wählen',
    },
    filter: {
      ONLYTAGS: 'Nur mit Labels',
    },
    newsession: {
      RESERVABLE: 'Buchbar',
    },
  },
} satisfies Texts<typeof en>

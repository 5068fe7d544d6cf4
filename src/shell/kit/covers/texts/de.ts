/*
 * The German texts for choosing a cover, grouped under the keys of several areas of the
 * application, not just `covers`.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `satisfies` checks the keys against the English texts, so a key has to be changed in all
 * languages together. `__number__` is a placeholder and must not be translated; it tells pictures
 * apart that have no name.
 */
export default {
  covers: {
    NONE: 'Kein Bild, nur das Logo',
    PICTURE: 'Bild __number__',
    OWN: 'Eigenes Bild __number__',
    REMOVE: 'Eigenes Bild __number__ entfernen',
  },
  createEventFlow: {
    SESSIONIMAGE: 'Bild',
    SELECTIMG: 'Wähle ein Bild',
    SELECTIMGPLAN: 'Wähle ein Bild für dein Abo',
    SELECTIMGPRODUCT: 'Wähle ein Bild für dein Produkt',
    DESCIMG: 'Daran erkennen es deine Kunden auf einen Blick.',
    SELECTPREV: 'Fertige Bilder',
    SELECTARCH: 'Deine eigenen Bilder',
  },
  library: { activity: { cardios: { SELECT_CARDIO_IMAGE: 'Wähle ein Bild für die Aktivität' } } },
  dashboard: { clientstatus: { SEEMORE: 'Mehr anzeigen' } },
  modals: { viewrecipe: { UPLOAD: 'Hochladen' } },
  profileprof: { edit: { account: { CONFIRM: 'Bestätigen' } } },
} satisfies Texts<typeof en>

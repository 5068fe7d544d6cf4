/*
 * Holds the German wording for the video library and for the dialog that shows or edits a video.
 * The type of the English texts sets the shape that the compiler checks here, while the import
 * itself disappears at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * None of these texts has a placeholder, so each is shown as it stands. `ALL_CLIENTS` and
 * `TAGGED_CLIENTS` are the two answers to `WHO_SEES`; `NOBODY_SEES` explains the case in which the
 * second is chosen but no tag is. `TAGS` are those of the video, `CLIENT_TAGS` those of the
 * clients, and the wording has to keep them apart.
 */
export default {
  library: {
    activity: {
      videosessions: {
        INFOTEXT:
          'Kurse und Lektionen von YouTube oder Vimeo, für alle Kunden oder nur für die mit bestimmten Labels.',
        SEARCHVIDEOS: 'Videos suchen',
        CLICKHERE: 'Labels wählen',
        VISIBLE: 'Für alle Kunden sichtbar',
        ONLYCLIENTSOF: 'Nur Kunden mit',
        NOVIDEOS: 'Keine Videos vorhanden',
        FIRST: 'Füge den Link zu einem Video ein, und deine Kunden können es in ihrer App ansehen.',
      },
    },
  },
  modals: {
    viewsessions: {
      EDIT: 'Video bearbeiten',
      LINK: 'Link zum Video',
      LINK_HINT: 'Von YouTube oder Vimeo',
      LINK_INVALID: 'Das ist kein Link zu einem YouTube- oder Vimeo-Video.',
      NO_PREVIEW: 'Noch kein Video',
      PLAYER: 'Videoplayer',
      DESCRIPTION: 'Beschreibung',
      TAGS: 'Labels',
      WHO_SEES: 'Wer es sehen kann',
      ALL_CLIENTS: 'Alle Kunden',
      TAGGED_CLIENTS: 'Nur Kunden mit bestimmten Labels',
      CLIENT_TAGS: 'Kunden-Labels',
      SELECTTAGS: 'Labels wählen',
      NOBODY_SEES: 'Ohne Label sieht kein Kunde dieses Video.',
      VALSESSION: 'Das Video wurde zur Freigabe gesendet.',
      UPDATESESSION: 'Deine Änderungen am Video sind gespeichert.',
    },
    newsession: { CREATEDOKVIDEO: 'Das Video ist in deiner Bibliothek.' },
  },
  dashboard: { professionalplan: { ADDVIDEOS: 'Neues Video' } },
} satisfies Texts<typeof en>

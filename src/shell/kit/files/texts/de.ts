/*
 * Holds the German wording for choosing and uploading files, nested under the same keys as the
 * English one. Both imports are types, so loading this language doesn't load the English texts
 * with it.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * `satisfies` checks the object against a type made from the English texts, yet leaves it its own
 * type. `uploaded-too-much` and `upload-failed` are reasons that `uploadFile` rejects with.
 */
export default {
  files: {
    UPLOADING: 'Wird hochgeladen',
    CANCEL: 'Hochladen abbrechen',
    CHANGE_PICTURE: 'Bild ändern',
    CHOOSE_PICTURE: 'Bild wählen',
    ENLARGE: 'Groß anzeigen',
  },
  library: { documents: { ERROR: 'Die Datei konnte nicht hochgeladen werden' } },
  profileprof: {
    complete: {
      FORMAT10: 'Bitte wähle eine Datei mit höchstens 10 MB.',
      FORMAT20: 'Bitte wähle ein Video mit höchstens 20 MB.',
      FORMAT_GENERIC: 'Die Datei darf höchstens so groß sein: ',
    },
  },
  errors: {
    'document-too-large': 'Bitte lade eine Datei hoch, die kleiner als 30 MB ist',
    'not-a-picture':
      'Das ist kein Bild, das wir zeigen können. Bitte wähle eine JPEG-, PNG-, GIF- oder WebP-Datei.',
    'not-a-picture-or-video': 'Bitte wähle ein Bild oder ein Video.',
    'uploaded-too-much': 'Du hast so viel hochgeladen, wie an einem Tag möglich ist. Morgen geht es weiter.',
    'upload-failed':
      'Die Verbindung war zu lange unterbrochen. Wähle die Datei noch einmal, dann geht es an derselben Stelle weiter.',
  },
} satisfies Texts<typeof en>

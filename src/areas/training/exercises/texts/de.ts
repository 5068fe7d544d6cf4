/*
 * Holds the German wording for the exercise library, its filter and the dialog that shows or edits
 * an exercise. The nesting of the keys is the path by which a text is looked up, so moving a key
 * breaks its lookups. `satisfies` checks the object against the English texts at compile time, and
 * as `en` is imported only as a type, this adds no English text at run time.
 */
import type { Texts } from '@/texts'
import type en from './en'

/**
 * Names between double underscores, such as `__count__`, are placeholders and have to keep their
 * spelling in every language. `TOTALEXERCISES` and its `_plural` twin belong together: a count of
 * 1 reads "1 Übung", a count of 12 "12 Übungen". In `PHOTO` the count is the position of a photo
 * and not an amount, so it needs no plural. `CREATEXERCISE` exists twice: under `library` it
 * labels something new, under `viewexercise` it reports a finished save.
 */
export default {
  library: {
    activity: {
      exercises: {
        INFOTEXT: 'Die Übungen deines Teams und die von Quelvo, bereit für jedes Workout.',
        EXERCISELIBRARY: 'Übungsbibliothek',
        CREATEXERCISE: 'Neue Übung',
        TOTALEXERCISES: '__count__ Übung',
        TOTALEXERCISES_plural: '__count__ Übungen',
        EMPTY: 'Keine Übungen gefunden',
        ADVANCEFILTER: 'Filter öffnen',
        SEEMORE: 'Mehr anzeigen',
        CREATOR: 'Erstellt von',
        MYTAGS: 'Meine Labels',
        TOOLTIPFILTEREXERCISE: 'Ob eines der gewählten Labels genügt oder eine Übung alle haben muss.',
        ADD: '__name__ hinzufügen',
        ADDED: 'Hinzugefügt: __name__',
        PREVIEW: '__name__ ansehen',
      },
    },
  },
  dashboard: { calendar: { FILTERS: 'Filter' } },
  modals: {
    filter: { SEEEXERCISES: 'Anzeigen (__count__)' },
    viewrecipe: { CHOOSEPHOTO: 'Foto __count__ wählen' },
    viewexercise: {
      NEWEXERCISE: 'Neue Übung',
      EDIT: 'Übung bearbeiten',
      INSTRUCTIONS: 'Anleitung',
      MEDIUM: 'Darstellung',
      VIDEO: 'Video',
      PHOTOS: 'Fotos',
      NONE: 'Nur Text',
      PHOTO: 'Foto __count__',
      LINK_MISSING: 'Füge einen gültigen Link von YouTube oder Vimeo ein, oder wähle Fotos oder nur Text.',
      PLATFORM:
        'Diese Übung stammt aus der Quelvo-Bibliothek. Du kannst sie in jedem Workout verwenden, aber nicht ändern.',
      USED_IN: 'Verwendet in: __names__',
      REMEMBER: 'Diese Workouts verwenden die Übung und zeigen sie dann als gelöscht',
      CREATEXERCISE: 'Die Übung ist in deiner Bibliothek.',
      UPDATEXERCISE: 'Deine Änderungen an der Übung sind gespeichert.',
      VALEXERCISE: 'Die Übung wurde zur Freigabe gesendet.',
      VALIDATEOK: 'Die Übung ist jetzt in der Bibliothek.',
    },
  },
} satisfies Texts<typeof en>

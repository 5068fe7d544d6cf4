/**
 * German texts for commenting on an exercise. The key under `errors` is the very reason that
 * `unsent.ts` compares, so it must stay unchanged.
 */
export default {
  errors: {
    'exercise-not-in-workout': 'Diese Übung gehört nicht mehr zum Workout.',
  },
  exerciseCommentModal: {
    EDIT_TEXT: 'Dein Text ersetzt den bisherigen Kommentar.',
    EDIT_TITLE: 'Kommentar ändern?',
    EXAMPLE: 'Zum Beispiel: Im letzten Satz tat mein Knie weh',
    KEPT: 'Auf diesem Gerät gespeichert. Wird mit deinem Ergebnis gesendet.',
    MODIFY: 'Ändern',
    TITLE: 'Kommentar zur Übung',
    UNREAD: 'Neuer Kommentar',
  },
}

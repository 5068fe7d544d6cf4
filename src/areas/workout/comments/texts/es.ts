/**
 * Spanish texts for commenting on an exercise. `KEPT` promises what `unsent.ts` does: a comment
 * stays on the device and goes along with the result.
 */
export default {
  errors: {
    'exercise-not-in-workout': 'Este ejercicio ya no forma parte del entrenamiento.',
  },
  exerciseCommentModal: {
    EDIT_TEXT: 'Tu texto sustituirá al comentario actual.',
    EDIT_TITLE: '¿Modificar el comentario?',
    EXAMPLE: 'Por ejemplo: me molestó la rodilla en la última serie',
    KEPT: 'Guardado en este dispositivo. Se enviará con tu resultado.',
    MODIFY: 'Modificar',
    TITLE: 'Comentario del ejercicio',
    UNREAD: 'Comentario nuevo',
  },
}

/**
 * English texts for commenting on an exercise. The keys match those of the German and Spanish
 * texts; a new one belongs in all three.
 */
export default {
  errors: {
    'exercise-not-in-workout': 'This exercise is no longer part of the workout.',
  },
  exerciseCommentModal: {
    EDIT_TEXT: 'Your text will replace the current comment.',
    EDIT_TITLE: 'Change the comment?',
    EXAMPLE: 'For example: my knee hurt in the last set',
    KEPT: 'Kept on this device. It will be sent with your result.',
    MODIFY: 'Change',
    TITLE: 'Comment on the exercise',
    UNREAD: 'New comment',
  },
}

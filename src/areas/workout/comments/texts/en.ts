export default {
  errors: {
    'exercise-not-in-workout': 'This exercise is no longer part of the workout.',
  },
  exerciseCommentModal: {
    EDIT_TEXT: 'Your text takes the place of the comment that is there now.',
    EDIT_TITLE: 'Change the comment?',
    EXAMPLE: 'For example: my knee hurt in the last set',
    KEPT: 'Kept on this device. It will be sent with your result.',
    MODIFY: 'Change',
    TITLE: 'Comment on the exercise',
    UNREAD: 'New comment',
  },
}

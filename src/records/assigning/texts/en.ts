/**
 * English words for the kinds handed out, whose shape the other languages follow.
 */
export default {
  clients: {
    groups: { WORKOUT: 'Workout', PROGRAM: 'Programme', DOCUMENT: 'Document', FORM: 'Questionnaire' },
  },
  library: { nutrition: { nutritionplans: { TITLE: 'Nutrition plan' } } },
  modals: { newtask: { CARDIO: 'Cardio' } },
}

/**
 * English wording for the client's own plans and day record, with the same keys as the German and
 * Spanish texts. `TICK` promises that a finished day can still be changed, so it must agree with
 * how the form behaves.
 */
export default {
  nutriview: {
    own: {
      NO_PLAN: 'No nutrition plan yet',
      NO_PLAN_TEXT: 'As soon as your coach shares one with you, you’ll find it here.',
      YOUR_PLANS: 'Your plans',
      TODAY: 'Your plan for today',
      NOTHING_TODAY: 'Nothing is planned for today',
      NOTHING_TODAY_TEXT: 'You can still record what you eat, using any of your plans.',
      RECORD_BY: 'Plan you’re recording',
      TODAY_RECORDED: 'Recorded for today',
      RECORD: 'Record the day',
      SEE_DAY: 'View the day',
      CORRECT: 'Edit the day',
      TICK: 'Tick what you have eaten. You can still change it after finishing.',
      ADD_EXTRA: 'Add a food',
      FINISH: 'Finish the day',
      SAVED: 'Day recorded',
      SAVED_TEXT: 'Your coach can see it now.',
    },
  },
}

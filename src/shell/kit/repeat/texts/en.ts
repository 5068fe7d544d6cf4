/**
 * English texts for repeating something on several days, with labels, hints, errors and summaries.
 * The German and Spanish texts are checked against the type of this object, so a key that is added
 * or renamed here has to be changed there too.
 */
export default {
  modals: {
    repeattask: {
      REPEAT: 'Repeat?',
      EVERY_DAY: 'Every day',
      REPEATDAYS: 'On these days',
      TODATE: 'Until',
      ENDS: 'Ends',
      AFTER_WEEKS: 'After a number of weeks',
      ON_A_DATE: 'On a date',
      EVERY: 'Every',
      FOR: 'For',
      WEEKS: 'week',
      WEEKS_plural: 'weeks',
      DAY_LEFT_OUT: 'That day isn’t included.',
      INVALID_UNTIL: 'Choose a day after the start, within the next two years.',
      NO_DATES: 'None of the chosen weekdays comes before this date.',
      SUMMARY: '__dates__ dates, the last on __last__.',
      SUMMARY_WITH_FIRST: '__dates__ dates, __first__ included, the last on __last__.',
    },
    newevent: {
      NODAYS: 'Choose at least one weekday.',
    },
    newitemcommunity: {
      SELECTDATE: 'Choose a date.',
    },
  },
}

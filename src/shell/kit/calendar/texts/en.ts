/**
 * The calendar's English texts, whose type the German and Spanish ones are checked against, so a
 * key changed here concerns those too.
 */
export default {
  dashboard: { calendar: { ALLDAY: 'All day' }, nexttasks: { ALLDAY: 'All day' } },
  generalwords: { VIEW: 'View' },
  library: { createprogram: { WEEK: 'Week', DAY: 'Day', LIST: 'List' } },
  profileprof: { edit: { MONTH: 'Month' } },
  kit: {
    calendar: {
      TODAY: 'Today',
      PREVIOUS: 'Earlier',
      NEXT: 'Later',
      CHOOSE_MONTH: 'Go to another month',
      MORE: 'Show __count__ more',
      EMPTY: 'Nothing is planned for this month.',
      TIMED: 'With a time',
    },
  },
}

export default {
  kit: {
    calendar: {
      TODAY: 'Today',
      PREVIOUS: 'Earlier',
      NEXT: 'Later',
      VIEW: 'View',
      MONTH: 'Month',
      WEEK: 'Week',
      DAY: 'Day',
      LIST: 'List',
      ALL_DAY: 'All day',
      MORE: 'Show __count__ more',
      EMPTY: 'Nothing is planned for this month.',
    },
  },
}

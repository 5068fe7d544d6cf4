export default {
  kit: {
    days: {
      PATTERN: 'dd/mm/yyyy',
      OPEN: 'Choose from the calendar',
      UNREADABLE: 'Write the day, month and year, such as 05/01/2025.',
      TOO_EARLY: 'Choose a day from __day__ on.',
      TOO_LATE: 'Choose a day up to __day__.',
      CHOOSE_RANGE: 'Choose the days',
      ALL_DATES: 'All dates',
      PICK_FIRST: 'Pick the first day.',
      PICK_LAST: 'Now pick the last day.',
      PREVIOUS_MONTH: 'Previous month',
      NEXT_MONTH: 'Next month',
      MONTH: 'Month',
      YEAR: 'Year',
      ZONE: 'Times are those of __zone__, not of your device.',
      DEVICE_ZONE: 'Times are those of your device (__zone__), not of the studio (__studio__).',
    },
  },
}

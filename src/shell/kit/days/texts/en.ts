/**
 * The English texts for choosing days and naming time zones, which also set the keys for the
 * translations. The example 05/01/2025 means 5 January, as `readDay` takes the day first. Both
 * limits include the day they name.
 */
export default {
  kit: {
    days: {
      PATTERN: 'dd/mm/yyyy',
      OPEN: 'Choose from the calendar',
      UNREADABLE: 'Enter day, month and year, for example 05/01/2025.',
      TOO_EARLY: 'Choose __day__ or a later day.',
      TOO_LATE: 'Choose __day__ or an earlier day.',
      CHOOSE_RANGE: 'Choose the days',
      ALL_DATES: 'All dates',
      PICK_FIRST: 'Pick the first day.',
      PICK_LAST: 'Now pick the last day.',
      PREVIOUS_MONTH: 'Previous month',
      NEXT_MONTH: 'Next month',
      MONTH: 'Month',
      YEAR: 'Year',
      ZONE: 'Times are in the __zone__ time zone, not your device’s.',
      DEVICE_ZONE: 'Times are in your device’s time zone (__zone__), not the studio’s (__studio__).',
    },
  },
}

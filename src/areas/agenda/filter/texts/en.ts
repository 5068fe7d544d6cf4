/**
 * Holds the English wording of the agenda's filter, and is also the model for its translations:
 * they are checked against `typeof en`, so adding, renaming or removing a key here changes what
 * they have to match. The keys under `kinds` are identifiers of the code, not wording.
 */
export default {
  agenda: {
    filter: {
      CALENDARS: 'Calendars',
      KINDS: 'Show only',
      kinds: {
        liveSession: 'Sessions',
        calEventProf: 'Meetings',
        privateEvent: 'Private events',
        reminder: 'Reminders',
        birthday: 'Birthdays',
      },
      VENUE: 'Location',
      IN_PERSON: 'In person',
      ONLINE: 'Online',
      SOURCE: 'Online format',
      RECORDED: 'Recorded video',
      LIVE: 'Live link',
      TAGS: 'Client tags',
      NO_TAG_FOUND: 'No tag found',
      WITH_VOUCHER: 'Paid with a voucher',
      IN_SERIES: 'Repeats',
    },
  },
  dashboard: {
    professionalplan: {
      CALENDAR: 'My calendar',
    },
  },
  modals: {
    addtagsmulti: {
      SELECTLABELS: 'Choose tags',
    },
    filter: {
      ONLYTAGS: 'Only with tags',
    },
    newsession: {
      RESERVABLE: 'Bookable',
    },
  },
}

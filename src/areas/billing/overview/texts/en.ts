/**
 * English wording for a payments overview, whose type the German and Spanish texts are checked
 * against. A key renamed here has to be renamed there too, with the same capitals.
 */
export default {
  payments: {
    general: {
      TEXTINTRO: 'What your clients have paid, and what is still to come.',
      GLOBALSTATE: 'Payment status',
      PAYED: 'Paid',
      Failed: 'Failed',
      RECEIPTS: 'Receipts',
      YESTERDAY: 'Yesterday',
      LASTMONDAY: 'This week',
      LASTFIRSTOFMONTH: 'This month',
      LASTTRIMESTER: 'This quarter',
      LASTFIRSTJANUARY: 'This year',
      LAST7DAYS: 'Last 7 days',
      LAST30DAYS: 'Last 30 days',
      LAST90DAYS: 'Last 90 days',
      LASTYEAR: 'Last 12 months',
      ALL: 'All time',
      FUTURE: 'From today',
    },
  },
}

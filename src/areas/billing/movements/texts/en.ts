export default {
  payments: {
    general: {
      MOVEMENTS: 'Movements',
      NET: 'Net',
      COMISION: 'Fee',
      TYPE: 'Type',
      DESCRIPTION: 'Description',
      SEARCH: 'Search',
      SEARCHBYIMPORT: 'Search by amount',
      NOMOVEMENTS: 'No movements to show.',
      NORESULTS: 'Nothing was found.',
    },
  },
}

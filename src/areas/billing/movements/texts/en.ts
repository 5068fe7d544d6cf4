/**
 * English texts for the list of payment movements, and the shape for German and Spanish.
 */
export default {
  payments: {
    general: {
      MOVEMENTS: 'Transactions',
      NET: 'Net',
      COMISION: 'Fee',
      TYPE: 'Type',
      DESCRIPTION: 'Description',
      SEARCH: 'Search',
      SEARCHBYIMPORT: 'Search by amount',
      NOMOVEMENTS: 'No transactions to show.',
      NORESULTS: 'Nothing was found.',
    },
  },
}

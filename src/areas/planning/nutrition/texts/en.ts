/**
 * Holds the English texts for nutrition days on the calendar. The question before deleting a
 * repeating plan takes its title, explanation and "Only this day" button from `planification`, but
 * its series button from `viewevent`, so these have to read well together.
 */
export default {
  nutriview: { PENDING: 'Nutrition pending' },
  modals: { viewevent: { DELETESERIE: 'Delete the series' } },
  clients: {
    clientside: {
      nutrition: {
        VISIBLE: 'Visible to the client',
        NOVISIBLE: 'Hidden from the client',
      },
      planification: {
        NEWNUTRIPLANASIGNEDTITLE: 'Plan added',
        NEWNUTRIPLANASIGNEDTEXT: 'The nutrition plan is on the calendar.',
        NEWNUTRIPLANHIDDEN:
          'The plan is on the calendar, but hidden from the client. You can make it visible under “Nutrition”.',
        DELETEPLANEPEATNUTRI: 'This plan repeats',
        DELETEPLANREPEATNUTRITEXT:
          'Delete only this day, or the whole series from today on? Days already recorded are kept.',
        DELETEPLANNUTRI: 'Only this day',
      },
    },
  },
}

/**
 * Holds the German texts for nutrition days on the calendar. The question about a repeating plan
 * is put together from four of them: title, explanation and the two buttons, one of which lies
 * under `viewevent`. The explanation promises that recorded days are kept.
 */
export default {
  nutriview: { PENDING: 'Ernährung ausstehend' },
  modals: { viewevent: { DELETESERIE: 'Serie löschen' } },
  clients: {
    clientside: {
      nutrition: {
        VISIBLE: 'In der App sichtbar',
        NOVISIBLE: 'In der App ausgeblendet',
      },
      planification: {
        NEWNUTRIPLANASIGNEDTITLE: 'Plan hinzugefügt',
        NEWNUTRIPLANASIGNEDTEXT: 'Der Ernährungsplan steht im Kalender.',
        NEWNUTRIPLANHIDDEN:
          'Der Plan steht im Kalender, ist in der App aber ausgeblendet. Unter „Ernährung“ kannst du ihn sichtbar machen.',
        DELETEPLANEPEATNUTRI: 'Dieser Plan wiederholt sich',
        DELETEPLANREPEATNUTRITEXT:
          'Nur diesen Tag löschen oder die ganze Serie ab heute? Eingetragene Tage bleiben erhalten.',
        DELETEPLANNUTRI: 'Nur diesen Tag',
      },
    },
  },
}

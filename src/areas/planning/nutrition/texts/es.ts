/**
 * Holds the Spanish texts for nutrition days on the calendar. The two answers to the question
 * about a repeating plan, "Solo este día" and "Eliminar la serie", lie in different branches but
 * appear side by side, below an explanation that names both choices.
 */
export default {
  nutriview: { PENDING: 'Nutrición pendiente' },
  modals: { viewevent: { DELETESERIE: 'Eliminar la serie' } },
  clients: {
    clientside: {
      nutrition: {
        VISIBLE: 'Visible para el cliente',
        NOVISIBLE: 'Oculto para el cliente',
      },
      planification: {
        NEWNUTRIPLANASIGNEDTITLE: 'Plan añadido',
        NEWNUTRIPLANASIGNEDTEXT: 'El plan de nutrición ya está en el calendario.',
        NEWNUTRIPLANHIDDEN:
          'El plan está en el calendario, pero oculto para el cliente. Puedes hacerlo visible en «Nutrición».',
        DELETEPLANEPEATNUTRI: 'Este plan se repite',
        DELETEPLANREPEATNUTRITEXT:
          '¿Eliminar solo este día o toda la serie a partir de hoy? Los días registrados se conservan.',
        DELETEPLANNUTRI: 'Solo este día',
      },
    },
  },
}

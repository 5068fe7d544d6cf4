import type { Demo } from '@backend/demo'

/** The campaign is in Spanish only, like the academy that it announces. */
export function fillCampaigns({ store, newId, day, rootUrl }: Demo): void {
  store.Campaigns.insert({
    _id: newId(),
    type: 'banner',
    endDate: day(60),
    routes: ['dashboardProfessional'],
    title: { es: 'Novedad en la academia' },
    text: {
      es: 'Conserva a tus clientes más tiempo: <strong>tres lecciones breves</strong> que puedes aplicar mañana.',
    },
    button: { es: 'Échale un vistazo' },
    linkbutton: { es: `${rootUrl}/academy-home` },
  })
}

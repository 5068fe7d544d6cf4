import type { Demo } from '@backend/demo'

export function fillCampaigns({ store, newId, day, rootUrl }: Demo): void {
  const address = `${rootUrl}/academy-home`
  store.Campaigns.insert({
    _id: newId(),
    type: 'banner',
    endDate: day(60),
    routes: ['dashboardProfessional'],
    title: {
      en: 'New in the academy',
      es: 'Novedad en la academia',
      de: 'Neu in der Akademie',
    },
    text: {
      en: 'Keep your clients for longer: <strong>three short lessons</strong> that you can use tomorrow.',
      es: 'Conserva a tus clientes más tiempo: <strong>tres lecciones breves</strong> que puedes aplicar mañana.',
      de: 'Halte deine Kunden länger: <strong>drei kurze Lektionen</strong>, die du morgen anwenden kannst.',
    },
    button: { en: 'Have a look', es: 'Échale un vistazo', de: 'Ansehen' },
    linkbutton: { en: address, es: address, de: address },
  })
}

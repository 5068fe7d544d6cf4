/*
 * Gives demo clients allergies, injuries, questionnaire answers and a training mode, taken in turn
 * from three fixed lists. The lists have 7, 5 and 4 entries, so a combination comes back only
 * after 140 places.
 */
import type { Demo } from '@backend/demo'

const allergies = [['Dairy', 'Nuts', 'Kiwi'], [], ['Gluten'], [], [], ['Shellfish', 'Mollusk'], []]

const injuries = [
  'Esguince del tobillo izquierdo hace dos años. Sin molestias, pero evitamos los saltos a una pierna.',
  '',
  '',
  'Lower back gets stiff after long days at the desk.',
  'Rechte Schulter: kein Drücken über Kopf mit der Langhantel.',
]

const modes = ['hybrid', 'presential', 'remote', 'presential']

/** What those who have signed up have told about their health. */
export function fillProfiles({ store }: Demo): void {
  store.Clients.all().forEach(({ _id, subscriptionData }, place) => {
    // A skipped client still uses up a place, so the others keep their values: place 5 gets
    // allergies[5], injuries[0] and modes[1].
    if (subscriptionData.pendingInvitation) return
    const injury = injuries[place % injuries.length]
    store.Clients.update(_id, {
      'personalData.allergies': allergies[place % allergies.length],
      'personalData.injuries': injury,
      // The fifth question asks about bones and joints.
      'personalData.parQ': Array.from({ length: 7 }, (_, question) =>
        injury && question === 4 ? 'si' : 'no',
      ),
      'subscriptionData.mode': modes[place % modes.length],
    })
  })
}

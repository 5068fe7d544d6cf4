import { mayEditClientInfo, refuse } from '@/records'
import { activityOf } from '@/records/nutrition'
import { bodyMeasure, ownClient, staffWho } from '@backend/access'
import { is, method } from '@backend/engine'

export const clinicalData = {
  /**
   * The weight is not among these fields: a new weight is saved as a check. Allergies stay as they are if they are
   * left out.
   */
  updateClinicalData: method({
    who: staffWho(mayEditClientInfo),
    args: [
      is.object({
        clientId: ownClient,
        gender: is.oneOf(['', 'female', 'male']),
        height: bodyMeasure('height'),
        allergies: is.optional(is.list(is.text(200), 50)),
        injuries: is.text(5000),
        activityFactor: is.transformed(is.filled(30), (code) =>
          activityOf(code) ? code : refuse('invalid-argument'),
        ),
      }),
    ],
    run(
      { store, refuseIfChangedSince: expectHeard },
      { clientId: client, gender, height, allergies, injuries, activityFactor },
    ) {
      expectHeard(client)
      store.Clients.update(client._id, {
        'evolution.height': height ?? refuse('invalid-argument'),
        'personalData.gender': gender,
        'personalData.injuries': injuries,
        'personalData.activityFactor': activityFactor,
        ...(allergies && { 'personalData.allergies': allergies }),
      })
    },
  }),
}

import { isActiveClient } from '@/records'
import type { SampleClient } from '@/records/dashboard'
import { ownProfile, teamLeader } from '@backend/access'
import { is, method, query } from '@backend/engine'
import { markStep } from './marking'
import { addSampleClients } from './sampleClients'

export const firstSteps = {
  updateVerticalSteps: method({ who: teamLeader, args: [is.text(50)], run: markStep }),

  closeAnimationSteps: method({
    who: teamLeader,
    args: [],
    run: ({ store, team }) => store.Professionals.update(team, { 'demoSteps.animationSteps': 0 }),
  }),

  /** Once: samples that he has deleted do not come back. */
  demoClients: method({
    who: teamLeader,
    args: [ownProfile],
    run(context, professional) {
      if (professional.demoSteps?.sampleClientId) return
      const sampleClientId = addSampleClients(context, professional)
      context.store.Professionals.update(professional._id, { 'demoSteps.sampleClientId': sampleClientId })
    },
  }),

  /** The sample client as whom he can sign in. */
  getIfHasClientDemoReal: query({
    who: teamLeader,
    args: [ownProfile],
    run({ store }, { demoSteps }): SampleClient | null {
      const client = store.Clients.get(demoSteps?.sampleClientId)
      if (!client || !isActiveClient(client)) return null
      return { _id: client._id, personalData: { email: client.personalData.email } }
    },
  }),
}

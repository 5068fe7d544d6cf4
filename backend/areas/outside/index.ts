import { refuse } from '@/records'
import { crmProfileOf } from '@/records/outside'
import { anybody, Attempts, numberOfClients, staff, teamLeader } from '@backend/access'
import { is, method, minuteMs, query } from '@backend/engine'
import { mailMessage } from './notices'

/** A limit for each professional, since the CRM limits the number of requests. */
const synchronisations = new Attempts(30, minuteMs)

export const outside = {
  mailMessage,

  /** The outside services that pages load and report to. */
  outsideServices: query({ who: anybody, args: [], run: ({ settings }) => settings.outside.open }),

  /** The number of the team's clients, by which the outside services group professionals. */
  'professional.numberOfClients': query({
    who: staff,
    args: [],
    run: (context) => numberOfClients(context, context.team),
  }),

  /** Brings the caller's profile in the CRM up to date. */
  integrationHubspot: method({
    who: teamLeader,
    args: [is.id],
    run(context, professionalId) {
      const { professional, dispatch, now } = context
      if (professionalId !== professional._id) refuse('not-allowed')
      synchronisations.use(professionalId, now)
      const subscriptionData = {
        ...professional.subscriptionData,
        numberOfClients: numberOfClients(context, professionalId),
      }
      dispatch({ to: 'crm', profile: crmProfileOf({ ...professional, subscriptionData }) })
    },
  }),
}

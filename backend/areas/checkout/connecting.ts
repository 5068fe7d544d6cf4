import { refuse } from '@/records'
import { digest, randomId } from '@/store'
import { teamLeader } from '@backend/access'
import { markStep } from '@backend/areas/dashboard/firstSteps/marking'
import { dayMs, is, job, method, type Context } from '@backend/engine'
import { paymentProvider } from '@backend/outside/payments'
import { trackForTeam, TRACKING_SERVER } from '@backend/outside/tracking'

const paymentReviewEnds = job({
  run: ({ store }, professionalId: string) =>
    store.Professionals.update(professionalId, { 'paymentsData.disabled': false }),
})

/** A professional opens a payment account on the provider's pages, which lead him back with a code for it. */
export const connecting = {
  paymentReviewEnds,

  /**
   * Creates the text that the provider has to return with the professional. Without it a forged link could connect a
   * stranger's account with him.
   */
  createStripeConnectState: method({
    who: teamLeader,
    args: [],
    secret: true,
    run({ backendOnly: hidden, professional: { _id }, now }) {
      const state = randomId()
      hidden.ConnectStates.remove(_id)
      hidden.ConnectStates.insert({ _id, hash: digest(state), until: new Date(now.getTime() + dayMs) })
      return state
    },
  }),

  stripeConnectAccount: method({
    who: teamLeader,
    args: [is.object({ code: is.secret(200), state: is.secret(200) })],
    run(context, { code, state }) {
      const { backendOnly: hidden, professional, now } = context
      const asked = hidden.ConnectStates.get(professional._id)
      if (asked?.hash !== digest(state) || asked.until < now) refuse('invalid-connect-link')
      // An account that is connected can't be replaced: it holds the professional's plans and his clients'
      // subscriptions.
      if (professional.paymentsData?.stripe_user_id) refuse('already-connected')
      hidden.ConnectStates.remove(professional._id)
      connectAccount(context, professional._id, code)
      markStep(context, 'viewPayments')
      trackForTeam(context, professional._id, TRACKING_SERVER.payments.PRO_Stripe_conected_A)
    },
  }),
}

export function connectAccount(context: Context, professionalId: string, code: string): void {
  const provider = paymentProvider(context)
  const account = provider.account(provider.exchangeCode(code))
  const disabled = account.reviewedAt() > context.now
  context.store.Professionals.update(professionalId, {
    paymentsData: {
      maxActiveClients: -1,
      ...context.store.Professionals.get(professionalId)?.paymentsData,
      stripe_user_id: account.id,
      disabled,
      stripeTax: account
        .taxRates()
        .map(({ id, display_name, percentage }) => ({ stripe_taxRate: id, name: display_name, percentage })),
    },
  })
  if (disabled) context.schedule(paymentReviewEnds, professionalId, account.reviewedAt(), professionalId)
}

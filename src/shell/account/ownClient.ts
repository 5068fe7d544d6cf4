import { computed, watchEffect } from 'vue'
import { useRouter } from 'vue-router'
import { offersToClients, type Client, type ClientAppOption } from '@/records'
import { forgetUnsaved } from '@/shell/kit'
import { caller, Clients, currentUser } from '@/shell/live'
import { ownProfessional } from './account'

/**
 * The signed-in client. During the log-out the page is drawn once more, so the last known record remains until then.
 */
export const useOwnClient = () => computed<Client>((before) => caller().client ?? before!)

/**
 * The signed-in client's records with other professionals where a paid plan is still running or about to begin. The
 * client can't open those professionals' pages, but still pays them.
 */
export function plansElsewhere(): Client[] {
  const { user, client: present } = caller()
  return Clients.find({ userId: user?._id, 'subscriptionData.archived': { $ne: true } }).filter(
    ({ _id, subscriptionData: { stripeSubscription, ended_at, nextPlan } }) =>
      _id !== present?._id && ((stripeSubscription && !ended_at) || nextPlan),
  )
}

/** The id of the signed-in account, for publications that need it as an argument. */
export const ownUserId = () => currentUser()!._id

/**
 * Leads clients to their home page if their professional has hidden the section of this page. While `isEntering` is
 * true, they stay, so that nothing they are typing is lost.
 */
export function leaveUnlessOffered(option: ClientAppOption, isEntering = () => false): void {
  const router = useRouter()
  watchEffect(() => {
    if (offersToClients(ownProfessional(), option) || isEntering()) return
    forgetUnsaved()
    void router.replace({ name: 'dashboardClient' })
  })
}

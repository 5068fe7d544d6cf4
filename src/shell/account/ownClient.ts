import { computed, watchEffect } from 'vue'
import { useRouter } from 'vue-router'
import { offersToClients, type Client, type ClientAppOption } from '@/records'
import { caller, Clients, currentUser } from '@/shell/live'
import { ownProfessional } from './account'

/** The signed-in client. His page is drawn once more while he signs out, and keeps him until it has gone. */
export const useOwnClient = () => computed<Client>((before) => caller().client ?? before!)

/** His records with other professionals whose plans go on: their pages are closed to him, and he pays them all the same. */
export function plansElsewhere(): Client[] {
  const { user, client: present } = caller()
  return Clients.find({ userId: user?._id, 'subscriptionData.archived': { $ne: true } }).filter(
    ({ _id, subscriptionData: { stripeSubscription, ended_at, nextPlan } }) =>
      _id !== present?._id && ((stripeSubscription && !ended_at) || nextPlan),
  )
}

/** For the publications that are asked with the account's id. */
export const ownUserId = () => currentUser()!._id

/** For a page of a section that can be hidden: a link to it leads home, but nobody is led away from what he `isEntering`. */
export function leaveUnlessOffered(option: ClientAppOption, isEntering = () => false): void {
  const router = useRouter()
  watchEffect(
    () =>
      offersToClients(ownProfessional(), option) ||
      isEntering() ||
      router.replace({ name: 'dashboardClient' }),
  )
}

import { computed, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { filledSignUp } from '@/areas/signUp'
import { Session } from '@/realtime'
import type { Offer } from '@/records/signUp'
import { isNewcomer } from '@/shell/account/account'
import { API_PROFESSIONAL } from '@/shell/api/professional'
import { toastFailuresOf, useQuestion } from '@/shell/kit'
import { Clients, connection, currentUser, replicas, useSubscription } from '@/shell/live'

const kinds = {
  product: { publication: 'subscriptionPlansById', collection: 'SubscriptionPlans' },
  addon: { publication: 'addonById', collection: 'Addons' },
} as const

/** The plan or product that the address names, and who sells it. Leads away users who have nothing to pay here. */
export function useOffer(parameter: keyof typeof kinds) {
  const [route, router] = [useRoute(), useRouter()]
  const { publication, collection } = kinds[parameter]
  const params = { subdomain: String(route.params.subdomain) }
  const id = computed(() => [route.query[parameter]].flat()[0] || undefined)

  const sellers = useSubscription(() => ['exposedProfessionalBySubdomain', params.subdomain])
  const offers = useSubscription(() => (id.value ? [publication, id.value] : undefined))
  const owner = useQuestion(() => API_PROFESSIONAL.getPublicProfessionalBySubdomain(params.subdomain))
  toastFailuresOf(owner)
  const seller = computed(() =>
    sellers.page('Professionals').find(({ _id }) => _id === owner.answer.value?._id),
  )
  const offer = computed(() => {
    const found = replicas[collection].get(id.value) as Offer | undefined
    return found && found.team === seller.value?._id ? found : undefined
  })

  useSubscription(() => {
    const user = currentUser()
    return user && ['clientProfileByUserIdBasic', user._id]
  })
  /**
   * The signed-in client's latest plan and product from this seller, even if the client trains with another
   * professional now.
   */
  const lastBought = computed(() => {
    const [user, team] = [currentUser(), seller.value]
    const mine = { userId: user?._id, 'subscriptionData.professionalId': team?._id }
    return user && team ? Clients.findOne(mine)?.subscriptionData : undefined
  })

  /** The sign-up form at the address that the buyer's link opened, with the invitation and all that it offers. */
  function formBefore() {
    const { back } = router.options.history.state
    const before = typeof back === 'string' ? router.resolve(back) : undefined
    return before?.name === 'checkout' && before.params.subdomain === params.subdomain ? before : undefined
  }

  const { name: page } = route
  const hasArrived = () =>
    connection.settled.value && owner.ready.value && !sellers.loading.value && !offers.loading.value
  const isStranger = () => !currentUser() || isNewcomer()
  /** Whether the user may pay here. Before that, nothing of the payment begins: its calls would cover the next page. */
  const isOpen = ref(false)
  watch(
    () => route.name === page && hasArrived() && `${isStranger()} ${offer.value?._id}`,
    (arrived) => {
      if (!arrived) return
      if (!currentUser() && route.query.login) {
        // The link offers something to an existing client, who has to log in first.
        Session.set('routeWhenLogin', route.fullPath)
        void router.replace({ name: 'loginClientsPexo', state: { email: history.state.email } })
      } else if (isStranger() && !filledSignUp()) {
        void router.replace(formBefore() ?? { name: 'checkout', params, query: { [parameter]: id.value } })
      } else if (!offer.value) void router.replace({ name: 'errorLinkProduct' })
      else isOpen.value = true
    },
    { immediate: true, flush: 'post' },
  )

  return { seller, offer: computed(() => (isOpen.value ? offer.value : undefined)), lastBought, params }
}

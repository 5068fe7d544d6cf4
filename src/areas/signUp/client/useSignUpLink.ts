import { computed, nextTick, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { Session } from '@/realtime'
import { emailOfLink, type Professional } from '@/records'
import type { Offer } from '@/records/signUp'
import { isNewcomer } from '@/shell/account/account'
import { API_PROFESSIONAL } from '@/shell/api/professional'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { toast, useQuestion } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, connection, currentUser, qvCall, replicas, useSubscription } from '@/shell/live'
import { showNotFoundPage } from '@/shell/pages/notFound'
import { analyticsTrack } from '@/shell/tracking'
import { forgetSignUp } from '../checkoutSession'
import { TRACKING_EVENTS } from '../tracking'
import { checkoutOf, kindOfLink, readLink } from './link'

/** Loads what a sign-up link names, and leads the visitor away if the link is broken or not meant for him. */
export function useSignUpLink() {
  const [route, router] = [useRoute(), useRouter()]
  const link = readLink(route.query, route.hash)
  const subdomain = String(route.params.subdomain)
  forgetSignUp()

  const lookUp = useQuestion(() => API_PROFESSIONAL.getPublicProfessionalBySubdomain(subdomain))
  const professional = lookUp.answer
  const named = (value: string | undefined) => professional.value && value
  const invited = useQuestion(
    () => (link.key && link.email ? professional.value?._id : undefined),
    async (professionalId) => {
      await qvCall('showSignUpKey', link.key)
      return qvCall('clientByEmail', link.email!, professionalId)
    },
  )
  const plans = useSubscription(() =>
    named(link.planId) ? ['subscriptionPlansById', link.planId!] : undefined,
  )
  const addons = useSubscription(() => (named(link.addon) ? ['addonById', link.addon!] : undefined))

  const campaignIsActive = useQuestion(
    () => link.mgmCampaign || undefined,
    API_REFERAL_CAMPAIGN.isCampaignActive,
  )

  const offerIn = (collection: 'SubscriptionPlans' | 'Addons', id: string | undefined) =>
    computed(() => {
      const offer = replicas[collection].get(id) as Offer | undefined
      return offer?.team === professional.value?._id ? offer : undefined
    })
  const [plan, addon] = [offerIn('SubscriptionPlans', link.planId), offerIn('Addons', link.addon)]

  const lacksOffer = () => (link.planId ? !plan.value : !!link.addon && !addon.value)

  const isOpen = ref(false)
  const hasArrived = () =>
    connection.settled.value && [invited, plans, addons].every(({ loading }) => !loading.value)

  const hasRecord = () => Boolean(caller().client ?? caller().professional)
  watch(hasRecord, (has) => has && goOn(), { immediate: true })
  watch(campaignIsActive.answer, (isActive) => isActive === false && router.replace({ name: 'mgm-disabled' }))
  watch(lookUp.ready, () => professional.value || showNotFoundPage())
  watch(
    () => hasArrived() && (!currentUser() || isNewcomer()) && professional.value,
    (found) => found && open(found),
    { flush: 'post' },
  )
  // If the offer is deleted while the visitor is filling in the form, he is told at once.
  watch(
    () => isOpen.value && hasArrived() && professional.value && lacksOffer(),
    async (isGone) => {
      if (!isGone) return
      // The form goes first. Otherwise the visitor would be asked whether to leave what can't be finished any more.
      isOpen.value = false
      await nextTick()
      await router.replace({ name: 'errorLinkProduct' })
    },
    { flush: 'post' },
  )

  /**
   * Somebody who is signed in can't sign up. A client is led to the payment if the offer is his own professional's,
   * and the link doesn't invite another person. Everybody else gets to the home page, and is told why.
   */
  async function goOn() {
    const own = caller().client?.subscriptionData.professionalId
    const named = await API_PROFESSIONAL.getPublicProfessionalBySubdomain(subdomain).catch(console.error)
    const isOwn = !!named && named._id === own && !invitesAnother()
    await router.replace((isOwn && checkoutOf(link, subdomain)) || { name: 'home' })
    if (named && !isOwn) toast(t('singupform.MULTI_ACCOUNT.SIGNED_IN'))
  }

  /** True if the link invites another person, who would pay here for the plan of the client who is signed in. */
  function invitesAnother(): boolean {
    const { user, client } = caller()
    const { email, originURL } = client?.personalData ?? {}
    // The client may have changed her address since she signed up by this link.
    const own = [user?.emails[0]?.address, email, emailOfLink(originURL)]
    return link.email !== undefined && !own.includes(link.email)
  }

  async function open({ _id }: Professional) {
    Session.clear('paymentsData')
    qvCall('professional.getPaymentsInfoById', _id).then(
      (info) => Session.set('paymentsData', info?.paymentsData),
      console.error,
    )
    analyticsTrack(TRACKING_EVENTS.register.CLI_REGISTER_S, { [kindOfLink(link)]: true })
    if (link.tags.length > 0) Session.set('clientSignUpTags', link.tags)
    Session.set('product', plan.value)
    if (lacksOffer() || !(await hasFirstTag(_id))) await router.replace({ name: 'errorLinkProduct' })
    else isOpen.value = true
  }

  async function hasFirstTag(_profId: string): Promise<boolean> {
    const [_tagName] = link.tags
    if (!_tagName?.trim()) return true
    return qvCall('getTagsByName', { _tagName, _type: 'client', _profId }).then(Boolean, () => false)
  }

  return { link, lookUp, professional, plan, addon, prefilled: invited.answer, isOpen }
}

/*
 * Gathers what the bars need to know about the signed-in person and the client in the route.
 * `useMenu` combines a snapshot from `viewer` with the answers of up to three subscriptions, and
 * hands both to `menuFor`, which yields the entries to show. The results are computed values, so
 * they follow changes of route, account and answers. The composables that call `useRoute` belong
 * in a component's setup, because it relies on injection.
 */
import { computed, type ComputedRef } from 'vue'
import { useRoute } from 'vue-router'
import { Session } from '@/realtime'
import {
  asWritten,
  chatWithAll,
  formatCurrency,
  isActiveClient,
  mayAccessPayments,
  mayUseClientFiles,
  offersToClients,
  type Client,
} from '@/records'
import { REFERRAL_REWARDS } from '@/records/referrals'
import { isQuelvoDemoAccount, ownProfessional } from '@/shell/account/account'
import { caller, Clients, isProfessional, useSubscription } from '@/shell/live'
import { imageLink } from '@/shell/account/pictures'
import { checkIfPaymentsAreEnabledHelper } from '@/shell/account/payments'
import { isSpanishProfessional } from '@/shell/account/roles'
import { isLargeScreen, isNarrowerThan, screenWidth } from '@/shell/device/screen'
import { getCurrency } from '@/shell/words/money'
import { menuFor, type SeenItem, type Viewer } from './menu'
import { menus, type MenuName } from './menus'
import { sectionOf } from './place'

/**
 * Declaration merging adds the key to the session's own interface. This affects types only and
 * creates no value at run time.
 */
declare module '@/realtime/session' {
  interface SessionKeys {
    /** True once the professional has seen the reward for recommending the platform. */
    referralNotification: boolean
  }
}

Session.keep('referralNotification')

/** The client whose pages are open. */
export function useRouteClient(): ComputedRef<Client | undefined> {
  const route = useRoute()
  // The parameter is read inside the computed value, so moving from one client's page to another's
  // looks the client up again.
  return computed(() => Clients.get(String(route.params.clientId)))
}

/** Whether the page shows the phone's bars on a tablet too: the payments pages need the width. */
export function useTabletAsPhone(): ComputedRef<boolean> {
  const route = useRoute()
  // The help page is decided by its own width limit before the section is considered. Any other
  // page must belong to the payments section and be on a screen that isn't large.
  return computed(() =>
    route.name === 'paymentsHelp'
      ? isNarrowerThan(screenWidth.DESKTOPLARGE)
      : sectionOf(route) === 'payments' && !isLargeScreen(),
  )
}

/** Name and picture of the signed-in person. */
export function useMyself() {
  return computed(() => {
    const { professional, client } = caller()
    // A professional's data takes precedence over a client's. Missing names become empty strings,
    // so `asWritten` never gets undefined from here.
    const { name = '', surname = '' } = (professional ?? client)?.personalData ?? {}
    const imageId = professional?.personalData.images?.profileId ?? client?.imgId
    return { name: asWritten(name), surname: asWritten(surname), image: imageLink(imageId, 'thumbnail') }
  })
}

/** The entries of a menu that the signed-in person sees now. */
export function useMenu(name: () => MenuName | undefined): ComputedRef<SeenItem[]> {
  // The subscriptions are set up once, outside the computed value below. Their getters read
  // `name()` afresh, so a change of menu changes what they ask for, and they return undefined when
  // the current menu doesn't need the answer.
  const client = useRouteClient()
  const conversation = useSubscription(() =>
    name() === 'client' && client.value ? ['conversationWithClient', client.value._id] : undefined,
  )
  const campaign = useSubscription(() =>
    (name() === 'tools' || name() === 'more') && isProfessional()
      ? ['referalCampaigns.campaign.exists']
      : undefined,
  )
  // Only the total of this answer is read, as a yes or no, so a limit of one item is enough.
  const waiting = useSubscription(() =>
    name() === 'library' && !isContentReviewed()
      ? ['allItemsToValidate', { search: '', limit: 1 }]
      : undefined,
  )
  return computed(() => {
    const menu = name()
    // The client menu stays empty until the client is there, because its entries depend on that
    // record. Other menus are built without one. The fields after the spread must stay after it:
    // `validateColabContent` replaces the value from `viewer`. With the review off and a total of
    // 3 it becomes true, with a total of 0 it stays false.
    return menu && (menu !== 'client' || client.value)
      ? menuFor(
          {
            ...viewer(client.value, conversation.answer.value?.unreadBy),
            campaignExists: campaign.answer.value,
            // After the review has been switched off, the items that were still waiting can be approved here.
            validateColabContent: isContentReviewed() || !!waiting.answer.value?.total,
          },
          menus[menu],
        )
      : []
  })
}

/**
 * While there is no professional, or no such preference, the review counts as switched off.
 */
const isContentReviewed = () => ownProfessional()?.preferences.colab?.validateContent ?? false

/** The amount that a professional earns for each new professional who joins on their recommendation. */
export function referralReward(): string {
  return formatCurrency(REFERRAL_REWARDS.referrer, getCurrency())
}

/**
 * The default covers the time before the conversation's answer arrives, when `unreadBy` is
 * undefined. `clientHasWritten` is then false.
 */
function viewer(routeClient: Client | undefined, unreadBy: string[] = []): Viewer {
  const me = caller()
  // Payments data without a `disabled` flag counts as enabled. For a signed-in client there is no
  // professional here, so `isProOrApp` is false.
  const ownPayments = me.professional?.paymentsData
  return {
    isProfessional: isProfessional(),
    isQuelvoDemoAccount: isQuelvoDemoAccount(),
    arePaymentsEnabled: checkIfPaymentsAreEnabledHelper(),
    mayAccessPayments: mayAccessPayments(me, ownProfessional()),
    isProOrApp: ownPayments !== undefined && !ownPayments.disabled,
    validateColabContent: isContentReviewed(),
    isSpanishProfessional: isSpanishProfessional(),
    showVideoSection: offersToClients(ownProfessional(), 'videos'),
    showNutritionSection: offersToClients(ownProfessional(), 'nutrition'),
    showEvolutionSection: offersToClients(ownProfessional(), 'evolution'),
    isLead: routeClient !== undefined && !isActiveClient(routeClient),
    mayUseFiles: mayUseClientFiles(me, ownProfessional()),
    chatWithAll: chatWithAll(me, routeClient),
    clientId: routeClient?._id,
    professionalId: me.client?.subscriptionData.professionalId,
    notification: (me.professional ?? me.client)?.notifications?.chat ?? false,
    clientHasWritten: unreadBy.includes(me.professional?._id ?? ''),
    notification_task: me.client?.notifications?.task ?? false,
    showReferralNotif: !Session.get('referralNotification'),
    referralReward: referralReward(),
  }
}

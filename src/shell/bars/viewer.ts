import { computed, type ComputedRef } from 'vue'
import { useRoute } from 'vue-router'
import { Session } from '@/realtime'
import { chatWithAll, type Client } from '@/records'
import { ownProfessional } from '@/shell/account'
import { getAppliedLanguage } from '@/shell/language'
import { caller, Clients, isClient, isProfessional } from '@/shell/live'
import { menuFor, type MenuName, type SeenItem, type Viewer } from './menu'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** True once the professional has seen what recommending the service brings him. */
    referralNotification: boolean
  }
}

Session.keep('referralNotification')

/** The client whose pages are open. */
export function useRouteClient(): ComputedRef<Client | undefined> {
  const route = useRoute()
  return computed(() => Clients.get(String(route.params.clientId)))
}

/** The entries of a menu that the signed-in person sees now. */
export function useMenu(name: () => MenuName | undefined): ComputedRef<SeenItem[]> {
  const client = useRouteClient()
  return computed(() => {
    const menu = name()
    return menu ? menuFor(viewer(client.value), menu) : []
  })
}

function viewer(routeClient: Client | undefined): Viewer {
  const me = caller()
  const paymentsData = Session.get('paymentsData')
  const ownPayments = me.professional?.paymentsData
  const { colab, appFooter } = ownProfessional()?.preferences ?? {}
  return {
    isProfessional: isProfessional(),
    isClient: isClient(),
    isQuelvoDemoAccount: false,
    arePaymentsEnabled: Boolean(paymentsData?.stripe_user_id) && !paymentsData?.disabled,
    isProOrApp: ownPayments !== undefined && !ownPayments.disabled,
    validateColabContent: colab?.validateContent ?? false,
    isSpanishProfessional: isProfessional() && getAppliedLanguage() === 'es',
    showVideoSection: !appFooter?.removeFeaturesConfiguration?.includes('videos'),
    isLead: routeClient?.status === 'lead' || routeClient?.subscriptionData.archived === true,
    chatWithAll: chatWithAll(me, routeClient),
    notification: me.professional?.notifications?.chat ?? false,
    notification_task: me.client?.notifications?.task ?? false,
    showReferralNotif: !Session.get('referralNotification'),
    referralReward: '70 €',
  }
}

import type { RouteLocationNormalized } from 'vue-router'
import type { IconName } from '@/shell/kit'
import { TRACKING_EVENTS } from '@/shell/tracking'

/** What decides who sees which entry. */
export interface Viewer {
  isProfessional: boolean
  isClient: boolean
  /** The one account with which the service shows itself. */
  isQuelvoDemoAccount: boolean
  /** The team is paid through the payment provider. */
  arePaymentsEnabled: boolean
  /** The own record has an account with the payment provider that nobody has disabled. */
  isProOrApp: boolean
  /** The professional looks through what his collaborators add to the library. */
  validateColabContent: boolean
  /** A professional who uses the application in Spanish. */
  isSpanishProfessional: boolean
  /** The client's professional offers him videos. */
  showVideoSection: boolean
  /** The client whose pages are open is a lead or archived. */
  isLead: boolean
  /** The viewer may write to the client whose pages are open. */
  chatWithAll: boolean
  /** Something new waits in the chat, */
  notification: boolean
  /** among a client's tasks, */
  notification_task: boolean
  /** or in the referral programme. */
  showReferralNotif: boolean
  /** What a professional earns by recommending the service. */
  referralReward: string
}

export interface SideMenuItem {
  /** Key of the label. */
  tag: string
  icon?: IconName
  /** Name of the route that the entry opens. */
  href: string
  /** The part of the page that it opens there. */
  section?: string
  /** The entry is the current one while this matches the route's name or path. */
  isActiveRegex: string
  subitems?: SideMenuItem[]
  /** Without it everybody who has the menu sees the entry. */
  see?(viewer: Viewer): boolean
  /** Key of the reason why the entry is there and leads nowhere. */
  blocked?(viewer: Viewer): string | undefined
  /** Whether something new waits behind the entry. */
  notice?(viewer: Viewer): boolean
  /** What stands in the label's placeholders. */
  values?(viewer: Viewer): Record<string, string>
  /** The event to report when somebody follows the entry, with its properties. */
  track?(viewer: Viewer): Tracked
  badge?: string
}

type Tracked = [event: string, properties?: Record<string, unknown>]

const forProfessionals = (viewer: Viewer) => viewer.isProfessional
const forSellers = (viewer: Viewer) => viewer.isProfessional && !viewer.isQuelvoDemoAccount

const agenda: SideMenuItem = {
  tag: 'dashboard.topnavbar.AGENDA',
  icon: 'calendar',
  href: 'agenda',
  isActiveRegex:
    'agenda|liveSessions|createEvent|sessionsView|sessionTypes|activityHistory|appointments|createAppointment',
}
const clients: SideMenuItem = {
  tag: 'dashboard.topnavbar.CLIENTS',
  icon: 'group',
  href: 'clients',
  isActiveRegex:
    'clients|leads|groups|professionalGroupView|communityNotificationsView|clientTags|clientEvolution|clientPlanification|clientInformation|clientNutrition|clientDocuments',
}
const library: SideMenuItem = {
  tag: 'dashboard.topnavbar.LIBRARY',
  icon: 'book',
  href: 'libraryExercises',
  isActiveRegex:
    'libraryExercises|libraryWorkouts|libraryCardios|libraryVideoSessions|libraryNutrition|libraryRecipes|libraryFood|libraryDocuments|libraryInitialForm|libraryPrograms|libraryValidate|librarygroupNutritionPlan',
}
const payments: SideMenuItem = {
  tag: 'dashboard.topnavbar.PLANS',
  icon: 'wallet',
  href: 'businessDashboard',
  isActiveRegex:
    'businessDashboard|paymentsHome|pexoPaySummary|externalPays|paymentsHelp|paymentsPlans|paymentsAddons|paymentsCoupons|paymentsInvoices|paymentsPayouts',
  see: forSellers,
}
const team: SideMenuItem = {
  tag: 'dashboard.topnavbar.TEAM',
  icon: 'team',
  href: 'team',
  isActiveRegex: 'team',
  see: forProfessionals,
}
const referralCampaign: SideMenuItem = {
  tag: 'referalCampaigns.navbar.title',
  icon: 'magnet',
  href: 'mgm-dashboard-init',
  isActiveRegex: 'mgm-dashboard|mgm-config',
  badge: 'BETA',
  track: () => [TRACKING_EVENTS.mgm.PRO_MGMCli_menu],
  see: (viewer) => viewer.isProfessional && viewer.isProOrApp,
}
const referrals: SideMenuItem = {
  tag: 'dashboard.topnavbar.GETMONEY',
  icon: 'gift',
  href: 'referrals',
  isActiveRegex: 'referrals',
  see: (viewer) => !viewer.isQuelvoDemoAccount,
  notice: (viewer) => viewer.showReferralNotif,
  values: (viewer) => ({ amount: viewer.referralReward }),
  track: () => [TRACKING_EVENTS.mgm.PRO_MGM, { access_from: 'menu' }],
}
const chat: SideMenuItem = {
  tag: 'clients.clientside.information.CHAT',
  icon: 'chat',
  href: 'Chat',
  isActiveRegex: 'Chat',
  notice: (viewer) => viewer.notification,
}
const club: SideMenuItem = {
  tag: 'dashboard.topnavbar.CLUB',
  icon: 'heart',
  href: 'pexoClubHome',
  isActiveRegex: 'pexoClub',
  see: (viewer) => viewer.isSpanishProfessional && !viewer.isQuelvoDemoAccount,
}
const settings: SideMenuItem = {
  tag: 'dashboard.topnavbar.SETACCOUNT',
  icon: 'settings',
  href: 'editProfileProfessional',
  isActiveRegex: 'editProfileProfessional',
}

function profilePart(section: string, tag: string): SideMenuItem {
  return { tag, href: 'editProfileProfessional', section, isActiveRegex: 'editProfileProfessional' }
}

function paymentsPage(href: string, tag: string, menu_options: string): SideMenuItem {
  return {
    tag,
    href,
    isActiveRegex: href,
    track: (viewer) => [
      TRACKING_EVENTS.businessDashboard.PRO_MENU_PAYMENTS_CLICK,
      { menu_options, status_stripe_connect: viewer.arePaymentsEnabled },
    ],
  }
}

export type MenuName =
  | 'topBar'
  | 'clientTopBar'
  | 'tools'
  | 'account'
  | 'clientAccount'
  | 'more'
  | 'footer'
  | 'clientFooter'
  | 'personalArea'
  | SectionName

/** The sections with a menu of their own beside their pages. */
export type SectionName = 'client' | 'library' | 'agenda' | 'payments'

/** Every menu of the application. */
export const menus: Record<MenuName, SideMenuItem[]> = {
  /** Beside the logo of the wide bar. */
  topBar: [clients, team, library, agenda, payments],
  clientTopBar: [
    {
      tag: 'clients.editclient.TRAINNINGS',
      icon: 'dumbbell',
      href: 'dashboardClient',
      isActiveRegex: 'dashboardClient|scheduleClient',
    },
    {
      tag: 'clients.clientside.moreinfo.NUTRITION',
      icon: 'food',
      href: 'nutritionPlan',
      isActiveRegex: 'nutritionPlan',
    },
    {
      tag: 'clients.clientside.information.OBJECTIVES',
      icon: 'flag',
      href: 'metrics',
      isActiveRegex: 'metrics|newStats',
    },
  ],

  /** At the right of the wide bar. */
  tools: [{ ...referralCampaign, tag: 'referalCampaigns.navbar.tooltip' }, referrals, chat],
  /** Behind the own name in the wide bar. */
  account: [
    settings,
    {
      tag: 'dashboard.topnavbar.MYWEB',
      icon: 'desktop',
      href: 'landingCustom',
      isActiveRegex: 'landingCustom',
      see: forProfessionals,
    },
    {
      ...referrals,
      see: forSellers,
      track: () => [TRACKING_EVENTS.mgm.PRO_MGM, { access_from: 'menu_secundary' }],
    },
    club,
  ],
  clientAccount: [
    {
      tag: 'clients.clientside.information.EDITPROFILE',
      icon: 'profile',
      href: 'editProfile',
      isActiveRegex: 'editProfile',
    },
  ],
  /** On the phone: also what its bars have no room for. */
  more: [
    team,
    referralCampaign,
    {
      tag: 'dashboard.topnavbar.ACADEMY',
      icon: 'academy',
      href: 'pexoAcademyHome',
      isActiveRegex: 'pexoAcademy',
      see: (viewer) => viewer.isSpanishProfessional && !viewer.isQuelvoDemoAccount,
    },
    club,
    referrals,
    settings,
  ],

  /** Tabs at the foot of the phone. */
  footer: [clients, agenda, library, { ...payments, tag: 'dashboard.topnavbar.YOUR_BUSINESS' }, chat],
  clientFooter: [
    {
      tag: 'dashboard.professionalplan.VIDEOS',
      icon: 'video',
      href: 'videoSessionsForClient',
      isActiveRegex: 'videoSessionsForClient',
      see: (viewer) => viewer.showVideoSection,
    },
    {
      tag: 'dashboard.topnavbar.AGENDA',
      icon: 'calendar',
      href: 'dashboardClient',
      isActiveRegex: 'dashboardClient|scheduleClient',
      notice: (viewer) => viewer.notification_task,
    },
    {
      tag: 'profileprof.edit.MORE',
      icon: 'more',
      href: 'clientMore',
      isActiveRegex: 'clientMore|upgradeShop',
    },
  ],

  /** The parts of the own profile, on the phone. */
  personalArea: [
    profilePart('myProfile', 'generalwords.MYPROFILE'),
    profilePart('myAccount', 'generalwords.MYACCOUNT'),
    { ...profilePart('myPlatforms', 'generalwords.MYPLATFORMS'), see: forSellers },
    { ...profilePart('settings', 'generalwords.SETTINGS'), see: forSellers },
  ],

  /** The pages of one client. */
  client: [
    {
      tag: 'generalwords.INFORMATION',
      icon: 'profile',
      href: 'clientInformation',
      isActiveRegex: 'clientInformation',
    },
    {
      tag: 'generalwords.CALENDARY',
      icon: 'calendar',
      href: 'clientPlanification',
      isActiveRegex: 'clientPlanification',
      see: (viewer) => !viewer.isLead,
    },
    {
      tag: 'generalwords.NUTRY',
      icon: 'food',
      href: 'clientNutrition',
      isActiveRegex: 'clientNutrition',
      see: (viewer) => !viewer.isLead,
    },
    {
      tag: 'generalwords.EVOLUTION',
      icon: 'chart',
      href: 'clientEvolution',
      isActiveRegex: 'clientEvolution',
      see: (viewer) => !viewer.isLead,
    },
    {
      tag: 'library.documents.ARCHIVES',
      icon: 'document',
      href: 'clientDocuments',
      isActiveRegex: 'clientDocuments',
      track: () => [TRACKING_EVENTS.clients.archives.PRO_CLIENTS_ARCHIVES_VIEW],
      see: (viewer) => !viewer.isLead,
    },
    {
      tag: 'clients.clientside.information.CHAT',
      icon: 'chat',
      href: 'clientChat',
      isActiveRegex: 'clientChat',
      blocked: (viewer) => (viewer.chatWithAll ? undefined : 'chat.NOTWORK'),
      track: () => [TRACKING_EVENTS.clients.chat.PRO_CLIENTS_CHAT_SECTION_VIEW],
    },
  ],
  library: [
    {
      tag: 'generalwords.ACTIVITIES',
      icon: 'dumbbell',
      href: 'libraryExercises',
      isActiveRegex: 'libraryExercises|libraryWorkouts|libraryCardios',
    },
    {
      tag: 'dashboard.professionalplan.VIDEOS',
      icon: 'video',
      href: 'libraryVideoSessions',
      isActiveRegex: 'libraryVideoSessions',
    },
    {
      tag: 'generalwords.NUTRY',
      icon: 'food',
      href: 'libraryNutrition',
      isActiveRegex: 'libraryNutrition|libraryFood|libraryRecipes|librarygroupNutritionPlan',
    },
    {
      tag: 'generalwords.PROGRAMS',
      icon: 'calendar',
      href: 'libraryPrograms',
      isActiveRegex: 'libraryPrograms',
    },
    {
      tag: 'library.documents.ARCHIVES',
      icon: 'document',
      href: 'libraryDocuments',
      isActiveRegex: 'libraryDocuments',
    },
    {
      tag: 'generalwords.FORMS',
      icon: 'checklist',
      href: 'libraryInitialForm',
      isActiveRegex: 'libraryInitialForm',
    },
    {
      tag: 'generalwords.CONTENTOVALIDATE',
      icon: 'like',
      href: 'libraryValidate',
      isActiveRegex: 'libraryValidate',
      see: (viewer) => viewer.validateColabContent,
    },
  ],
  agenda: [
    {
      tag: 'generalwords.CALENDARY',
      icon: 'calendar',
      href: 'agenda',
      isActiveRegex: 'agenda|createEvent',
    },
    {
      tag: 'profileprof.edit.SESSIONSMAYUS',
      icon: 'voucher',
      href: 'sessionsView',
      isActiveRegex: 'sessionsView|sessionTypes|activityHistory|appointments|createAppointment',
      subitems: [
        { tag: 'dashboard.topnavbar.SCHEDULED', href: 'sessionsView', isActiveRegex: 'sessionsView' },
        {
          tag: 'appointments.APPOINTMENTS',
          href: 'appointments',
          isActiveRegex: 'appointments|createAppointment',
        },
        {
          tag: 'sessionTypes.SESSIONTYPES',
          href: 'sessionTypes',
          isActiveRegex: 'sessionTypes',
          see: forProfessionals,
        },
        { tag: 'generalwords.ACTIVITY', href: 'activityHistory', isActiveRegex: 'activityHistory' },
      ],
    },
  ],
  payments: [
    {
      ...paymentsPage('businessDashboard', 'dashboard.topnavbar.YOUR_BUSINESS', 'business data'),
      icon: 'chart',
      see: forProfessionals,
    },
    { ...paymentsPage('paymentsHome', 'payments.general.NAVGENERAL', 'general'), icon: 'book' },
    {
      ...paymentsPage('pexoPaySummary', 'payments.general.NAVPAYPEXO', 'summary'),
      icon: 'cart',
      see: (viewer) => viewer.arePaymentsEnabled,
      subitems: [
        paymentsPage('paymentsPlans', 'payments.general.NAVPLANS', 'subscription plans'),
        paymentsPage('paymentsAddons', 'payments.general.NAVPRODUCTS', 'one-time payment products'),
        paymentsPage('paymentsCoupons', 'payments.general.NAVCOUPONS', 'coupons'),
        paymentsPage('paymentsInvoices', 'payments.general.NAVINVOICES', 'invoices'),
        paymentsPage('paymentsPayouts', 'payments.general.NAVTRANSFERS', 'transfers'),
      ],
    },
    {
      ...paymentsPage('externalPays', 'payments.general.NAVEXTERNALPAYMENTS', 'external payments'),
      icon: 'receipt',
    },
    { ...paymentsPage('paymentsHelp', 'payments.general.NAVHELP', 'help'), icon: 'question' },
  ],
}

/** An entry as somebody sees it. */
export interface SeenItem extends Pick<
  SideMenuItem,
  'tag' | 'icon' | 'href' | 'section' | 'isActiveRegex' | 'badge'
> {
  blocked?: string
  notice?: boolean
  values?: Record<string, string>
  track?: Tracked
  subitems?: SeenItem[]
}

export function menuFor(viewer: Viewer, name: MenuName): SeenItem[] {
  const seen = (items: SideMenuItem[]): SeenItem[] =>
    items
      .filter((item) => item.see?.(viewer) ?? true)
      .map((item) => ({
        ...item,
        blocked: item.blocked?.(viewer),
        notice: item.notice?.(viewer),
        values: item.values?.(viewer),
        track: item.track?.(viewer),
        subitems: item.subitems && seen(item.subitems),
      }))
  return seen(menus[name])
}

/** An entry is current on its own pages and on those of its subentries. */
export function isCurrent({ isActiveRegex, section, subitems }: Marked, page: Page): boolean {
  if (section && section !== (page.query?.section ?? 'myProfile')) return false
  const pattern = new RegExp(isActiveRegex)
  return (
    pattern.test(String(page.name ?? '')) ||
    pattern.test(page.path) ||
    (subitems?.some((subitem) => isCurrent(subitem, page)) ?? false)
  )
}

interface Marked {
  isActiveRegex: string
  section?: string
  subitems?: Marked[]
}

type Page = Pick<RouteLocationNormalized, 'name' | 'path'> & { query?: RouteLocationNormalized['query'] }

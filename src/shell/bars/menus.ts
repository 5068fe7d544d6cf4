/*
 * Defines the entries of every menu as data: where they lead, who sees them, when they are marked
 * and what is tracked. The functions in the entries take a `Viewer` and run only when `menuFor`
 * builds a menu for that person. Entries used in several menus are constants, and a menu that
 * needs a variant spreads one and overrides single properties. The order of the declarations
 * matters: the main entries derive their patterns from `sections` while the module loads, so
 * `sections` has to come before them.
 */
import { frameParts } from '@/shell/pages/dialogs'
import { paymentsMenuUsed, phoneMenuUsed, TRACKING_EVENTS } from './tracking'
import type { SideMenuItem, Viewer } from './menu'

/**
 * `menus` is a `Record` over these names, so a name added here doesn't compile until it has a list
 * there.
 */
export type MenuName =
  | 'topBar'
  | 'tools'
  | 'account'
  | 'footer'
  | 'more'
  | 'clientTopBar'
  | 'clientTools'
  | 'clientAccount'
  | 'clientFooter'
  | 'personalArea'
  | SectionName

/** The sections with a menu of their own beside their pages. */
export type SectionName = 'client' | 'library' | 'agenda' | 'payments'

const forProfessionals = (viewer: Viewer) => viewer.isProfessional
/**
 * Doesn't ask whether payments are enabled: a professional without them still sees the entry for
 * the business. Only the demonstration account is left out.
 */
const forSellers = (viewer: Viewer) => viewer.isProfessional && !viewer.isQuelvoDemoAccount
/**
 * The `account` menu replaces this rule for the club, so that the demonstration account sees it
 * there.
 */
const forSpaniards = (viewer: Viewer) => viewer.isSpanishProfessional && !viewer.isQuelvoDemoAccount
/**
 * For a lead, this leaves only the information and the chat in the client's menu.
 */
const notOfLeads = (viewer: Viewer) => !viewer.isLead

/**
 * Shared by two entries of the payments menu, one for professionals and one for collaborators, of
 * which a viewer sees at most one. It must stand above `sections`, which reads it at once;
 * `paymentsPage` may stand below because function declarations are hoisted.
 */
const cardPages = [
  paymentsPage('paymentsPlans', 'payments.general.NAVPLANS', 'subscription plans'),
  paymentsPage('paymentsAddons', 'payments.general.NAVPRODUCTS', 'one-time payment products'),
  paymentsPage('paymentsCoupons', 'payments.general.NAVCOUPONS', 'coupons'),
  paymentsPage('paymentsInvoices', 'payments.general.NAVINVOICES', 'invoices'),
  paymentsPage('paymentsPayouts', 'payments.general.NAVTRANSFERS', 'transfers'),
]

/**
 * The order in each list is the order in the menu. `pagesIn` also reads these lists to mark the
 * main entries, so a page added here is marked there without further work.
 */
const sections: Record<SectionName, SideMenuItem[]> = {
  /** The pages of one client. */
  client: [
    { tag: 'generalwords.INFORMATION', icon: 'profile', href: 'clientInformation' },
    { tag: 'generalwords.CALENDARY', icon: 'calendar', href: 'clientPlanification', see: notOfLeads },
    {
      tag: 'generalwords.NUTRY',
      icon: 'food',
      href: 'clientNutrition',
      isActiveRegex: 'clientNutrition|clientNutritionNew',
      see: notOfLeads,
    },
    { tag: 'generalwords.EVOLUTION', icon: 'chart', href: 'clientEvolution', see: notOfLeads },
    {
      tag: 'library.documents.ARCHIVES',
      icon: 'document',
      href: 'clientDocuments',
      isActiveRegex: 'clientDocuments|clientDocumentsGiveAccess',
      // Both conditions must hold: the right to use files doesn't bring the documents of a lead
      // into view.
      see: (viewer) => notOfLeads(viewer) && viewer.mayUseFiles,
      track: () => [TRACKING_EVENTS.clients.archives.PRO_CLIENTS_ARCHIVES_VIEW],
    },
    {
      tag: 'clients.clientside.information.CHAT',
      icon: 'chat',
      href: 'clientChat',
      partner: (viewer) => viewer.clientId,
      // The fact is optional, and an unknown one counts as nothing new.
      notice: (viewer) => viewer.clientHasWritten ?? false,
      // Blocks the entry instead of hiding it, so that the viewer can be told why. The result is
      // the key of a text, not the text itself.
      blocked: (viewer) => (viewer.chatWithAll ? undefined : 'chat.NOTWORK'),
      track: () => [TRACKING_EVENTS.clients.chat.PRO_CLIENTS_CHAT_SECTION_VIEW],
    },
  ],

  library: [
    {
      tag: 'generalwords.ACTIVITIES',
      icon: 'dumbbell',
      href: 'libraryExercises',
      isActiveRegex: 'libraryExercises|libraryWorkouts|libraryWorkoutsView|libraryCardios',
    },
    { tag: 'dashboard.professionalplan.VIDEOS', icon: 'video', href: 'libraryVideoSessions' },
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
      isActiveRegex: 'libraryPrograms|libraryProgramsView',
    },
    {
      tag: 'library.documents.ARCHIVES',
      icon: 'document',
      href: 'libraryDocuments',
      isActiveRegex: 'libraryDocuments|libraryDocumentsView',
    },
    { tag: 'generalwords.FORMS', icon: 'checklist', href: 'libraryInitialForm' },
    {
      tag: 'generalwords.CONTENTOVALIDATE',
      icon: 'like',
      href: 'libraryValidate',
      // Depends on this fact alone, so collaborators get the entry too when it is set.
      see: (viewer) => viewer.validateColabContent,
    },
  ],

  agenda: [
    {
      ...agendaPage('agenda', 'generalwords.CALENDARY'),
      icon: 'calendar',
      isActiveRegex: 'agenda|scheduleProfessional|createEvent',
      // Adds an event for the wide menu; `trackOnPhone` still comes from `agendaPage`, which is
      // spread above.
      track: () => [TRACKING_EVENTS.agenda.PRO_AGENDA_CALENDAR_S],
    },
    {
      ...agendaPage('sessionsView', 'profileprof.edit.SESSIONSMAYUS'),
      icon: 'voucher',
      subitems: [
        agendaPage('sessionsView', 'dashboard.topnavbar.SCHEDULED'),
        {
          ...agendaPage('appointments', 'appointments.APPOINTMENTS'),
          isActiveRegex: 'appointments|createAppointment',
        },
        { ...agendaPage('sessionTypes', 'sessionTypes.SESSIONTYPES'), see: forProfessionals },
        agendaPage('activityHistory', 'generalwords.ACTIVITY'),
      ],
    },
  ],

  payments: [
    {
      ...paymentsPage('businessDashboard', 'dashboard.topnavbar.YOUR_BUSINESS', 'business data'),
      icon: 'chart',
      see: forProfessionals,
    },
    {
      ...paymentsPage('paymentsHome', 'payments.general.NAVGENERAL', 'general'),
      icon: 'book',
      see: forProfessionals,
    },
    {
      ...paymentsPage('pexoPaySummary', 'payments.general.NAVPAYPEXO', 'summary'),
      icon: 'cart',
      // Together with the entry below, this splits the viewers by `isProfessional`, so nobody gets
      // both. Without enabled payments, neither is shown.
      see: (viewer) => viewer.isProfessional && viewer.arePaymentsEnabled,
      subitems: cardPages,
    },
    // Collaborators don't see the summary of the account, which is only for the professional.
    {
      ...paymentsPage('paymentsPlans', 'payments.general.NAVPAYPEXO', 'subscription plans'),
      icon: 'cart',
      // This entry opens the same page as its first subentry, so `paymentsPlans` appears twice
      // when the menu is flattened.
      see: (viewer) => !viewer.isProfessional && viewer.arePaymentsEnabled,
      subitems: cardPages,
    },
    {
      ...paymentsPage('externalPays', 'payments.general.NAVEXTERNALPAYMENTS', 'external payments'),
      icon: 'receipt',
      see: forProfessionals,
    },
    {
      ...paymentsPage('paymentsHelp', 'payments.general.NAVHELP', 'help'),
      icon: 'question',
      // Unlike the entries with `cardPages`, the help doesn't need enabled payments: a
      // collaborator who may work on the plans sees it regardless.
      see: (viewer) => viewer.isProfessional || viewer.mayAccessPayments,
    },
  ],
}

/** On a phone these entries are tracked as uses of the payments menu, without the name of a page. */
function agendaPage(href: string, tag: string): SideMenuItem {
  // The event is built for the viewer at hand, since it reports whether payments are enabled.
  return { tag, href, trackOnPhone: (viewer) => phoneMenuUsed(viewer.arePaymentsEnabled, '') }
}

/**
 * Makes an entry that reports the same option in the wide menu and on a phone, through two
 * different events. It sets no `see`, so callers have to add one where not everybody may see the
 * page. The parameter `menu_options` is also the name of the tracked property, through the
 * shorthand below; renaming it would change the event.
 */
function paymentsPage(href: string, tag: string, menu_options: string): SideMenuItem {
  return {
    tag,
    href,
    track: (viewer) => paymentsMenuUsed(viewer.arePaymentsEnabled, { menu_options }),
    trackOnPhone: (viewer) => phoneMenuUsed(viewer.arePaymentsEnabled, menu_options),
  }
}

/**
 * Marked on the lists of clients and on all pages of a single client. The alternatives need no
 * brackets of their own, because `isCurrent` puts the whole pattern between `^(` and `)$`.
 */
const clients: SideMenuItem = {
  tag: 'dashboard.topnavbar.CLIENTS',
  icon: 'group',
  href: 'clients',
  isActiveRegex: `clients|clientTags|leads|groups|professionalGroupView|communityNotificationsView|${pagesIn('client')}`,
}
/**
 * Without a pattern, only the route `team` itself marks this entry; `teamReport` doesn't.
 */
const team: SideMenuItem = {
  tag: 'dashboard.topnavbar.TEAM',
  icon: 'team',
  href: 'team',
  see: forProfessionals,
}
/**
 * Opens the exercises but stays marked on every page of the library's own menu.
 */
const library: SideMenuItem = {
  tag: 'dashboard.topnavbar.LIBRARY',
  icon: 'book',
  href: 'libraryExercises',
  isActiveRegex: pagesIn('library'),
}
/**
 * The pattern contains `sessionsView` twice, from the entry and its first subentry, which doesn't
 * change what it matches.
 */
const agenda: SideMenuItem = {
  tag: 'dashboard.topnavbar.AGENDA',
  icon: 'calendar',
  href: 'agenda',
  isActiveRegex: pagesIn('agenda'),
}
/**
 * The pattern also covers the pages of `cardPages`, because `pagesIn` includes subentries.
 */
const payments: SideMenuItem = {
  tag: 'dashboard.topnavbar.PLANS',
  icon: 'wallet',
  href: 'businessDashboard',
  isActiveRegex: pagesIn('payments'),
  see: forSellers,
}
/** Collaborators have no payments section in their bars. With this entry they reach the plans, if they may. */
const offers: SideMenuItem = {
  tag: 'payments.general.NAVPLANS',
  icon: 'wallet',
  href: 'paymentsPlans',
  see: (viewer) => !viewer.isProfessional && viewer.mayAccessPayments,
}
const chat: SideMenuItem = {
  tag: 'clients.clientside.information.CHAT',
  icon: 'chat',
  href: 'Chat',
  // This entry opens the conversation with the professional; the one in the menu of a client's
  // pages uses `clientId` instead.
  partner: (viewer) => viewer.professionalId,
  notice: (viewer) => viewer.notification,
}
/**
 * Two entries of which only one is shown: the campaign, or the page that presents it to professionals without one.
 */
const referralCampaign = (tag: string) =>
  [true, false].map((exists): SideMenuItem => ({
    tag,
    icon: 'magnet',
    href: exists ? 'mgm-dashboard' : 'mgm-dashboard-init',
    isActiveRegex: 'mgm-dashboard|mgm-dashboard-init|mgm-config',
    badge: 'BETA',
    // `Boolean` turns a missing `campaignExists` into `false`, so the presenting page is shown
    // until a campaign is known. For `true`, only the entry made with `exists` set to `true`
    // passes. Both have the same pattern, so whichever is shown is marked on all pages of the
    // campaign.
    see: (viewer) => viewer.isProfessional && viewer.isProOrApp && Boolean(viewer.campaignExists) === exists,
    track: () => [TRACKING_EVENTS.mgm.PRO_MGMCli_menu],
  }))
const referrals: SideMenuItem = {
  tag: 'dashboard.topnavbar.GETMONEY',
  icon: 'gift',
  href: 'referrals',
  isActiveRegex: 'referrals|referralsDashboard',
  // Only the leader of a team has a referral code.
  see: (viewer) => viewer.isProfessional && !viewer.isQuelvoDemoAccount,
  notice: (viewer) => viewer.showReferralNotif,
  // Fills the placeholder `amount` in the label, for example with `70€`.
  values: (viewer) => ({ amount: viewer.referralReward }),
  // The property `access_from` tells the menus apart; the copy in `account` reports another value.
  track: () => [TRACKING_EVENTS.mgm.PRO_MGM, { access_from: 'menu' }],
}
/**
 * The trailing `.*` marks the entry on every route whose name begins with `pexoAcademy`.
 */
const academy: SideMenuItem = {
  tag: 'dashboard.topnavbar.ACADEMY',
  icon: 'academy',
  href: 'pexoAcademyHome',
  isActiveRegex: 'pexoAcademy.*',
  see: forSpaniards,
}
/**
 * A function, because the menus open the club in different ways: `account` passes `bare`, and
 * `more` passes nothing.
 */
const club = (way?: 'bare'): SideMenuItem => ({
  tag: 'dashboard.topnavbar.CLUB',
  icon: 'heart',
  href: 'pexoClubHome',
  isActiveRegex: 'pexoClub.*',
  // Pressing the entry runs this and doesn't open `href`, which is still needed as the entry's
  // route name. `void` drops the promise, so nobody waits for the club to open.
  instead: () => void frameParts.club().then(({ openClub }) => openClub(way)),
  see: forSpaniards,
})
/**
 * Also the base of the entries in `personalArea`, which all open this page and differ in
 * `section`. Without a section, as here, the entry is marked whichever part is open.
 */
const settings: SideMenuItem = {
  tag: 'dashboard.topnavbar.SETACCOUNT',
  icon: 'settings',
  href: 'editProfileProfessional',
}

/** Every menu of the application. */
export const menus: Record<MenuName, SideMenuItem[]> = {
  ...sections,

  /**
   * The bar for staff on large screens, from left to right: `topBar`, `tools`, and `account` behind their own name.
   */
  topBar: [clients, team, library, agenda, payments],
  tools: [...referralCampaign('referalCampaigns.navbar.tooltip'), referrals, chat],
  account: [
    settings,
    offers,
    { tag: 'dashboard.topnavbar.MYWEB', icon: 'desktop', href: 'landingCustom', see: forProfessionals },
    {
      ...referrals,
      see: forProfessionals,
      // Overrides the event from `referrals`, so that presses in this menu can be counted
      // separately.
      track: () => [TRACKING_EVENTS.mgm.PRO_MGM, { access_from: 'menu_secundary' }],
    },
    { ...club('bare'), see: (viewer) => viewer.isSpanishProfessional },
  ],

  /** The tabs at the foot of a phone for staff, and in `more` the entries that don't fit there. */
  footer: [clients, agenda, library, { ...payments, tag: 'dashboard.topnavbar.YOUR_BUSINESS' }, chat],
  more: [
    team,
    offers,
    ...referralCampaign('referalCampaigns.navbar.title'),
    academy,
    club(),
    referrals,
    settings,
  ],
  /** The parts of the signed-in person's own profile. */
  personalArea: [
    { ...settings, tag: 'generalwords.MYPROFILE', section: 'myProfile' },
    { ...settings, tag: 'generalwords.MYACCOUNT', section: 'myAccount' },
    { ...settings, tag: 'generalwords.MYPLATFORMS', section: 'myPlatforms', see: forSellers },
    { ...settings, tag: 'generalwords.SETTINGS', section: 'settings', see: forSellers },
  ],

  clientTopBar: [
    {
      tag: 'clients.editclient.TRAINNINGS',
      href: 'dashboardClient',
      isActiveRegex: 'dashboardClient|dashboardClientPast|scheduleClient',
    },
    {
      tag: 'clients.clientside.moreinfo.NUTRITION',
      href: 'nutritionPlan',
      // Depends on what the client's professional offers, as do the entries for the evolution and
      // the videos.
      see: (viewer) => viewer.showNutritionSection,
    },
    {
      tag: 'clients.clientside.information.OBJECTIVES',
      href: 'metrics',
      isActiveRegex: 'metrics|newStats',
      see: (viewer) => viewer.showEvolutionSection,
    },
  ],
  clientTools: [chat],
  clientAccount: [
    { tag: 'clients.clientside.information.EDITPROFILE', icon: 'profile', href: 'editProfile' },
  ],
  clientFooter: [
    {
      tag: 'dashboard.professionalplan.VIDEOS',
      icon: 'video',
      href: 'videoSessionsForClient',
      isActiveRegex: 'videoSessionsForClient|videoSessionsForClientView',
      see: (viewer) => viewer.showVideoSection,
    },
    {
      tag: 'dashboard.topnavbar.AGENDA',
      icon: 'calendar',
      href: 'dashboardClient',
      isActiveRegex: 'dashboardClient|dashboardClientPast|scheduleClient',
      // Marks the tab when there are new tasks, which are found on the page it opens.
      notice: (viewer) => viewer.notification_task,
    },
    {
      tag: 'profileprof.edit.MORE',
      icon: 'more',
      href: 'clientMore',
      isIconActiveRegex: 'upgradeShop',
    },
  ],
}

/**
 * Builds the pattern that marks a main entry on all pages of its section. It reads `sections`, so
 * it may be called only after that constant has its value; an earlier call would throw while the
 * module loads.
 */
function pagesIn(section: SectionName): string {
  // Goes one level deep: subentries of subentries would be missed.
  const items = sections[section].flatMap((item) => [item, ...(item.subitems ?? [])])
  // An entry's own pattern replaces its `href`, so it has to include that name itself. For
  // `agenda` the result begins with `agenda|scheduleProfessional|createEvent|sessionsView`.
  return items.map((item) => item.isActiveRegex ?? item.href).join('|')
}

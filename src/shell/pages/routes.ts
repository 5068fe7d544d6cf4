/*
 * Describes the application's pages as plain data, from which the router builds its routes and the
 * preloader takes what to load ahead. Each record joins a name and an address to the group that
 * may open the page, the layout around it and a function that imports its component. Both readers
 * flatten the sections into one list, so the section a page stands in changes nothing about how it
 * is opened. The names survive as literal types, which lets the compiler check the lists of pages
 * behind a right. Redirects are kept apart, because they become routes without a component.
 */
import type { Component } from 'vue'
import type { GrantedRight } from '@/records'
import type { LayoutName } from './layouts'

/** Who may open a page. `exposed` pages are public and load no account data. */
export type Group = 'exposed' | 'signedIn' | 'staff' | 'professional' | 'client'

/**
 * Each import stands inside an arrow function, so reading the list loads no page; the code is
 * requested when the function is called. The promise gives the module, whose default export is the
 * component, which is the form vue-router accepts for a lazy route. The preloader calls the same
 * function earlier, and the router's later call then gets the module that is already loaded. Pages
 * can share a component: agenda and scheduleProfessional import the same file. When a load fails,
 * the preloader ignores it, whereas a failure during navigation reaches the router's error
 * handler.
 */
type Screen = () => Promise<{ default: Component }>

/**
 * The router doesn't use this record as it is. Its withPages picks the fields by name: name and
 * path are copied, screen becomes the component, group goes into the route's meta, and layout
 * decides which parent gets the route. A field added here therefore has no effect on the route
 * until withPages passes it on. For example, the record of clients becomes a child of the layouth
 * route with the path /clientes/listado and the meta { group: 'staff' }.
 */
export interface Page {
  /**
   * Has to be unique across all sections, and differ from the names in redirects and from home and
   * notFoundPage, which the router adds itself. When vue-router gets a second route with the same
   * name, it removes the first, so that page would lose its address without an error. Links and
   * redirects find a page by this name, so its path can change without touching them, but a new
   * name has to be entered there too. Spelling counts, including capitals and accents, as in Chat.
   */
  name: string
  /**
   * Starts with a slash, so vue-router takes it as the full address and doesn't append it to the
   * layout's path. A part with a colon matches exactly one segment that isn't empty. The order of
   * the list doesn't decide between two matching paths, because fixed segments rank above
   * parameters, compared from the left. So /clientes/grupos/documentos opens
   * /clientes/grupos/:groupId and not /clientes/:clientId/documentos, since grupos is fixed in the
   * second segment. Capitals make no difference by default: /mgm/configuracion also opens the page
   * listed as /MgM/configuracion.
   */
  path: string
  /**
   * A page has one group, so a page for several roles needs a group that they share. Professionals
   * may open exposed, signedIn, staff and professional; collaborators the same without
   * professional; clients exposed, signedIn and client. Chat is signedIn because both staff and
   * clients use it. The choice has two more effects. The preloader skips exposed pages for users
   * who are signed in. After a log-out, leaving an exposed page still asks about unsaved input,
   * while leaving another page doesn't, since nothing there can be saved any more.
   */
  group: Group
  /**
   * The router makes one parent route for each key of layouts and gives it the pages whose layout
   * equals that key, so each page ends up under exactly one parent. Pages under the same parent
   * keep its component mounted. Going from dashboardClient to workoutView changes the parent from
   * layouth to layoutPages, so the bars and menus are removed and have to be built again on the
   * way back. A new layout needs only a key in layouts before pages can name it here.
   */
  layout: LayoutName
  /** Loads the component of the page. */
  screen: Screen
}

/**
 * Builds the record and nothing more: it neither checks the path nor calls screen. Its use is in
 * the return type. Name is inferred as the literal that is passed, so page('clients', …) returns a
 * Page whose name has the type 'clients' instead of string, and PageName depends on that. Take
 * care with the order of the arguments: name and path are both strings, so the compiler accepts
 * them when swapped, whereas a swapped group and layout don't compile, because their types have no
 * value in common.
 */
const page = <const Name extends string>(
  name: Name,
  path: string,
  group: Group,
  layout: LayoutName,
  screen: Screen,
): Page & { name: Name } => ({ name, path, group, layout, screen })

/** All pages of the application, by section. */
// prettier-ignore
export const sections = {
  access: [
    page('loginPexo', '/acceso', 'exposed', 'layoutPages', () => import('@/areas/accounts/loginPexo.vue')),
    page('loginClientsPexo', '/acceso-clientes', 'exposed', 'layoutPages', () => import('@/areas/accounts/loginClientsPexo.vue')),
    page('forgotPwdPexo', '/recuperar-acceso', 'exposed', 'layoutPages', () => import('@/areas/accounts/password/forgotPwdPexo.vue')),
    page('resetPwd', '/nueva-clave', 'exposed', 'layoutPages', () => import('@/areas/accounts/password/resetPwd.vue')),
    page('confirmEmail', '/nuevo-correo', 'exposed', 'layoutPages', () => import('@/areas/accounts/confirmEmail.vue')),
    page('register', '/acceso-usuarios-plataforma', 'exposed', 'layoutPages', () => import('@/areas/signUp/professional/registerPexo.vue')),
    page('completeProfileProfessionals', '/completar-registro', 'professional', 'layoutPages', () => import('@/areas/signUp/professional/completeProfileProfessionals.vue')),
    page('invitationCollaborators', '/invitacion/:id', 'exposed', 'layoutPages', () => import('@/areas/signUp/collaborator/invitationCollaborators.vue')),
    page('updateQuelvo', '/actualizar', 'signedIn', 'layoutPages', () => import('@/areas/accounts/download/updateQuelvo.vue')),
    page('appRedirect', '/app', 'exposed', 'layoutPages', () => import('@/areas/accounts/download/appRedirect.vue')),
    page('downloadApp', '/descargar/:subdomain', 'exposed', 'layoutPages', () => import('@/areas/accounts/download/downloadApp.vue')),
    page('termsConditions', '/terminos-y-condiciones', 'exposed', 'layoutPages', () => import('@/areas/signUp/legalPage.vue')),
    page('termsConditionsClient', '/terminos-y-condiciones-cliente', 'exposed', 'layoutPages', () => import('@/areas/signUp/legalPage.vue')),
    page('privacyPolicy', '/politica-de-privacidad', 'exposed', 'layoutPages', () => import('@/areas/signUp/legalPage.vue')),
    page('cookiesPolicy', '/politica-de-cookies', 'exposed', 'layoutPages', () => import('@/areas/signUp/legalPage.vue')),
    page('bioIgES', '/bio-generator', 'exposed', 'layoutPages', () => import('@/areas/publicPage/biography/bioIgES.vue')),
  ],

  home: [
    page('dashboardProfessional', '/dashboard', 'staff', 'layouth', () => import('@/areas/dashboard/dashboardProfessional.vue')),
    page('dashboardClient', '/inicio', 'client', 'layouth', () => import('@/areas/home/agenda/dashboardClient.vue')),
    page('dashboardClientPast', '/inicio/anteriores', 'client', 'layouth', () => import('@/areas/home/agenda/dashboardClientPast.vue')),
    page('clientMore', '/mas', 'client', 'layouth', () => import('@/areas/home/account/clientMore.vue')),
    page('editProfile', '/editar-perfil', 'client', 'layouth', () => import('@/areas/home/account/editProfile.vue')),
  ],

  clients: [
    page('clients', '/clientes/listado', 'staff', 'layouth', () => import('@/areas/clients/clients.vue')),
    page('clientTags', '/clientes/etiquetas', 'professional', 'layouth', () => import('@/areas/tags/adminTags.vue')),
    page('clientInformation', '/clientes/:clientId/informacion', 'staff', 'layouth', () => import('@/areas/clientProfile/clientInformation.vue')),
    page('leads', '/clientes/interesados', 'staff', 'layouth', () => import('@/areas/signUp/leads/leads.vue')),
    page('clientPlanification', '/clientes/:clientId/planificacion', 'staff', 'layouth', () => import('@/areas/planning/calendar/clientPlanification.vue')),
    page('clientNutrition', '/clientes/:clientId/nutricion', 'staff', 'layouth', () => import('@/areas/nutrition/clientPlans/clientNutrition.vue')),
    page('clientNutritionNew', '/clientes/:clientId/nutricion/asignar', 'staff', 'layouth', () => import('@/areas/nutrition/clientPlans/clientNutritionNew.vue')),
    page('clientEvolution', '/clientes/:clientId/evolucion', 'staff', 'layouth', () => import('@/areas/clients/evolution/clientEvolution.vue')),
    page('clientDocuments', '/clientes/:clientId/documentos', 'staff', 'layouth', () => import('@/areas/forms/documents/clientDocuments.vue')),
    page('clientDocumentsGiveAccess', '/clientes/:clientId/documentos/acceso', 'staff', 'layouth', () => import('@/areas/forms/documents/clientDocumentsGiveAccess.vue')),
    page('completeWorkoutProfessional', '/clientes/:clientId/entrenamiento/:calEventId', 'staff', 'layouth', () => import('@/areas/workout/completeWorkoutProfessional.vue')),
  ],

  community: [
    page('groups', '/clientes/grupos', 'staff', 'layouth', () => import('@/areas/groups/page/communityGroups.vue')),
    page('professionalGroupView', '/clientes/grupos/:groupId', 'staff', 'layouth', () => import('@/areas/groups/view/clientGroupView.vue')),
    page('communityNotificationsView', '/clientes/grupos/:groupId/actividad', 'signedIn', 'layouth', () => import('@/areas/groups/view/communityNotificationsView.vue')),
    page('clientGroups', '/grupos', 'client', 'layouth', () => import('@/areas/groups/view/clientGroups.vue')),
    page('clientGroupView', '/grupos/:groupId', 'client', 'layouth', () => import('@/areas/groups/view/clientGroupView.vue')),
    page('Chat', '/chat', 'signedIn', 'layouth', () => import('@/areas/chat/Chat.vue')),
  ],

  library: [
    page('libraryExercises', '/libreria/ejercicios', 'staff', 'layouth', () => import('@/areas/training/exercises/libraryExercises.vue')),
    page('libraryWorkouts', '/libreria/workouts', 'staff', 'layouth', () => import('@/areas/training/workouts/libraryWorkouts.vue')),
    page('libraryWorkoutsView', '/libreria/workouts/:workoutId', 'staff', 'layouth', () => import('@/areas/training/workouts/libraryWorkoutsView.vue')),
    page('libraryCardios', '/libreria/cardio', 'staff', 'layouth', () => import('@/areas/training/cardio/libraryCardios.vue')),
    page('libraryVideoSessions', '/libreria/sesiones-en-video', 'staff', 'layouth', () => import('@/areas/training/videos/libraryVideoSessions.vue')),
    page('libraryNutrition', '/libreria/nutricion', 'staff', 'layouth', () => import('@/areas/nutrition/plans/library/libraryNutrition.vue')),
    page('libraryFood', '/libreria/alimentos', 'staff', 'layouth', () => import('@/areas/nutrition/foods/library/libraryFood.vue')),
    page('libraryRecipes', '/libreria/recetas', 'staff', 'layouth', () => import('@/areas/nutrition/recipes/libraryRecipes.vue')),
    page('librarygroupNutritionPlan', '/libreria/grupos-de-planes', 'staff', 'layouth', () => import('@/areas/nutrition/groups/libraryGroupNutriPlan.vue')),
    page('libraryPrograms', '/libreria/programas', 'staff', 'layouth', () => import('@/areas/programs/library/libraryPrograms.vue')),
    page('libraryProgramsView', '/libreria/programas/:programId', 'staff', 'layouth', () => import('@/areas/programs/editor/libraryProgramsView.vue')),
    page('libraryInitialForm', '/libreria/formularios', 'staff', 'layouth', () => import('@/areas/forms/library/libraryInitialForm.vue')),
    page('libraryDocuments', '/libreria/documentos', 'staff', 'layouth', () => import('@/areas/forms/documents/libraryDocuments.vue')),
    page('libraryDocumentsView', '/libreria/documentos/:docId', 'staff', 'layouth', () => import('@/areas/forms/documents/libraryDocumentsView.vue')),
    page('libraryValidate', '/libreria/validacion', 'staff', 'layouth', () => import('@/areas/review/libraryValidate.vue')),
  ],

  agenda: [
    page('agenda', '/agenda', 'staff', 'layouth', () => import('@/areas/agenda/calendar/professionalPlanification.vue')),
    page('scheduleProfessional', '/agenda/dia', 'staff', 'layouth', () => import('@/areas/agenda/calendar/professionalPlanification.vue')),
    page('createEvent', '/agenda/evento/:type', 'staff', 'layouth', () => import('@/areas/agenda/wizard/createEventFlow.vue')),
    page('sessionsView', '/sessions', 'staff', 'layouth', () => import('@/areas/agenda/lists/sessions/agendaSessions.vue')),
    page('sessionTypes', '/tipos-de-sesion', 'professional', 'layouth', () => import('@/areas/agenda/types/sessionTypesView.vue')),
    page('activityHistory', '/actividad', 'staff', 'layouth', () => import('@/areas/agenda/lists/activity/activityHistory.vue')),
    page('appointments', '/appointments', 'staff', 'layouth', () => import('@/areas/agenda/appointments/appointments.vue')),
    page('createAppointment', '/appointments/nueva', 'staff', 'layouth', () => import('@/areas/agenda/appointments/wizard/createAppointmentsFlow.vue')),
  ],

  plan: [
    page('scheduleClient', '/calendario', 'client', 'layouth', () => import('@/areas/home/calendar/scheduleClient.vue')),
    page('workoutView', '/entrenamiento', 'client', 'layoutPages', () => import('@/areas/workout/workoutView.vue')),
    page('cardioView', '/cardio', 'client', 'layouth', () => import('@/areas/home/tasks/cardioView.vue')),
    page('videoSessionView', '/video', 'client', 'layouth', () => import('@/areas/home/tasks/videoSessionView.vue')),
    page('videoSessionsForClient', '/videos', 'client', 'layouth', () => import('@/areas/home/videos/videoSessionsForClient.vue')),
    page('videoSessionsForClientView', '/videos/:videoSessionId', 'client', 'layouth', () => import('@/areas/home/videos/videoSessionsForClientView.vue')),
    page('nutritionPlan', '/nutricion', 'client', 'layouth', () => import('@/areas/nutrition/own/nutritionPlan.vue')),
    page('metrics', '/medidas', 'client', 'layouth', () => import('@/areas/home/body/metrics.vue')),
    page('newStats', '/medidas/nuevas', 'client', 'layouth', () => import('@/areas/home/body/newStats.vue')),
    page('viewPhotos', '/fotos', 'client', 'layouth', () => import('@/areas/home/body/viewPhotos.vue')),
    page('newPhotos', '/fotos/nuevas', 'client', 'layouth', () => import('@/areas/home/body/newPhotos.vue')),
    page('viewPhotoFull', '/fotos/ver', 'client', 'layoutPages', () => import('@/areas/home/body/viewPhotoFull.vue')),
    page('completeInitialForm', '/formulario-inicial', 'client', 'layouth', () => import('@/areas/forms/answering/completeInitialForm.vue')),
    page('completeOtherForm', '/formulario', 'client', 'layouth', () => import('@/areas/forms/answering/completeOtherForm.vue')),
    page('bookSessions', '/reservas', 'client', 'layouth', () => import('@/areas/booking/bookSessions.vue')),
    page('liveSessionViewClient', '/sesion', 'client', 'layouth', () => import('@/areas/booking/session/liveSessionViewClient.vue')),
    page('politicaDeCancelaciónCiente', '/politica-de-cancelacion', 'client', 'layouth', () => import('@/areas/booking/cancellationPolicy.vue')),
    page('newCustomEventClient', '/actividad-libre', 'client', 'layouth', () => import('@/areas/home/calendar/newCustomEventClient.vue')),
    page('viewCustomEventClient', '/actividad-libre/:calEventId', 'client', 'layouth', () => import('@/areas/home/calendar/viewCustomEventClient.vue')),
  ],

  payments: [
    page('businessDashboard', '/dashboard-business', 'professional', 'layouth', () => import('@/areas/business/businessDashboard.vue')),
    page('paymentsHome', '/pagos', 'professional', 'layouth', () => import('@/areas/billing/account/paymentsHome.vue')),
    page('pexoPaySummary', '/pagos/resumen', 'professional', 'layouth', () => import('@/areas/billing/account/pexoPaySummary.vue')),
    page('paymentsPlans', '/pagos/planes', 'staff', 'layouth', () => import('@/areas/sales/plans/paymentsPlans.vue')),
    page('paymentsAddons', '/pagos/productos', 'staff', 'layouth', () => import('@/areas/sales/products/paymentsAddons.vue')),
    page('paymentsCoupons', '/pagos/cupones', 'staff', 'layouth', () => import('@/areas/sales/coupons/paymentsCoupons.vue')),
    page('paymentsInvoices', '/pagos/facturas', 'staff', 'layouth', () => import('@/areas/billing/invoices/paymentsInvoices.vue')),
    page('paymentsPayouts', '/pagos/transferencias', 'staff', 'layouth', () => import('@/areas/billing/account/paymentsPayouts.vue')),
    page('paymentsHelp', '/pagos/ayuda', 'staff', 'layouth', () => import('@/areas/sales/help/paymentsHelp.vue')),
    page('externalPays', '/pagos-externos', 'professional', 'layouth', () => import('@/areas/billing/receipts/lists/externalPays.vue')),
    page('openReceipt', '/recibo/:id', 'professional', 'layoutPages', () => import('@/areas/billing/receipts/sheet/printReceipts.vue')),
    page('stripeConnect', '/conexion-de-pagos', 'professional', 'layoutPages', () => import('@/areas/checkout/connecting/stripeConnect.vue')),
  ],

  shop: [
    page('upgradeShop', '/upgrade-shop', 'client', 'layouth', () => import('@/areas/billing/shop/upgradeShop.vue')),
    page('ownVouchers', '/mis-bonos', 'client', 'layouth', () => import('@/areas/vouchers/own/ownVouchers.vue')),
    page('manageSubscriptionByClient', '/mi-plan', 'client', 'layouth', () => import('@/areas/billing/plan/manageSubscriptionByClient.vue')),
    page('landingTrainers', '/:subdomain/landing', 'exposed', 'layoutPages', () => import('@/areas/publicPage/page/landingTrainers.vue')),
    page('checkout', '/checkout-form/:subdomain', 'exposed', 'layoutPages', () => import('@/areas/signUp/client/signupFormClients.vue')),
    page('checkoutPay', '/checkout-pay/:subdomain', 'exposed', 'layoutPages', () => import('@/areas/checkout/billing.vue')),
    page('checkoutPayAddon', '/checkout-pay-addon/:subdomain', 'exposed', 'layoutPages', () => import('@/areas/checkout/billingAddon.vue')),
    page('checkoutCompleted', '/checkout-completed/:subdomain', 'exposed', 'layoutPages', () => import('@/areas/signUp/results/checkoutCompleted.vue')),
    page('checkoutNoVacancies', '/checkout-no-vacancies/:subdomain', 'exposed', 'layoutPages', () => import('@/areas/signUp/results/checkoutNoVacancies.vue')),
    page('errorLinkProduct', '/enlace-no-disponible', 'exposed', 'layoutPages', () => import('@/areas/signUp/results/errorLinkProduct.vue')),
  ],

  settings: [
    page('editProfileProfessional', '/perfil', 'staff', 'layouth', () => import('@/areas/settings/editProfileProfessional.vue')),
    page('team', '/equipo', 'professional', 'layouth', () => import('@/areas/settings/team/team.vue')),
    page('landingCustom', '/mi-web', 'professional', 'layouth', () => import('@/areas/publicPage/editor/landingCustom.vue')),
  ],

  campaigns: [
    page('mgm-dashboard', '/mgm/dashboard', 'professional', 'layouth', () => import('@/areas/campaigns/dashboard/referalCampaignsDashboard.vue')),
    page('mgm-dashboard-init', '/mgm/inicio', 'professional', 'layouth', () => import('@/areas/campaigns/start/referalCampaignsDashboardInit.vue')),
    page('mgm-config', '/MgM/configuracion', 'professional', 'layouth', () => import('@/areas/campaigns/configuration/referalCampaignsConfiguration.vue')),
    page('mgm-disabled', '/mgm/cerrada', 'exposed', 'layoutPages', () => import('@/areas/campaigns/sharing/referalCampaignsDisabledPage.vue')),
    page('referrals', '/recomendar', 'staff', 'layouth', () => import('@/areas/referrals/referrals.vue')),
    page('referralsDashboard', '/recomendados/:refCode', 'exposed', 'layoutPages', () => import('@/areas/referrals/referralsDashboard.vue')),
  ],

  academy: [
    page('pexoAcademyHome', '/academy-home', 'professional', 'layouth', () => import('@/areas/academy/pexoAcademyHome.vue')),
    page('pexoAcademyDetail', '/academy-detail', 'professional', 'layouth', () => import('@/areas/academy/pexoAcademyDetail.vue')),
    page('pexoAcademyCourse', '/academy-course', 'professional', 'layouth', () => import('@/areas/academy/pexoAcademyCourse.vue')),
    page('pexoAcademyPack', '/academy-pack', 'professional', 'layouth', () => import('@/areas/academy/pexoAcademyPack.vue')),
    page('courseCheckoutCompleted', '/academy-completed', 'professional', 'layouth', () => import('@/areas/academy/courseCheckoutCompleted.vue')),
    page('pexoClubHome', '/pexoclub', 'professional', 'layouth', () => import('@/areas/club/pexoClubHome.vue')),
    page('pexoClubTerms', '/pexoclub/terms', 'professional', 'layouth', () => import('@/areas/club/pexoClubTerms.vue')),
  ],

  // These pages are for the designers of the application, and are in no menu.
  design: [
    page('designSystem', '/design-system', 'staff', 'layouth', () => import('@/areas/designSystem/designSystem.vue')),
    page('styleResources', '/style-resources', 'staff', 'layouth', () => import('@/areas/designSystem/styleResources.vue')),
  ],
} satisfies Record<string, Page[]>

/**
 * Reads the names off the list in steps: the object of sections, then the arrays in it, then their
 * elements, then the name of each. This gives 'loginPexo' | 'loginClientsPexo' and so on. It works
 * because sections is checked with satisfies; annotated as Record<string, Page[]>, it would turn
 * this type into plain string, and a misspelled page in pagesBehind would compile. A new page
 * joins the type by itself, and renaming one makes pagesBehind fail to compile while it still has
 * the old name. The names in redirects aren't part of it, nor are home and notFoundPage.
 */
export type PageName = (typeof sections)[keyof typeof sections][number]['name']

/** For each right, the staff pages that collaborators can only open if they have it. */
export const pagesBehind: Record<GrantedRight, PageName[]> = {
  accessPlanAndProducts: [
    ...(['paymentsPlans', 'paymentsAddons', 'paymentsCoupons'] as const),
    ...(['paymentsInvoices', 'paymentsPayouts', 'paymentsHelp'] as const),
  ],
  accessSessions: [],
  addForms: [],
  addNewClientsCol: [],
  calendarCols: [],
  editUserInfo: [],
  fileClient: [],
  user_info: [],
  validateContent: [],
}

/** Further names and paths that redirect to a page. */
export const redirects = [
  { name: 'forgotPwd', path: '/forgot-password', to: 'forgotPwdPexo' },
  { name: 'cancelSubscriptionFlow', path: '/mi-plan/cancelar', to: 'manageSubscriptionByClient' },
  { name: 'clientChat', path: '/clientes/chat', to: 'Chat' },
  { name: 'liveSessions', path: '/agenda/directo', to: 'sessionsView' },
]

import type { RouteLocationNormalized } from 'vue-router'
import { isCurrent, type SideMenuItem } from './menu'
import { menus, type MenuName, type SectionName } from './menus'

/** Where in the application a page lies, as the phone's bar shows it. */
export interface Place {
  /** Key of the title. */
  title?: string
  /** The page to which the arrow leads; first pages have no arrow. */
  back?: string
  /** The other pages of the section. */
  menu?: MenuName
}

type Route = Pick<RouteLocationNormalized, 'name' | 'path' | 'params'>

const sections: SectionName[] = ['client', 'library', 'agenda', 'payments']
const general: MenuName[] = ['account', 'footer', 'more', 'clientTopBar', 'clientAccount', 'clientFooter']
const firstPages = ['dashboardProfessional', 'dashboardClient', 'videoSessionsForClient', 'clientMore']

/** Pages that go on from another one of the same client. */
const steps: Record<string, string> = {
  clientNutritionNew: 'clientNutrition',
  clientDocumentsGiveAccess: 'clientDocuments',
}

/** The menu of the section that a page belongs to. */
export function sectionOf(route: Route): SectionName | undefined {
  return sections.find((name) => menus[name].some((item) => isCurrent(item, route)))
}

/** Key of the name under which a menu leads to the page. */
export function nameInMenus(route: Route): string | undefined {
  return entriesBeside(sectionOf(route)).findLast(({ href }) => href === route.name)?.tag
}

export function placeOf(route: Route): Place {
  switch (route.name) {
    case 'createEvent':
      return {
        title: route.params.type === 'edit' ? 'modals.newevent.EDITEVENT' : 'modals.newevent.CREATEVENT',
        back: 'agenda',
      }
    case 'scheduleProfessional':
      return { title: 'generalwords.DIARY', back: 'home' }
    case 'sessionsView':
      return { title: 'profileprof.edit.SESSIONSMAYUS', back: 'home', menu: 'agenda' }
    case 'sessionTypes':
      return { title: 'sessionTypes.TYPES', back: 'home', menu: 'agenda' }
    case 'editProfileProfessional':
      return { title: 'generalwords.MYPROFILE', back: 'home', menu: 'personalArea' }
    case 'Chat':
      return { title: 'chat.CHATS', back: 'home' }
    case 'dashboardClientPast':
      return { title: 'dashboard.topnavbar.AGENDA' }
    // In English alone, as the pages are.
    case 'designSystem':
      return { title: 'Design system', back: 'home' }
    case 'styleResources':
      return { title: 'Style resources', back: 'home' }
    case 'clientTags':
      return { title: 'dashboard.topnavbar.CLIENTS', back: 'clients' }
    case 'pexoAcademyDetail':
    case 'pexoAcademyCourse':
    case 'pexoAcademyPack':
    case 'courseCheckoutCompleted':
      return { title: 'dashboard.topnavbar.ACADEMY', back: 'pexoAcademyHome' }
    case 'createAppointment':
      return { title: 'appointments.APPOINTMENTS', back: 'appointments' }
  }
  const name = String(route.name)
  const menu = sectionOf(route)
  return {
    title: titleOf(route, menu),
    back: steps[name] ?? (menu === 'client' ? 'clients' : firstPages.includes(name) ? undefined : 'home'),
    menu,
  }
}

/** The name of the entry that leads to a page, or else of the one that is marked while it is open. */
function titleOf(route: Route, section: SectionName | undefined): string | undefined {
  if (section === 'library') return 'dashboard.topnavbar.LIBRARY'
  if (route.name === 'clientDocuments') return 'generalwords.DOCUMENTS'
  if (route.name === 'paymentsAddons') return 'payments.general.NAVGENERALMINUS'
  return nameInMenus(route) ?? entriesBeside(section).find((item) => isCurrent(item, route))?.tag
}

function entriesBeside(section: SectionName | undefined): SideMenuItem[] {
  const items = (section ? [section] : general).flatMap((menu) => menus[menu])
  return items.flatMap((item) => [item, ...(item.subitems ?? [])])
}

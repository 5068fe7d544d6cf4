import type { RouteLocationNormalized } from 'vue-router'
import { isCurrent, type SideMenuItem } from './menu'
import { menus, type MenuName, type SectionName } from './menus'

/** What the bar of a phone shows for a page. */
export interface Place {
  /** Key of the title. */
  title?: string
  /** The page that the back arrow opens. Without it there is no arrow. */
  back?: string
  /** The menu with the other pages of the section. */
  menu?: MenuName
}

type Route = Pick<RouteLocationNormalized, 'name' | 'path' | 'params'>

const sections: SectionName[] = ['client', 'library', 'agenda', 'payments']
const general: MenuName[] = ['account', 'footer', 'more', 'clientTopBar', 'clientAccount', 'clientFooter']
const firstPages = ['dashboardProfessional', 'dashboardClient', 'videoSessionsForClient', 'clientMore']

/** Pages of a client that are opened from another page of the same client, to which the back arrow returns. */
const steps: Record<string, string> = {
  clientNutritionNew: 'clientNutrition',
  clientDocumentsGiveAccess: 'clientDocuments',
}

/** The menu of the section that a page belongs to. */
export function sectionOf(route: Route): SectionName | undefined {
  return sections.find((name) => menus[name].some((item) => isCurrent(item, route)))
}

/** Key of the label that the page has in its menu. */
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
    // These two pages exist only in English, so their titles are no keys.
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

/** The label of the menu entry that opens the page, or else of the entry that is marked while the page is open. */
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

import type { RouteLocationNormalized } from 'vue-router'
import { isCurrent } from './menu'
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
const onPhones: MenuName[] = ['footer', 'more', 'clientTopBar', 'clientAccount', 'clientFooter']
const firstPages = ['dashboardProfessional', 'dashboardClient', 'videoSessionsForClient', 'clientMore']

/** The menu of the section that a page belongs to. */
export function sectionOf(route: Route): SectionName | undefined {
  return sections.find((name) => menus[name].some((item) => isCurrent(item, route)))
}

export function placeOf(route: Route): Place {
  switch (route.name) {
    case 'createEvent':
      return {
        title: `modals.newevent.${route.params.type === 'edit' ? 'EDITEVENT' : 'CREATEVENT'}`,
        back: 'agenda',
      }
    case 'editProfileProfessional':
      return { title: 'generalwords.MYPROFILE', back: 'home', menu: 'personalArea' }
    case 'createAppointment':
      return { title: 'appointments.APPOINTMENTS', back: 'appointments' }
  }
  const menu = sectionOf(route)
  return {
    title: titleOf(route, menu),
    back: menu === 'client' ? 'clients' : firstPages.includes(String(route.name)) ? undefined : 'home',
    menu,
  }
}

/** The name of the entry that leads to a page, or else of the one that is marked while it is open. */
function titleOf(route: Route, section: SectionName | undefined): string | undefined {
  if (section === 'library') return 'dashboard.topnavbar.LIBRARY'
  if (section === 'payments') return 'payments.general.NAVGENERALMINUS'
  const items = (section ? [section] : onPhones).flatMap((menu) => menus[menu])
  const all = items.flatMap((item) => [item, ...(item.subitems ?? [])])
  const entry = all.findLast(({ href }) => href === route.name) ?? all.find((item) => isCurrent(item, route))
  return entry?.tag
}

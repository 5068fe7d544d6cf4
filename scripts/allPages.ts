import { layouts } from '../src/shell/pages/layouts'
import { sections, type Page } from '../src/shell/pages/routes'

export { redirects } from '../src/shell/pages/routes'

/** `pagesWithFiles` runs this with every component standing for its own path. */
async function pathOf(component: object): Promise<string> {
  return typeof component === 'function' ? (await component()).default : String(component)
}

/** Others may wear the brand of a professional. */
const isOurs = ({ name, group }: Page) =>
  !['exposed', 'signedIn', 'client'].includes(group) || ['loginPexo', 'register'].includes(name)

/** What these pages show at once, although it loads by itself. */
const parts: Record<string, () => Promise<unknown>> = {
  dashboardClient: () => import('../src/areas/home/agenda/comingDays.vue'),
  ...Object.fromEntries(
    ['agenda', 'scheduleProfessional', 'scheduleClient'].map((name) => [
      name,
      () => import('../src/shell/kit/calendar/calendarGrid.vue'),
    ]),
  ),
}

/** What a page is made of, by paths. */
export interface PageFiles {
  name: string
  path: string
  isPublic: boolean
  isOurs: boolean
  components: string[]
  /** These come behind all others. */
  parts: string[]
}

/** It leads everybody to his own. */
export const home: PageFiles = {
  name: 'home',
  path: '/',
  isPublic: false,
  isOurs: true,
  components: [await pathOf(layouts.layouth)],
  parts: [],
}

export const pages: PageFiles[] = await Promise.all(
  Object.values(sections)
    .flat()
    .map(async (page) => ({
      name: page.name,
      path: page.path,
      isPublic: page.group === 'exposed',
      isOurs: isOurs(page),
      components: [await pathOf(layouts[page.layout]), await pathOf(page.screen)],
      parts: page.name in parts ? [await pathOf(parts[page.name]!)] : [],
    })),
)

import { layouts } from '../src/shell/pages/layouts'
import { sections, type Page } from '../src/shell/pages/routes'

export { redirects } from '../src/shell/pages/routes'

/** `pagesWithFiles` runs this file with every component replaced by its own path. */
async function pathOf(component: object): Promise<string> {
  return typeof component === 'function' ? (await component()).default : String(component)
}

/** Whether a page always shows our own brand. Others may show that of a professional. */
const isOurs = ({ name, group }: Page) =>
  !['exposed', 'signedIn', 'client'].includes(group) || ['loginPexo', 'register'].includes(name)

/** Parts that these pages show at once, although they are imported dynamically. */
const parts: Record<string, () => Promise<unknown>> = {
  dashboardClient: () => import('../src/areas/home/agenda/comingDays.vue'),
  newCustomEventClient: () => import('../src/areas/workout/result/resultPhotos.vue'),
  ...Object.fromEntries(
    ['agenda', 'scheduleProfessional', 'scheduleClient'].map((name) => [
      name,
      () => import('../src/shell/kit/calendar/calendarGrid.vue'),
    ]),
  ),
}

/** The files of a page, as paths. */
export interface PageFiles {
  name: string
  path: string
  isPublic: boolean
  isOurs: boolean
  components: string[]
  /** Loaded after all the others. */
  parts: string[]
}

/** The address `/`, which leads people on to their own home page. */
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

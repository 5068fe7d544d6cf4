import { layouts } from '../src/shell/pages/layouts'
import { sections, type Page } from '../src/shell/pages/routes'

/** `pagesWithFiles` runs this with every component standing for its own path. */
async function pathOf(component: object): Promise<string> {
  return typeof component === 'function' ? (await component()).default : String(component)
}

export const barsLayout = await pathOf(layouts.layouth)

/** Others may wear the brand of a professional. */
const isOurs = ({ name, group }: Page) =>
  ['staff', 'seller', 'professional'].includes(group) || ['loginPexo', 'register'].includes(name)

export const pages = await Promise.all(
  Object.values(sections)
    .flat()
    .map(async (page) => ({
      name: page.name,
      path: page.path,
      isPublic: page.group === 'exposed',
      isOurs: isOurs(page),
      components: [await pathOf(layouts[page.layout]), await pathOf(page.screen)],
    })),
)

import { layouts } from '../src/shell/pages/layouts'
import { sections } from '../src/shell/pages/routes'

/** `pagesWithFiles` runs this with every component standing for its own path. */
async function pathOf(component: object): Promise<string> {
  return typeof component === 'function' ? (await component()).default : String(component)
}

export const barsLayout = await pathOf(layouts.layouth)

export const pages = await Promise.all(
  Object.values(sections)
    .flat()
    .map(async ({ name, path, group, layout, screen }) => ({
      name,
      path,
      isPublic: group === 'exposed',
      components: [await pathOf(layouts[layout]), await pathOf(screen)],
    })),
)

import { mayOpen } from './guards'
import { textsReady } from './language'
import { currentUser } from './live'
import { layouts, sections, type Page } from './routes'

const pages: Page[] = Object.values(sections).flat()

/** Loads, one by one and while nothing else is to do, the pages that the person may open next. */
export async function preloadPages(): Promise<void> {
  const user = currentUser()
  const loads = [
    layouts.layouth,
    ...(user ? [textsReady] : []),
    ...pages.filter(({ group }) => mayOpen(group, user)).map(({ screen }) => screen),
  ]
  for (const load of loads) {
    await idle()
    // What fails now is loaded when the page is opened.
    await load?.().catch(() => undefined)
  }
}

function idle(): Promise<void> {
  return new Promise((resolve) => {
    if ('requestIdleCallback' in window) requestIdleCallback(() => resolve())
    else setTimeout(resolve, 200)
  })
}

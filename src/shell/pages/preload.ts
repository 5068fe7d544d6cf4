import { watch } from 'vue'
import { mayOpen } from './guards'
import { panelCode } from '@/shell/kit/menus/panelCode'
import { idle } from '@/shell/waiting/idle'
import { online } from '@/shell/waiting/online'
import { currentUser } from '@/shell/live'
import { layouts } from './layouts'
import { sections, type Page } from './routes'

const pages: Page[] = Object.values(sections).flat()

/** Loads the pages that the user may open next, one by one, while the browser has nothing else to do. */
export function preloadPages(): void {
  // In development every loaded page is updated after each edit, so only those needed are loaded.
  if (import.meta.env.DEV || savesData()) return
  let turn = 0
  watch(
    () => currentUser()?._id,
    async () => {
      const mine = ++turn
      for (const load of wanted()) {
        await idle()
        // Without a connection, one page after the other would be lost. Browsers such as Chromium 150 never request a
        // lost script again, so the application has to be reloaded when such a page is opened.
        await online()
        if (mine !== turn) return
        // A page that can't be loaded now is loaded when it is opened.
        await load().catch(() => undefined)
      }
    },
    { immediate: true },
  )
}

function savesData(): boolean {
  return (navigator as { connection?: { saveData?: boolean } }).connection?.saveData === true
}

function wanted(): (() => Promise<unknown>)[] {
  const user = currentUser()
  // Users who are signed in don't need the pages for log-in and sign-up.
  const screens = pages
    .filter(({ group }) => mayOpen(group, user) && !(user && group === 'exposed'))
    .map(({ screen }) => screen)
  return [panelCode, layouts.layouth, ...screens]
}

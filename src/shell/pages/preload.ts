import { watch } from 'vue'
import { mayOpen } from './guards'
import { panelCode } from '@/shell/kit/menus/panelCode'
import { idle } from '@/shell/waiting/idle'
import { currentUser } from '@/shell/live'
import { layouts } from './layouts'
import { sections, type Page } from './routes'

const pages: Page[] = Object.values(sections).flat()

/** Loads the pages that the signed-in person, or a visitor, may open next: one by one, while nothing else is to do. */
export function preloadPages(): void {
  // While developing, every page that is loaded follows every edit.
  if (import.meta.env.DEV || savesData()) return
  let turn = 0
  watch(
    () => currentUser()?._id,
    async () => {
      const mine = ++turn
      for (const load of wanted()) {
        await idle()
        if (mine !== turn) return
        // What fails now is loaded when the page is opened.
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
  // Who is in has no use for the ways in, among them the professional's whole sign-up.
  const screens = pages
    .filter(({ group }) => mayOpen(group, user) && !(user && group === 'exposed'))
    .map(({ screen }) => screen)
  return [panelCode, layouts.layouth, ...screens]
}

import { watch } from 'vue'
import type { Router } from 'vue-router'
import {
  answerOtherWindows,
  goBackHere,
  mayLeave,
  reloadWouldLose,
  staysOnBack,
  wouldLose,
} from '@/shell/kit'
import { connection } from '@/shell/live'

/**
 * The browser's Back closes the dialog on top, or returns to the previous step of a form. It leaves the page only
 * when there is neither. Users who have entered something are asked before they lose it.
 */
export function guardLeaving(router: Router): void {
  const { history } = router.options
  /** How many steps the browser has just moved in its history; 0 after a link or a button. */
  let steps = 0
  /** Whether the user who opened this page has logged out: nothing on it can be saved any more. */
  let isOver = false
  watch(connection.userId, (_, before) => (isOver ||= before !== undefined), { flush: 'sync' })
  router.afterEach(() => (isOver = false))
  history.listen((_to, _from, { delta }) => (steps = delta))

  router.beforeEach((to, from) => {
    const gone = steps
    steps = 0
    if (gone < 0 && staysOnBack()) {
      onceRestored(goBackHere)
      return false
    }
    const isOnDoorstep = gone === -1 && !!history.state.doorstep
    // A link to the same path doesn't touch the page's forms. Going back may open another section of the page.
    const isLeaving = gone !== 0 || to.path !== from.path
    if (isLeaving && !(isOver && from.meta.group !== 'exposed') && wouldLose()) {
      if (gone === 0) return mayLeave()
      onceRestored(() => void mayLeave().then((isSure) => isSure && history.go(gone)))
      return false
    }
    if (isOnDoorstep) history.go(-1)
  })

  watch(staysOnBack, (stays) => stays && layDoorstep(router))
  window.addEventListener('beforeunload', (event) => !isOver && reloadWouldLose() && event.preventDefault())
  answerOtherWindows()
}

/**
 * When a guard refuses the browser's Back, the browser has changed the address already, and the router restores it a
 * moment later. Whatever may open another page has to wait until then: the router would leave that page again.
 */
function onceRestored(work: () => void): void {
  window.addEventListener('popstate', work, { once: true })
}

/**
 * Before the first page of a visit, the browser's history has another website's page, and Back would go there without
 * telling the router. So the first page gets a second entry in the history once Back has something to do on it, such
 * as closing a dialog. When the user really leaves, the first entry (the "doorstep") is skipped.
 */
function layDoorstep({ options: { history } }: Router): void {
  if (history.state.back || history.state.isInside) return
  history.replace(history.location, { doorstep: true })
  history.push(history.location, { back: null, isInside: true })
}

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
 * Back closes what lies on top, or returns to the step before, and leaves the page only when there is neither. Whoever
 * has entered something is asked before he loses it.
 */
export function guardLeaving(router: Router): void {
  const { history } = router.options
  /** How far the browser has just gone in its history; nowhere when a link or a button leads on. */
  let steps = 0
  /** Whoever opened this page has logged out, or somebody else has logged in: nothing of it can be saved any more. */
  let isOver = false
  watch(connection.userId, (_, before) => (isOver ||= before !== undefined), { flush: 'sync' })
  router.afterEach(() => (isOver = false))
  history.listen((_to, _from, { delta }) => (steps = delta))

  router.beforeEach((to, from) => {
    const gone = steps
    steps = 0
    if (gone < 0 && staysOnBack()) {
      goBackHere()
      return false
    }
    const isOnDoorstep = gone === -1 && !!history.state.doorstep
    // A link within the page leaves its forms alone; going back may bring another section of it.
    const isLeaving = gone !== 0 || to.path !== from.path
    if (isLeaving && !(isOver && from.meta.group !== 'exposed') && wouldLose()) {
      if (gone === 0) return mayLeave()
      // The address has changed already: people are asked once it has come back.
      const ask = () => void mayLeave().then((isSure) => isSure && history.go(gone))
      window.addEventListener('popstate', ask, { once: true })
      return false
    }
    if (isOnDoorstep) history.go(-1)
  })

  watch(staysOnBack, (stays) => stays && layDoorstep(router))
  window.addEventListener('beforeunload', (event) => !isOver && reloadWouldLose() && event.preventDefault())
  answerOtherWindows()
}

/**
 * Behind the first page of a visit lies another's, and the browser goes there without telling us. So the page gets a
 * second entry once Back has something to do there, and Back passes over the first.
 */
function layDoorstep({ options: { history } }: Router): void {
  if (history.state.back || history.state.isInside) return
  history.replace(history.location, { doorstep: true })
  history.push(history.location, { back: null, isInside: true })
}

import { shallowReactive } from 'vue'
import { layers, popups, stepsBack } from './layer'

/** A part of the page, such as a form, that may hold unsaved work. */
export interface Unsaved {
  element(): Element | null
  /** Whether something would be lost now. */
  changed(): boolean
  /** Asks the user whether to leave anyway. */
  mayGo(): Promise<boolean>
  /** Whether the work is still there after a reload. */
  isKept: boolean
}

export const unsaved = shallowReactive(new Set<Unsaved>())

/**
 * The unsaved work within an element. For the whole page that includes hidden tabs, whose elements are not in the
 * page.
 */
const lostWith = (place: Element) =>
  [...unsaved].filter(
    (work) => (place === document.documentElement || place.contains(work.element())) && work.changed(),
  )

export const wouldLose = (place: Element = document.documentElement) => lostWith(place).length > 0

/** The running uploads. They go on when the user opens another page, but would be lost by a reload. */
export const uploads = new Set<symbol>()

export const reloadWouldLose = () =>
  uploads.size > 0 || lostWith(document.documentElement).some(({ isKept }) => !isKept)

/**
 * Call it before a dialog closes or a page is left. If unsaved work would be lost, the user is asked, once for all of
 * it. Resolves with false if the user wants to stay.
 */
export async function mayLeave(place: Element = document.documentElement): Promise<boolean> {
  const lost = lostWith(place)
  if (lost.length > 0 && !(await lost[0]!.mayGo())) return false
  for (const work of lost) unsaved.delete(work)
  return true
}

/** Call it before leading away somebody who can't save any more: a question about leaving would be pointless. */
export const forgetUnsaved = () => unsaved.clear()

// Messages that close by themselves (`data-passing`) don't count: they also stay open when the page changes.
const topDialog = () => layers.findLast((layer) => !layer.matches('[data-passing]'))

export const staysOnBack = () => popups.size > 0 || topDialog() !== undefined || stepsBack.size > 0

/**
 * Handles the browser's Back on the page: closes menus, returns to the previous step of a form, or closes the top
 * dialog. A form beneath that dialog stays as it is.
 */
export function goBackHere(): void {
  const dialog = topDialog()
  const step = [...stepsBack].findLast(({ element }) => !dialog || dialog.contains(element()))
  if (popups.size > 0) for (const open of popups) open.value = false
  else if (step) step.back()
  else dialog?.dispatchEvent(new Event('cancel', { cancelable: true }))
}

import { shallowReactive } from 'vue'
import { layers, popups, stepsBack } from './layer'

/** Something on screen that somebody has entered. */
export interface Unsaved {
  element(): Element | null
  /** Whether it would be lost now. */
  changed(): boolean
  /** Asks him. */
  mayGo(): Promise<boolean>
  /** There again after a reload. */
  isKept: boolean
}

export const unsaved = shallowReactive(new Set<Unsaved>())

/** Whoever leaves the page also loses what waits behind another of its tabs. */
const lostWith = (place: Element) =>
  [...unsaved].filter(
    (work) => (place === document.documentElement || place.contains(work.element())) && work.changed(),
  )

export const wouldLose = (place: Element = document.documentElement) => lostWith(place).length > 0

/** Files on their way. Whoever sends one may turn to another page meanwhile, and takes it for sent. */
export const uploads = new Set<symbol>()

export const reloadWouldLose = () =>
  uploads.size > 0 || lostWith(document.documentElement).some(({ isKept }) => !isKept)

/** Asked before a dialog closes or a page is left: once for all that would be lost, and never where nothing would. */
export async function mayLeave(place: Element = document.documentElement): Promise<boolean> {
  const lost = lostWith(place)
  if (lost.length > 0 && !(await lost[0]!.mayGo())) return false
  for (const work of lost) unsaved.delete(work)
  return true
}

// A word of success goes by itself, and with people to the next page.
const topDialog = () => layers.findLast((layer) => !layer.matches('[data-passing]'))

export const staysOnBack = () => popups.size > 0 || topDialog() !== undefined || stepsBack.size > 0

/** What Escape does, for whoever goes back; and when nothing lies on the page, a step back in its form. */
export function goBackHere(): void {
  const dialog = topDialog()
  if (popups.size > 0) for (const open of popups) open.value = false
  else if (dialog) dialog.dispatchEvent(new Event('cancel', { cancelable: true }))
  else [...stepsBack].at(-1)?.()
}

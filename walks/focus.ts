import type { Page } from 'playwright-core'

/** After each key that a test presses, people must be able to see the focus. If they can't, `errors` says why. */
export function watchFocus(page: Page, errors: string[]): void {
  const press = page.keyboard.press.bind(page.keyboard)
  page.keyboard.press = async (key, options) => {
    const hadFocus = await page.evaluate(() => document.activeElement !== document.body)
    await press(key, options)
    // Tab may also move the focus to the browser's own buttons.
    const mayLeave = !hadFocus || key.endsWith('Tab')
    const fault = await page.evaluate(lastingFault, mayLeave).catch((error: Error) => {
      // The key has opened another page, which has no focus yet, or has closed this one.
      if (!/navigation|closed/.test(error.message)) throw error
    })
    if (fault) errors.push(`after ${key}, ${fault}`)
  }
}

/** The fault that is left after three seconds, in which the page can finish what the key has set off. */
async function lastingFault(mayLeave: boolean): Promise<string | undefined> {
  const canvas = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!

  /** The luminance that people perceive when these colours are painted one over the other. */
  function brightness(colours: string[]): number {
    for (const colour of ['#fff', ...colours]) {
      canvas.fillStyle = colour
      canvas.fillRect(0, 0, 1, 1)
    }
    const [red, green, blue] = [...canvas.getImageData(0, 0, 1, 1).data].map((part) =>
      part > 10 ? ((part / 255 + 0.055) / 1.055) ** 2.4 : part / 255 / 12.92,
    )
    return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!
  }

  function contrast(element: Element): number {
    const { outlineColor, outlineOffset } = getComputedStyle(element)
    const grounds: string[] = []
    let ground = parseFloat(outlineOffset) < 0 ? element : element.parentElement
    for (; ground && !ground.matches('dialog'); ground = ground.parentElement)
      grounds.unshift(getComputedStyle(ground).backgroundColor)
    const [dark, light] = [brightness(grounds), brightness([...grounds, outlineColor])].sort((a, b) => a - b)
    return (light! + 0.05) / (dark! + 0.05)
  }

  function isInSight(element: Element): boolean {
    const { left, top, width, height } = element.getBoundingClientRect()
    const parts = [0.1, 0.5, 0.9]
    return parts.some((x) =>
      parts.some((y) => element.contains(document.elementFromPoint(left + x * width, top + y * height))),
    )
  }

  /**
   * The element that shows the focus ring. It may be a card or label around the focused element, or the picture after
   * a checkbox.
   */
  function ringed(active: Element): Element | undefined {
    const around = [active, active.nextElementSibling]
    for (let place = active.parentElement; place; place = place.parentElement) around.push(place)
    return around.find(
      (place): place is Element =>
        !!place && place.getBoundingClientRect().width > 1 && getComputedStyle(place).outlineStyle !== 'none',
    )
  }

  function fault(): string | undefined {
    const active = document.activeElement
    if (!active || active === document.body) return mayLeave ? undefined : 'nothing has the focus'
    // A focused dialog is seen as a whole, and what was pressed with a pointer needs no ring.
    if (active.matches('dialog, .popup, iframe, :not(:focus-visible)')) return undefined
    // A heading needs no ring either, since it can't be pressed.
    if (active.matches('h1, h2')) return undefined
    const name = active.outerHTML.slice(0, 120)
    const ring = ringed(active)
    if (!ring) return `no ring shows the focus: ${name}`
    if (!isInSight(ring)) return `the focus is out of sight: ${name}`
    if (contrast(ring) < 3) return `the ring of the focus is too faint: ${name}`
    return undefined
  }

  for (let turn = 0; turn < 30 && fault(); turn++) await new Promise((resolve) => setTimeout(resolve, 100))
  return fault()
}

import { h, render, type Component } from 'vue'
import { SHEET_STYLES } from '@/records/links/sheetStyles'

const saysNothing =
  /^(none|normal|block|inline|row|nowrap|fill|baseline|visible|0px|0px none .*|0 1 auto|rgba\(0, 0, 0, 0\))$/

/** Renders a component as HTML for a mail: with all styles inline, and with absolute addresses. */
export function markupOf<Props extends object>(
  component: abstract new (...args: never[]) => { $props: Props },
  props: NoInfer<Props>,
): string {
  const sheet = document.body.appendChild(document.createElement('div'))
  sheet.style.cssText = 'position: fixed; width: 640px; visibility: hidden'
  try {
    render(h(component as Component, props), sheet)
    const elements = [...sheet.querySelectorAll('*')]
    const looks = elements.map((element) => lookOf(element, element.parentElement === sheet))
    for (const [place, element] of elements.entries()) {
      // An empty element is only visible by its size, which mail programs ignore.
      if (element.matches('span:empty')) element.remove()
      element.setAttribute('style', looks[place]!)
      element.removeAttribute('class')
      if (element instanceof HTMLImageElement) element.setAttribute('src', element.src)
      if (element instanceof HTMLAnchorElement) element.setAttribute('href', element.href)
    }
    return sheet.innerHTML
  } finally {
    render(null, sheet)
    sheet.remove()
  }
}

/** The elements to which mail programs add a margin by default. */
const spaced = new Set(['H1', 'H2', 'H3', 'H4', 'H5', 'H6', 'P', 'UL', 'OL'])

/** Browsers report the result of `color-mix` in a format that mail programs don't know. This converts it. */
const plainColour = (value: string) =>
  value.replace(/color\(srgb ([\d.]+) ([\d.]+) ([\d.]+)\)/g, (_, ...parts: string[]) => {
    const [red, green, blue] = parts.slice(0, 3).map((part) => Math.round(Number(part) * 255))
    return `rgb(${red}, ${green}, ${blue})`
  })

function lookOf(element: Element, isOutermost: boolean): string {
  // Without a document type, tables don't inherit all styles from the elements around them.
  const isFresh = isOutermost || element instanceof HTMLTableElement
  const [own, outer] = [getComputedStyle(element), getComputedStyle(element.parentElement!)]
  const valueOf = (name: string) => own.getPropertyValue(name)
  const said = [
    ...SHEET_STYLES.inherited.filter((name) => isFresh || valueOf(name) !== outer.getPropertyValue(name)),
    ...SHEET_STYLES.own.filter(
      (name) =>
        valueOf(name) &&
        (!saysNothing.test(valueOf(name)) || (name === 'margin' && spaced.has(element.tagName))),
    ),
  ].map((name) => `${name}:${plainColour(valueOf(name))}`)
  if (element instanceof HTMLImageElement) said.push(`height:${own.height}`, 'max-width:100%')
  if (element instanceof HTMLTableElement) said.push('width:100%')
  return said.join(';')
}

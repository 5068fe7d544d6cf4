import axe from 'axe-core'
import type { Page } from 'playwright-core'
import { keys } from '../../scripts/allTexts'

/** The faults that no page may have, described so that they can be found. */
export async function faultsOf(page: Page): Promise<string[]> {
  return [...(await sidewaysScrolling(page)), ...(await bareKeys(page)), ...(await barriers(page))]
}

export function sidewaysScrolling(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const { scrollWidth, clientWidth } = document.documentElement
    if (scrollWidth <= clientWidth) return []
    const widest = [...document.body.querySelectorAll('*')].findLast(
      (element) => Math.abs(element.getBoundingClientRect().right + scrollX - scrollWidth) < 1,
    )
    return [`scrolls sideways by ${scrollWidth - clientWidth} pixels: ${widest?.outerHTML.slice(0, 120)}`]
  })
}

const known = new Set(keys)
/** Matches a key without a text, a placeholder without a value, and a missing value that was turned into text. */
const raw = /^[a-z][\w-]*(\.[\w-]+)*\.[A-Z][A-Z\d_]+$|__\w+__|^(undefined|NaN|\[object)$/

async function bareKeys(page: Page): Promise<string[]> {
  const said = await page.evaluate(() => {
    const labels = ['aria-label', 'alt', 'placeholder', 'title'].flatMap((name) =>
      [...document.querySelectorAll(`[${name}]`)].map((element) => element.getAttribute(name)),
    )
    // Read each text node by itself: styles change the capitals in `innerText`, and `textContent` joins neighbouring
    // words.
    const nodes = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (nodes.nextNode()) labels.push(nodes.currentNode.textContent)
    return labels.join(' ')
  })
  const words = new Set(said.split(/[\s,:;()]+/))
  return [...words]
    .filter((word) => raw.test(word) || (word.includes('.') && known.has(word)))
    .map((word) => `shows ${word}`)
}

async function barriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate('window.axe !== undefined'))) await page.evaluate(axe.source)
  const violations = await page.evaluate<axe.Result[]>(
    `axe.run({ resultTypes: ['violations'], iframes: false, preload: false }).then(({ violations }) => violations)`,
  )
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .slice(0, 3)
        .map(
          ({ html, failureSummary = '' }) => `${id}: ${html.slice(0, 140)} ${failureSummary.split('\n')[1]}`,
        ),
    )
}

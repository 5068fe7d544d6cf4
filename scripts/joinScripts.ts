/** A script of the plain build (see `joinedScripts.ts`), or several that are to become one. */
export interface Script {
  /** The name of the dynamically imported part that the script contains, if there is one. */
  name?: string
  modules: string[]
  /** In bytes, compressed. */
  size: number
  /** 2 if the script has styles, which are a file of their own; otherwise 1. */
  requests: number
  imports: Set<Script>
  /** The pages that load the script. */
  pages: Set<Page>
}

export interface Page {
  /** How much the page counts among the others. */
  share: number
}

/** On a phone's connection, one more request takes as much time as this many bytes. */
const requestSize = 6000

/** The script with which another one is best joined. */
interface Offer {
  other?: Script
  gain: number
}

/**
 * Joins scripts that mostly load together, where the requests saved outweigh what some pages then load in vain. It
 * joins the best pair first, until no pair gains anything. Scripts that no page loads stay as they are. Returns the
 * scripts into which others were joined.
 */
export function joinScripts(scripts: Script[]): Script[] {
  const left = new Set(scripts.filter(({ pages }) => pages.size > 0))
  const joined = new Set<Script>()
  const offers = new Map([...left].map((script) => [script, bestFor(script, left)]))
  for (;;) {
    const [script, { gain }] = [...offers].reduce((one, two) => (two[1].gain > one[1].gain ? two : one))
    if (gain === 0) return [...joined]
    // Scripts joined since then may have reduced this gain, so it is calculated again.
    const offer = bestFor(script, left)
    if (offer.other && offer.gain >= gain) {
      join(script, offer.other, left)
      offers.delete(offer.other)
      joined.add(script).delete(offer.other)
    }
    offers.set(script, bestFor(script, left))
  }
}

function bestFor(script: Script, others: Set<Script>): Offer {
  const promising = [...others]
    .map((other) => ({ other, gain: other === script ? 0 : gainOf([script, other]) }))
    .filter(({ gain }) => gain > 0)
    .toSorted((one, two) => two.gain - one.gain)
  let best: Offer = { gain: 0 }
  for (const { other, gain: hoped } of promising) {
    // The list is sorted, and what the two import can only reduce a gain: no later pair can be better.
    if (hoped <= best.gain) break
    const behind = importedBy(script, other)
    const gain = behind.has(script) || behind.has(other) ? 0 : gainOf([script, other, ...behind])
    if (gain > best.gain) best = { other, gain }
  }
  return best
}

/**
 * The gain if the first two scripts become one, and every page that loads either of them has to load all of `needed`.
 */
function gainOf(needed: Script[]): number {
  const [one, two] = needed as [Script, Script]
  // The joined script takes as many requests as the one of the two that had more. The other's are saved.
  const saved = Math.min(one.requests, two.requests) * requestSize
  let gain = 0
  function count(page: Page) {
    let own = saved
    for (const script of needed)
      if (!script.pages.has(page)) own -= script.requests * requestSize + script.size
    gain += own * page.share
  }
  for (const page of one.pages) count(page)
  for (const page of two.pages) if (!one.pages.has(page)) count(page)
  return gain
}

/**
 * All that the two scripts import, directly or not. They are in it themselves only if another script imports them in
 * turn: joining them would then make a circle.
 */
function importedBy(one: Script, two: Script): Set<Script> {
  const all = new Set([...one.imports, ...two.imports])
  all.delete(one)
  all.delete(two)
  for (const script of all) for (const next of script.imports) all.add(next)
  return all
}

function join(script: Script, other: Script, left: Set<Script>): void {
  const behind = importedBy(script, other)
  for (const page of new Set([...script.pages, ...other.pages]))
    for (const needed of [script, other, ...behind]) needed.pages.add(page)
  script.name ??= other.name
  script.modules.push(...other.modules)
  script.size += other.size
  script.requests = Math.max(script.requests, other.requests)
  script.imports = new Set([...script.imports, ...other.imports])
  left.delete(other)
  for (const one of left) if (one.imports.delete(other)) one.imports.add(script)
  script.imports.delete(script)
}

import { layers } from '@/shell/kit/dialogs/layer'

const longest = 60

/**
 * Names the action that the user is about to start, in the words on the screen: the heading of the dialog or page,
 * the button, and the person or thing concerned. A dialog marks that one with `data-about`; otherwise the page's `h1`
 * is taken.
 */
export function nameInSight(): string {
  const place = layers.at(-1) ?? document
  const heading = place.querySelector('h1, h2')
  const button = document.activeElement?.closest('button')
  const about = place.querySelector('[data-about]') ?? document.querySelector('h1')
  const words = [heading, button, about].map((element) => element?.textContent?.replace(/\s+/g, ' ').trim())
  return [...new Set(words.filter((text) => text && text.length <= longest))].join(' · ')
}

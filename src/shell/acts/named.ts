import { layers } from '@/shell/kit/dialogs/layer'

const longest = 60

/**
 * What people are about to set off, in the words in front of them: what the dialog is called, the button, and whom it is
 * about, which a dialog marks by `data-about` where the page's own heading doesn't say it.
 */
export function nameInSight(): string {
  const place = layers.at(-1) ?? document
  const heading = place.querySelector('h1, h2')
  const button = document.activeElement?.closest('button')
  const about = place.querySelector('[data-about]') ?? document.querySelector('h1')
  const words = [heading, button, about].map((element) => element?.textContent?.replace(/\s+/g, ' ').trim())
  return [...new Set(words.filter((text) => text && text.length <= longest))].join(' · ')
}

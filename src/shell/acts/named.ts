import { layers } from '@/shell/kit/dialogs/layer'

const longest = 60

/** What people are about to set off, in the words in front of them: what the dialog or page is called, and the button. */
export function nameInSight(): string {
  const heading = (layers.at(-1) ?? document).querySelector('h1, h2')
  const button = document.activeElement?.closest('button')
  const words = [heading, button].map((element) => element?.textContent?.replace(/\s+/g, ' ').trim())
  return [...new Set(words.filter((text) => text && text.length <= longest))].join(' · ')
}

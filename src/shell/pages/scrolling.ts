interface Place {
  left: number
  top: number
}

const patienceMs = 3000

/**
 * Resolves with the place where a page was left, once the page is long enough to be scrolled there: after Back, its
 * list may still be loading. Until then it is scrolled as far as it goes.
 */
export async function onceLongEnough(place: Place, isOpen: () => boolean): Promise<Place | false> {
  const page = document.documentElement
  const isTooShort = () => page.scrollHeight - page.clientHeight < place.top
  if (isTooShort()) window.scrollTo(place)
  const end = performance.now() + patienceMs
  while (isTooShort()) {
    await new Promise(requestAnimationFrame)
    if (!isOpen() || performance.now() > end) return false
  }
  return place
}

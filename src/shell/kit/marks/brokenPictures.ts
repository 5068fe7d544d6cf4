import { shallowReactive, watch } from 'vue'
import { connection } from '@/shell/live'

const broken = shallowReactive(new Set<string>())

/** True for the address of a picture that could not be loaded: something else stands in until the line is back. */
export const isBroken = (address: string) => broken.has(new URL(address, location.href).href)

/** A browser asks only once for a picture. */
export function watchPictures(): void {
  document.addEventListener(
    'error',
    ({ target }) => target instanceof HTMLImageElement && broken.add(target.src),
    { capture: true },
  )
  watch(connection.connected, (isBack) => {
    if (!isBack) return
    const missing = [...document.images].filter(({ src }) => broken.has(src))
    broken.clear()
    for (const picture of missing) picture.setAttribute('src', picture.src)
  })
}

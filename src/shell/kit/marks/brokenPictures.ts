import { shallowReactive, watch } from 'vue'
import { connection } from '@/shell/live'

const broken = shallowReactive(new Set<string>())

/** Whether the picture at this address could not be loaded. Show something else until the connection is back. */
export const isBroken = (address: string) => broken.has(new URL(address, location.href).href)

/** Notes which pictures could not be loaded, and loads them again after a lost connection: browsers try only once. */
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

import { checkStoredLogin } from '@/areas/accounts'
import { startOutside } from '@/shell/outside'
import { startPageScripts } from '@/shell/pages/pageScripts'
import { preloadPages } from '@/shell/pages/preload'

/** A file of its own, because an area's index that is loaded on use brings all that it hands out, to everybody. */
export function afterStart(): void {
  checkStoredLogin().catch(console.error)
  startOutside().catch(console.error)
  startPageScripts()
  preloadPages()
}

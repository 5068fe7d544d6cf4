import { checkStoredLogin } from '@/areas/accounts'
import { startOutside } from '@/shell/outside'
import { startPageScripts } from '@/shell/pages/pageScripts'
import { preloadPages } from '@/shell/pages/preload'

/**
 * This is a file of its own so that a dynamic import loads no more than these functions. Importing an area's index
 * dynamically would load all that it exports, for everybody.
 */
export function afterStart(): void {
  checkStoredLogin().catch(console.error)
  startOutside().catch(console.error)
  startPageScripts()
  preloadPages()
}

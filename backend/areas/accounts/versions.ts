import { signedIn } from '@backend/access'
import { query } from '@backend/engine'
import { version } from '../../../package.json'

export const versions = {
  /** The newest release, as dotted numbers. A phone may have an older one installed. */
  checkVersion: query({ who: signedIn, args: [], run: () => version }),
}

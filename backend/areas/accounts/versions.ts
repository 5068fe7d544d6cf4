import { isOlderVersion } from '@/records/figures/versions'
import { anybody, signedIn } from '@backend/access'
import { is, query } from '@backend/engine'
import { version } from '../../../package.json'

export const versions = {
  /** The newest release, as dotted numbers. A phone may have an older one installed. */
  checkVersion: query({ who: signedIn, args: [], run: () => version }),

  /** Whether the app that is installed on a phone is still accepted. */
  checkVersionQuelvoManager: query({
    who: anybody,
    args: [is.filled(50)],
    run({ settings: { phoneApp } }, installed) {
      const isBehind = (wanted?: string) => !!wanted && isOlderVersion(installed, wanted)
      const forceUpdate = isBehind(phoneApp.oldest)
      return { hasToUpdate: forceUpdate || isBehind(phoneApp.newest), forceUpdate }
    },
  }),
}

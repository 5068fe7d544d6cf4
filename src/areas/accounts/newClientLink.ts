import { checkoutLink } from '@/records'
import { surroundings } from '@/shell/device/surroundings'

/** The sign-up page of the professional whose app this is; nothing in any other app. */
export function newClientLink(packageId: string | undefined): string | undefined {
  const app = surroundings.signUpApps.find((app) => app.packageId === packageId)
  if (!packageId || !app?.subdomain) return undefined
  return checkoutLink(surroundings.webAddress, app.subdomain, { product: 'invitation', tags: [app.tag] })
}

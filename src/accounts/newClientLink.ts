import { surroundings } from '@/shell/surroundings'

/** The sign-up page of the professional whose app this is; nothing in any other app. */
export function newClientLink(packageId: string | undefined): string | undefined {
  const app = surroundings.signUpApps.find((app) => app.packageId === packageId)
  if (!packageId || !app?.subdomain) return undefined
  const tag = encodeURIComponent(app.tag)
  return `${surroundings.webAddress}/checkout-form/${app.subdomain}?product=invitation&tags%5B0%5D=${tag}`
}

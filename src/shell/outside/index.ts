/*
 * Decides which external services run. The phone part starts at once, while the others wait for
 * the backend's list and are imported only if it names them, so unused ones cost no download.
 */
import { isCordova } from '@/shell/device/phone'
import { qvCall } from '@/shell/live'
import { online } from '@/shell/waiting/online'
import { patiently } from '@/shell/waiting/patiently'
import { services } from './services'

/** Starts the external services that are configured. They are independent: an error in one is only logged. */
export async function startOutside(): Promise<void> {
  if (isCordova())
    patiently(() => import('./phone'))
      .then(({ startPhone }) => startPhone())
      .catch(console.error)
  // Must be set before the imports below, because the layers read their accounts from `services`
  // when they start and when they send.
  services.value = await askForServices()
  const { amplitude, mixpanel, webAnalytics, tagManager, clarity, adPixel, intercom, hubspot } =
    services.value
  if (amplitude || mixpanel)
    import('./analytics').then((layer) => layer.followAnalytics()).catch(console.error)
  if (webAnalytics || tagManager || clarity || adPixel)
    import('./analytics/visitors').then((layer) => layer.followVisitors()).catch(console.error)
  if (intercom) import('./supportChat').then((layer) => layer.startSupportChat(intercom)).catch(console.error)
  if (hubspot) import('./crm').then((layer) => layer.startCrm(hubspot)).catch(console.error)
}

async function askForServices() {
  await online()
  return qvCall('outsideServices')
}

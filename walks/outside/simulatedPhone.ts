/*
 * Opens the application in a browser window that looks to the page like the phone app, and reads
 * back what the page asked of the plug-ins. The simulated plug-ins are installed before the page's
 * own scripts run; they note calls in a list inside the page and answer with fixed values. That
 * list belongs to the loaded document, so it has to be read before the page is loaded anew.
 */
import type { Application, Window } from '../application'

/**
 * `version` is what the simulated getVersionNumber answers, while `system` goes only into the user
 * agent.
 */
export interface Phone {
  version: string
  system: 'Android' | 'iPhone'
}

/**
 * Simulates what the phone app adds to the page. `phone.asked` lists the calls to its plug-ins, `phone.tap(data)`
 * taps a notification, and if `phone.unreadable` is set, its files can't be read.
 */
const plugins = (version: string) => `
  const phone = (window.phone = { asked: [] })
  const noted = (...names) =>
    Object.fromEntries(names.map((name) => [name, (...args) => void phone.asked.push([name, ...args])]))
  const listen = document.addEventListener.bind(document)
  // Whoever asks once the phone is ready hears so at once.
  document.addEventListener = (type, hear, ...rest) => (type === 'deviceready' ? hear() : listen(type, hear, ...rest))
  window.open = noted('open').open
  window.cordova = {
    getAppVersion: { getPackageName: async () => 'com.quelvo.manager', getVersionNumber: async () => '${version}' },
    InAppBrowser: { open: noted('inApp').inApp },
    file: { documentsDirectory: 'file:///documents/', externalDataDirectory: 'file:///external/' },
    plugins: { intercom: noted('registerIdentifiedUser', 'logout') },
  }
  window.AppSettings = { get: (_names, answer) => answer({ onesignalappid: 'push-app' }) }
  window.plugins = {
    socialsharing: noted('share'),
    OneSignal: {
      ...noted('setAppId', 'setLogLevel', 'setExternalUserId'),
      addSubscriptionObserver() {},
      getDeviceState: (answer) => answer({ userId: 'phone-1' }),
      setNotificationOpenedHandler: (hear) => (phone.tap = (additionalData) => hear({ notification: { additionalData } })),
      promptForPushNotificationsWithUserResponse: (answer) => answer(true),
    },
  }
  window.Media = function (path) {
    phone.asked.push(['Media', path])
    return noted('startRecord', 'pauseRecord', 'resumeRecord', 'stopRecord', 'release')
  }
  window.resolveLocalFileSystemURL = (_address, found, failed) =>
    phone.unreadable ? failed({ code: 1 }) : found({ file: (read) => read(new Blob(['RIFF0000WAVEfmt '])) })`

export async function openOnPhone(
  app: Application,
  email: string | undefined,
  path: string,
  { version = '3.0.0', system = 'Android' }: Partial<Phone> = {},
): Promise<Window> {
  const userAgent = `Mozilla/5.0 (${system}) Mobile`
  const page = await app.blankWindow(email, { userAgent, viewport: { width: 360, height: 740 } })
  // This must come before goto, since an init script takes effect from the next navigation. The
  // outer braces make a block, which keeps its constants from clashing with names in the page's
  // scripts.
  await page.addInitScript(`{${plugins(version)}}`)
  await page.goto(app.url + path)
  // phone.tap appears only when the page registers its handler for opened notifications, so a
  // caller can tap one as soon as this returns.
  await page.waitForFunction('phone.tap')
  return page
}

/** The arguments of each call to this function of a plug-in. */
export async function asked(page: Window, name: string): Promise<unknown[][]> {
  const all = await page.evaluate<unknown[][]>('phone.asked')
  // An entry ['open', address, '_blank'] comes back as [address, '_blank'] when 'open' is asked
  // for.
  return all.filter(([one]) => one === name).map(([, ...args]) => args)
}

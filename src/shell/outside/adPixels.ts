import { watch } from 'vue'
import { useRoute, useRouter, type RouteLocation, type Router } from 'vue-router'
import type { Professional } from '@/records'
import type { ServiceAccount } from '@/records/outside'
import { isAdsPixel, isFbPixel } from '@/records/publicPage/pixels'
import { connection } from '@/shell/live'
import { loadScript } from './loadScript'

type Command = (...args: unknown[]) => void

declare global {
  interface Window {
    /**
     * Separate from the tag manager's `dataLayer`, because a professional's account must not get the platform's
     * events.
     */
    adsLayer?: unknown[]
    fbq?: Command & { callMethod?: Command; queue: unknown[] }
  }
}

/**
 * Counts visits to a public page in the professional's own advertising accounts. Without their ids, nothing is
 * loaded.
 */
export function usePixels(professionalAds: () => Professional | undefined): void {
  // These scripts can read everything on the page. So they are not loaded if somebody is signed in, or if the address
  // is an invitation with a name and a key.
  if (connection.token || useRoute().query.email) return
  const router = useRouter()
  watch(
    () => professionalAds()?.personalData.adsPixel,
    (id) => id && isAdsPixel(id) && tellGoogleAds(id.startsWith('AW-') ? id : `AW-${id}`, router),
    { immediate: true },
  )
  watch(
    () => professionalAds()?.personalData.fbPixel,
    (id) => id && isFbPixel(id) && tellFacebook(id, router),
    { immediate: true },
  )
}

/** Counts the visit to the current page in the platform's own advertising account. */
export const countInOwnPixel = ({ key, url }: ServiceAccount, router: Router) =>
  tellFacebook(key, router, url)

/** Where the scripts may run: on all pages of one professional, or on a single page of the platform. */
const placeOf = ({ name, params }: RouteLocation) => params.subdomain ?? name

let isConfined = false

/**
 * Loads a script that must not run on other pages. As scripts can't be unloaded, leaving these pages reloads the
 * window.
 */
function loadConfined(address: string, router: Router): void {
  void loadScript(address)
  if (isConfined) return
  isConfined = true
  const place = placeOf(router.currentRoute.value)
  router.afterEach((to, _from, failure) => {
    if (!failure && placeOf(to) !== place) location.reload()
  })
}

function tellGoogleAds(id: string, router: Router): void {
  const layer = (window.adsLayer ??= [])
  // The script only accepts an `arguments` object as a command, not an array.
  const gtag: Command = function () {
    layer.push(arguments)
  }
  gtag('js', new Date())
  gtag('config', id)
  loadConfined(`https://www.googletagmanager.com/gtag/js?id=${id}&l=adsLayer`, router)
}

const begun = new Set<string>()

function tellFacebook(id: string, router: Router, url = 'https://connect.facebook.net'): void {
  const fbq = (window.fbq ??= facebookQueue())
  if (!begun.has(id)) {
    begun.add(id)
    fbq('set', 'autoConfig', false, id)
    fbq('init', id)
  }
  fbq('trackSingle', id, 'PageView')
  loadConfined(`${url}/en_US/fbevents.js`, router)
}

/**
 * Stores commands until the script has been loaded. `disablePushState` stops the script from tracking changes of
 * page.
 */
function facebookQueue(): NonNullable<Window['fbq']> {
  const fbq: NonNullable<Window['fbq']> = Object.assign(
    (...args: unknown[]) => void (fbq.callMethod ? fbq.callMethod(...args) : fbq.queue.push(args)),
    { queue: [], loaded: true, version: '2.0', disablePushState: true, allowDuplicatePageViews: true },
  )
  Object.assign(window, { _fbq: fbq })
  return fbq
}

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
    /** Not the tag manager's `dataLayer`: what the service tracks is not for a professional's account. */
    adsLayer?: unknown[]
    fbq?: Command & { callMethod?: Command; queue: unknown[] }
  }
}

/** Counts the visit to a public page in the professional's own advertising accounts. Without his ids nothing is loaded. */
export function usePixels(professionalAds: () => Professional | undefined): void {
  // Their scripts can read all that the page can: an account's records, and the name and key in an invitation's address.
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

/** Counts the visit to the page on which it is called in the service's own account. */
export const countInOwnPixel = ({ key, url }: ServiceAccount, router: Router) =>
  tellFacebook(key, router, url)

/** All pages of one professional, or a single page of the service. */
const placeOf = ({ name, params }: RouteLocation) => params.subdomain ?? name

let isConfined = false

/** A script cannot be unloaded. Whoever leaves the pages it is meant for, to log in above all, gets a fresh page. */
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
  // Its script takes nothing but `arguments` for a command.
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

/** Keeps commands until the script has come, and keeps that from following people into the application. */
function facebookQueue(): NonNullable<Window['fbq']> {
  const fbq: NonNullable<Window['fbq']> = Object.assign(
    (...args: unknown[]) => void (fbq.callMethod ? fbq.callMethod(...args) : fbq.queue.push(args)),
    { queue: [], loaded: true, version: '2.0', disablePushState: true, allowDuplicatePageViews: true },
  )
  Object.assign(window, { _fbq: fbq })
  return fbq
}

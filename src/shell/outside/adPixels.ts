import { watch } from 'vue'
import { useRoute } from 'vue-router'
import type { Professional } from '@/records'
import { isAdsPixel, isFbPixel } from '@/records/publicPage/pixels'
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
  // The services read the address, and that of an invitation holds somebody's name, e-mail address and key.
  if (useRoute().query.email) return
  watch(
    () => professionalAds()?.personalData.adsPixel,
    (id) => id && isAdsPixel(id) && tellGoogleAds(id.startsWith('AW-') ? id : `AW-${id}`),
    { immediate: true },
  )
  watch(
    () => professionalAds()?.personalData.fbPixel,
    (id) => id && isFbPixel(id) && tellFacebook(id),
    { immediate: true },
  )
}

function tellGoogleAds(id: string): void {
  const layer = (window.adsLayer ??= [])
  // Its script takes nothing but `arguments` for a command.
  const gtag: Command = function () {
    layer.push(arguments)
  }
  gtag('js', new Date())
  gtag('config', id)
  void loadScript(`https://www.googletagmanager.com/gtag/js?id=${id}&l=adsLayer`)
}

const begun = new Set<string>()

function tellFacebook(id: string): void {
  const fbq = (window.fbq ??= facebookQueue())
  if (!begun.has(id)) {
    begun.add(id)
    fbq('set', 'autoConfig', false, id)
    fbq('init', id)
  }
  fbq('trackSingle', id, 'PageView')
  void loadScript('https://connect.facebook.net/en_US/fbevents.js')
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

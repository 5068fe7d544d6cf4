/*
 * Turns a referral code into a link and offers the ways to pass it on: copying it, opening
 * Facebook, WhatsApp or Gmail with a prepared text, or using the device's own sharing. The texts
 * name the reward as an amount in the user's currency. Each service is opened as a web address,
 * which addressOf builds on a base from deployment.
 */
import { formatCurrency } from '@/records'
import { REFERRAL_REWARDS } from '@/records/referrals'
import { isAndroidMobileApp } from '@/shell/device/device'
import { isCordova } from '@/shell/device/phone'
import { surroundings } from '@/shell/device/surroundings'
import { copyText, showDone, toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { openLinkAppQuelvo } from '@/shell/outside/phone/inAppBrowser'
import { analyticsTrack } from '@/shell/tracking'
import { getCurrency } from '@/shell/words/money'
import { deployment } from './deployment'
import { TRACKING_EVENTS } from './tracking'

export const money = (amount: number) => formatCurrency(amount, getCurrency())

/**
 * Inside the phone application the page's own origin isn't the public site, so the web address is
 * taken instead. Encoding keeps a "&" in the code from ending the ref value.
 */
export function referralLink(code: string): string {
  const origin = isCordova() ? surroundings.webAddress : location.origin
  return `${origin}/acceso-usuarios-plataforma?ref=${encodeURIComponent(code)}`
}

/** Some phone applications seem to have the browser's clipboard and share sheet, but neither works there. */
const offers = (service: 'clipboard' | 'share') => Boolean(navigator[service]) && !isAndroidMobileApp()

export async function copy(text: string, type: string): Promise<void> {
  // If the browser refuses the clipboard, copyText is tried next, so the failure message means
  // that this way failed too.
  const isCopied = offers('clipboard')
    ? await navigator.clipboard.writeText(text).then(
        () => true,
        () => copyText(text),
      )
    : copyText(text)
  if (isCopied) showDone('', t('referrals.COPYDIRECTION', { type }))
  else toast(t('referrals.NOT_COPIED'), 'danger')
}

/** Spaces are written as %20, because not every receiver reads a plus as a space. */
function addressOf(page: string, query: Record<string, string>): string {
  // The query { text: 'a b' } becomes "text=a%20b". Only values are encoded, so the names have to
  // be plain words.
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
  return `${page}?${pairs.join('&')}`
}

export function shareEntries(link: string) {
  const amount = money(REFERRAL_REWARDS.referred)
  const text = t('referrals.SHARETEXTNOEMOJI', { amount })
  // The translation separates its paragraphs with bars, and whatever follows the third is dropped.
  // A bar in the referral code does no harm, as referralLink writes it as %7C.
  const paragraphs = t('referrals.SHARETEXT', { amount, link }).split('|').slice(0, 3)
  const entry = (id: string, label: string, page: string, query: Record<string, string>) => ({
    text: label,
    run() {
      // The entries share one event and are told apart by their id.
      analyticsTrack(TRACKING_EVENTS.mgm.PRO_MGM_SHARE, { share_mgm: id })
      openLinkAppQuelvo(addressOf(page, query))
    },
  })
  return [
    entry('facebook-share', 'Facebook', `${deployment.facebook}/sharer/sharer.php`, {
      kid_directed_site: '0',
      sdk: 'joey',
      u: link,
      display: 'popup',
      ref: 'plugin',
      src: 'share_button',
      t: text,
    }),
    entry('whatsapp-share', 'WhatsApp', `${deployment.whatsapp}/send`, { text: text + link }),
    entry('gmail-share', 'Email', `${deployment.gmail}/mail/u/0/`, {
      view: 'cm',
      fs: '1',
      su: t('referrals.INVITE'),
      body: paragraphs.map((one) => `${one}\n\n`).join(''),
    }),
  ]
}

/**
 * The browser's share sheet comes first. The phone's plugin is used where neither the sheet nor
 * the clipboard is on offer, as in the Android application; otherwise the link is copied.
 */
export async function shareByDevice(link: string): Promise<void> {
  const text = t('referrals.SHARETEXTMOBILE', { amount: money(REFERRAL_REWARDS.referred) })
  const phoneSharing = window.plugins?.socialsharing
  if (offers('share')) await navigator.share({ url: link, text }).catch(() => location.reload())
  else if (phoneSharing && !offers('clipboard')) phoneSharing.share(text, text, null, link)
  else await copy(link, t('referrals.LINK'))
}

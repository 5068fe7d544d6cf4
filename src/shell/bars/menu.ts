import type { RouteLocationNormalized } from 'vue-router'
import type { IconName } from '@/shell/kit'

/** What decides who sees which entry. */
export interface Viewer {
  isProfessional: boolean
  /** The one account with which the service shows itself. */
  isQuelvoDemoAccount: boolean
  /** The team is paid through the payment provider. */
  arePaymentsEnabled: boolean
  /** The viewer may work on the team's plans and products. */
  mayAccessPayments: boolean
  /** The own record has an account with the payment provider that nobody has disabled. */
  isProOrApp: boolean
  /** He has a referral campaign, running or stopped. */
  campaignExists?: boolean
  /** The professional looks through what his collaborators add to the library. */
  validateColabContent: boolean
  /** A professional who uses the application in Spanish. */
  isSpanishProfessional: boolean
  /** The client's professional offers him videos. */
  showVideoSection: boolean
  showNutritionSection: boolean
  showEvolutionSection: boolean
  /** The client whose pages are open is a lead or archived. */
  isLead: boolean
  /** The viewer may work with his clients' documents. */
  mayUseFiles: boolean
  /** The viewer may write to the client whose pages are open. */
  chatWithAll: boolean
  /** Whom the chat opens on: the client whose pages are open or, for a client, his professional. */
  clientId?: string
  professionalId?: string
  /** Something new waits in the chat, */
  notification: boolean
  /** in the conversation with the client whose pages are open, */
  clientHasWritten?: boolean
  /** among a client's tasks, */
  notification_task: boolean
  /** or in the referral programme. */
  showReferralNotif: boolean
  /** What a professional earns by recommending the service. */
  referralReward: string
}

export interface SideMenuItem {
  /** Key of the label. */
  tag: string
  icon?: IconName
  /** Name of the route that the entry opens. */
  href: string
  /** The part of the page that it opens there. */
  section?: string
  /** The entry is the current one while this matches the route's name or path; without it, while its own page is open. */
  isActiveRegex?: string
  /** On these pages nothing but its icon is marked. */
  isIconActiveRegex?: string
  subitems?: SideMenuItem[]
  /** Without it everybody who has the menu sees the entry. */
  see?(viewer: Viewer): boolean
  /** Key of the reason why the entry is there and leads nowhere. */
  blocked?(viewer: Viewer): string | undefined
  /** Whether something new waits behind the entry. */
  notice?(viewer: Viewer): boolean
  /** Whose conversation it opens. */
  partner?(viewer: Viewer): string | undefined
  /** What stands in the label's placeholders. */
  values?(viewer: Viewer): Record<string, string>
  /** The event to report when somebody follows the entry, with its properties. */
  track?(viewer: Viewer): Tracked
  /** The same in the menu of the phone's bar, which has events of its own. */
  trackOnPhone?(viewer: Viewer): Tracked
  /** What happens in place of opening its page. */
  instead?(): void
  badge?: string
}

type Tracked = [event: string, properties?: Record<string, unknown>]

/** An entry as somebody sees it. */
export interface SeenItem extends Pick<
  SideMenuItem,
  'tag' | 'icon' | 'href' | 'section' | 'isActiveRegex' | 'isIconActiveRegex' | 'badge' | 'instead'
> {
  blocked?: string
  notice?: boolean
  partner?: string
  values?: Record<string, string>
  track?: Tracked
  trackOnPhone?: Tracked
  subitems?: SeenItem[]
}

export function menuFor(viewer: Viewer, items: SideMenuItem[]): SeenItem[] {
  return items
    .filter((item) => item.see?.(viewer) ?? true)
    .map((item) => ({
      ...item,
      blocked: item.blocked?.(viewer),
      notice: item.notice?.(viewer),
      partner: item.partner?.(viewer),
      values: item.values?.(viewer),
      track: item.track?.(viewer),
      trackOnPhone: item.trackOnPhone?.(viewer),
      subitems: item.subitems && menuFor(viewer, item.subitems),
    }))
}

/** An entry is current on its own pages and on those of its subentries. */
export function isCurrent(item: Marked, page: Page): boolean {
  if (item.section && item.section !== (page.query?.section ?? 'myProfile')) return false
  const pattern = new RegExp(item.isActiveRegex ?? item.href)
  return (
    pattern.test(String(page.name ?? '')) ||
    pattern.test(page.path) ||
    (item.subitems?.some((subitem) => isCurrent(subitem, page)) ?? false)
  )
}

interface Marked extends Pick<SideMenuItem, 'href' | 'section' | 'isActiveRegex'> {
  subitems?: Marked[]
}

type Page = Pick<RouteLocationNormalized, 'name' | 'path'> & { query?: RouteLocationNormalized['query'] }

import type { RouteLocationNormalized } from 'vue-router'
import type { IconName } from '@/shell/kit'

/** The facts about the signed-in person that decide which menu entries are shown. */
export interface Viewer {
  isProfessional: boolean
  /** Whether this is the account for public demonstrations. */
  isQuelvoDemoAccount: boolean
  /** Whether the team accepts payments through the payment provider. */
  arePaymentsEnabled: boolean
  /** The viewer may work on the team's plans and products. */
  mayAccessPayments: boolean
  /** Whether the professional's own record has an account at the payment provider that isn't disabled. */
  isProOrApp: boolean
  /** Whether the professional has a referral campaign, running or stopped. */
  campaignExists?: boolean
  /** Whether there is a page to approve what collaborators add to the library. */
  validateColabContent: boolean
  /** Whether the viewer is a professional who uses the application in Spanish. */
  isSpanishProfessional: boolean
  /** Whether the client's professional offers videos. The same holds for the two sections below. */
  showVideoSection: boolean
  showNutritionSection: boolean
  showEvolutionSection: boolean
  /** Whether the client whose pages are open is a lead or archived. */
  isLead: boolean
  /** Whether the viewer may work with clients' documents. */
  mayUseFiles: boolean
  /** Whether the viewer may write to the client whose pages are open. */
  chatWithAll: boolean
  /** The person with whom the chat opens: the client whose pages are open or, for clients, their professional. */
  clientId?: string
  professionalId?: string
  /** Whether there is something new in the chat. */
  notification: boolean
  /** Whether the client whose pages are open has written something new. */
  clientHasWritten?: boolean
  /** Whether a client has new tasks. */
  notification_task: boolean
  /** Whether the professional hasn't seen the referral programme yet. */
  showReferralNotif: boolean
  /** The amount that a professional earns for recommending the platform. */
  referralReward: string
}

export interface SideMenuItem {
  /** Key of the label. */
  tag: string
  icon?: IconName
  /** Name of the route that the entry opens. */
  href: string
  /** The part of that page to open. */
  section?: string
  /** The entry is marked as current while this matches the whole name of the route. The default is `href`. */
  isActiveRegex?: string
  /** On these pages only the entry's icon is marked. */
  isIconActiveRegex?: string
  subitems?: SideMenuItem[]
  /** Whether a viewer sees the entry. Without it, everybody who has the menu does. */
  see?(viewer: Viewer): boolean
  /** Key of the text that says why the entry is disabled; `undefined` if it isn't. */
  blocked?(viewer: Viewer): string | undefined
  /** Whether the entry is marked because there is something new on its page. */
  notice?(viewer: Viewer): boolean
  /** The id of the person whose conversation the entry opens. */
  partner?(viewer: Viewer): string | undefined
  /** The values for the placeholders in the label. */
  values?(viewer: Viewer): Record<string, string>
  /** The tracking event to report when the entry is pressed, with its properties. */
  track?(viewer: Viewer): Tracked
  /** The tracking event for the same entry in the menu of a phone's bar. */
  trackOnPhone?(viewer: Viewer): Tracked
  /** Runs instead of opening the entry's page. */
  instead?(): void
  badge?: string
}

type Tracked = [event: string, properties?: Record<string, unknown>]

/** An entry for one viewer, with the results of the functions of `SideMenuItem`. */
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
  const names = new RegExp(`^(${item.isActiveRegex ?? item.href})$`)
  return (
    names.test(String(page.name ?? '')) ||
    (item.subitems?.some((subitem) => isCurrent(subitem, page)) ?? false)
  )
}

interface Marked extends Pick<SideMenuItem, 'href' | 'section' | 'isActiveRegex'> {
  subitems?: Marked[]
}

type Page = Pick<RouteLocationNormalized, 'name'> & { query?: RouteLocationNormalized['query'] }

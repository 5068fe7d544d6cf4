import { CalendarCheck, ChartLine, FolderOpen, House } from '@lucide/vue'
import { FOOTER_CHOICES, type ClientAppOption, type FooterKey } from '@/records'
import type { IconName } from '@/shell/kit'

export interface FooterItem {
  /** Key of its name. */
  tag: string
  icon: IconName
}

export const FOOTER_ITEMS: Record<FooterKey, FooterItem> = {
  evolution: { tag: 'generalwords.EVOLUTION', icon: ChartLine },
  nutrition: { tag: 'generalwords.NUTRY', icon: 'food' },
  bookings: { tag: 'clients.clientside.moreinfo.SESSIONRESERVATION', icon: CalendarCheck },
  videos: { tag: 'library.navbar.VIDEOSESS', icon: 'video' },
  store: { tag: 'clients.clientsoptions.SHOP', icon: 'cart' },
  community: { tag: 'clients.clientside.groups.COMMUNITY', icon: 'group' },
  files: { tag: 'generalwords.FILES', icon: FolderOpen },
}

/** The example for a professional who has not chosen yet. */
export const SAMPLE_FOOTER: FooterKey[] = ['store', 'bookings', 'nutrition']

export const optionTag = (key: ClientAppOption) =>
  key === 'summary' ? 'look.footer.SUMMARY' : FOOTER_ITEMS[key].tag

/** All five places of the bar. Those for which nothing is chosen are undefined. */
export function footerOptions(chosen: FooterKey[]): (FooterItem | undefined)[] {
  return [
    { tag: 'generalwords.INIT', icon: House },
    { tag: 'generalwords.DIARY', icon: 'calendar' },
    ...Array.from(
      { length: FOOTER_CHOICES.most },
      (_, place) => chosen[place] && FOOTER_ITEMS[chosen[place]],
    ),
  ]
}

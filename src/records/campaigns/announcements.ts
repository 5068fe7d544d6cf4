import type { Doc } from '@/store'

type InLanguages = Record<string, string>

/** What the service announces to its professionals. */
export interface Campaign extends Doc {
  /** A "banner" is a strip above the pages; any other is a card on the home page. */
  type: string
  createdAt?: Date
  endDate?: Date
  /** Names of the pages that show it; all without them. */
  routes?: string[]
  title?: InLanguages
  text?: InLanguages
  button?: InLanguages
  linkbutton?: InLanguages
}

/** Anything but http and https could run code. */
export const isAnnouncementLink = (address: string | undefined): address is string =>
  /^https?:\/\/\S+$/i.test(address ?? '')

import type { Component } from 'vue'
import { MyReports } from '@/areas/billing'
import { MyPlatforms } from '@/areas/ownApp'
import { isQuelvoDemoAccount } from '@/shell/account/account'
import { isProfessional } from '@/shell/live'
import { lazyPart } from '@/shell/waiting/lazyPart'
import { TRACKING_EVENTS } from './tracking'

export interface SettingsSection {
  /** The value of `section` in the page's address. */
  key: string
  /** Key of the tab's text. */
  label: string
  /** Loaded when it is first opened. It stays mounted while other tabs are open, so typed text is kept. */
  screen: Component
  /** Who can see the tab. If left out, professionals and collaborators can. */
  see?(): boolean
  /** The event to report when it is opened. */
  pageView?: string
}

const forOwners = () => isProfessional() && !isQuelvoDemoAccount()

/** The tabs of the settings page, in their order. */
export const sections: SettingsSection[] = [
  {
    key: 'myProfile',
    label: 'generalwords.MYPROFILE',
    screen: lazyPart(() => import('./profile/myProfile.vue')),
  },
  {
    key: 'myAccount',
    label: 'generalwords.MYACCOUNT',
    screen: lazyPart(() => import('./profile/myAccount.vue')),
  },
  {
    key: 'myPlatforms',
    label: 'generalwords.MYPLATFORMS',
    screen: MyPlatforms,
    see: forOwners,
    pageView: TRACKING_EVENTS.personalize.PRO_my_platforms_page_view,
  },
  {
    key: 'settings',
    label: 'generalwords.SETTINGS',
    screen: lazyPart(() => import('./preferences/workingPreferences.vue')),
    see: forOwners,
  },
  { key: 'documents', label: 'generalwords.MYREPORTS', screen: MyReports },
]

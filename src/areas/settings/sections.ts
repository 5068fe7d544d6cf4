import type { Component } from 'vue'
import { MyReports } from '@/areas/billing'
import { MyPlatforms } from '@/areas/ownApp'
import { isQuelvoDemoAccount } from '@/shell/account/account'
import { isProfessional } from '@/shell/live'
import { lazyPart } from '@/shell/waiting/lazyPart'
import { TRACKING_EVENTS } from './tracking'

export interface SettingsSection {
  /** What `section` says in the address. */
  key: string
  /** Key of the tab's text. */
  label: string
  /** Loaded when first opened. What is typed into it outlasts a look at the other tabs. */
  screen: Component
  /** It is unmounted by every way of leaving it instead, and starts from what is stored each time. */
  endsOnLeaving?: boolean
  /** Without it professionals and collaborators see the tab. */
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
    endsOnLeaving: true,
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

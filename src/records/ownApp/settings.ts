import type { Professional } from '../people'
import { preferencesOf, type WelcomeEmail } from '../settings/preferences'

/** What the app of a professional is built with. */
export interface AppBrand {
  /** Ids of pictures. */
  customAppIcon?: string
  customAppSplash?: string
  splashBackgroundColor?: string
  splashPoweredTextType?: 'white' | 'black'
}

/**
 * The brand that the professional has sent in. It waits from `updatedAt` until the people who build the apps set
 * `activeAt`.
 */
export interface SentAppBrand extends AppBrand {
  updatedAt?: Date
  activeAt?: Date
  closeAlert?: boolean
}

/** What the professional has chosen and not yet sent. */
export interface AppChanges extends AppBrand {
  customAppVideo?: string
  email?: WelcomeEmail | typeof DELETE
}

/** Sent in place of a video or an e-mail to delete the stored one. */
export const DELETE = 'delete'

/** The least width and height, in pixels. */
export const SMALLEST_PICTURE = { customAppIcon: 464, customAppSplash: 592 }

/** Whether the professional's app is published. Its icon and splash screen can then no longer be changed here. */
export function isRealCustomApp(professional: Professional | undefined): boolean {
  return Boolean(professional?.subscriptionData.activeCustomApp || professional?.personalData.linkToStores)
}

export function sentBrandOf(professional: Professional | undefined): SentAppBrand {
  return professional?.subscriptionData.customAppAddonSetting?.activeSetting ?? {}
}

export function welcomeOf(professional: Professional | undefined) {
  return preferencesOf(professional).customization.activeSetting ?? {}
}

/** Whether the professional has a published app, and has never chosen how it welcomes clients. */
export function lacksWelcome(professional: Professional | undefined): boolean {
  const { videoId, email, updatedAt } = welcomeOf(professional)
  return isRealCustomApp(professional) && !videoId && !email && !updatedAt
}

/** What the professional is told about the app; `undefined` once the good news has been closed. */
export function appStatusOf(professional: Professional): 'unsent' | 'waiting' | 'active' | undefined {
  if (isRealCustomApp(professional)) {
    const { videoId, email, closeAlert } = welcomeOf(professional)
    return (videoId || email) && !closeAlert ? 'active' : undefined
  }
  const { updatedAt, activeAt, closeAlert } = sentBrandOf(professional)
  if (activeAt) return closeAlert ? undefined : 'active'
  return updatedAt ? 'waiting' : 'unsent'
}

/** Which of the four subjects the changes are about. */
export function subjectsOf(changes: AppChanges) {
  return {
    Icon: Boolean(changes.customAppIcon),
    Splash: Boolean(
      changes.customAppSplash || changes.splashBackgroundColor || changes.splashPoweredTextType,
    ),
    Email: Boolean(changes.email),
    Video: Boolean(changes.customAppVideo),
  }
}

/** Which of the two can be read on a colour of three or six digits. */
export function textColourOn(colour: string): 'white' | 'black' {
  const digits = colour.replace('#', '')
  const pairs = digits.length === 3 ? [...digits].map((digit) => digit + digit) : (digits.match(/../g) ?? [])
  const [red = 0, green = 0, blue = 0] = pairs.map((pair) => parseInt(pair, 16))
  // In whole numbers: with fractions the middle grey would fall just short of the middle.
  return 2126 * red + 7152 * green + 722 * blue < 128 * 10_000 ? 'white' : 'black'
}

import type { CatalogueVisibility } from '../nutrition/foods/catalogue'
import type { Doc } from '@/store'
import type { SentAppBrand } from '../ownApp/settings'
import type { LandingInfo } from '../publicPage/landing'
import type { ReportSettings } from '../sales/payments'
import type { AppFooterType } from '../settings/footer'
import type { BookingPreferences, StoredPreferences } from '../settings/preferences'
import { fullName } from './account'

/**
 * The groups in which others have published since this person last looked, and since when each has had something new.
 */
export interface GroupNews {
  groupUnreadMessages?: string[]
  groupUnreadSince?: Record<string, Date>
}

/** The own record of a professional, and of a collaborator alike. */
export interface Professional extends Doc {
  userId: string
  createdAt: Date
  personalData: ProfessionalPersonalData
  subscriptionData: {
    /** The `_id` of the professional who leads the team; only collaborators have it. */
    teamProfessional?: string
    overrideCurrency?: string
    /** The professional has a published app of their own brand, whether or not its pages in the stores are known. */
    activeCustomApp?: boolean
    customAppAddonSetting?: { activeSetting?: SentAppBrand }
    /** When somebody signed up on a colleague's recommendation. */
    beginDemo?: Date
    /** Since when the professional pays for the service. */
    subscriptionActivationDate?: Date
    /**
     * For collaborators: `status` is "active", and `archived` is true once the team has parted from the collaborator.
     */
    status?: string
    archived?: boolean
    /** Where the professional works: one of `BUSINESS_LOCATIONS`. */
    mode?: string
    compliance?: { day?: number; week?: number; month?: number }
    /** The marks of the advertisement by which the professional came. */
    utmSources?: Record<string, unknown>
    /** Only for what outside services are told; it is counted anew each time. */
    numberOfClients?: number
  }
  /** Only the preferences that the professional has chosen: read them through `preferencesOf`. */
  preferences: StoredPreferences
  /** Of a leader: the time zone in which the studio was opened. Read it through `zoneOf`. */
  homeTimeZone?: string
  /**
   * Of a leader: the clients' copies of nutrition plans say whether food was taken out of them, which older versions
   * didn't store.
   */
  marksPlansLackingFood?: boolean
  /** "YYYY-MM": the last month for which the clients got the messages that they may write in a month. */
  chatMonth?: string
  /** Which of the two features the clients' menu has. */
  appFooterType?: AppFooterType
  customMetrics?: CustomMetric[]
  landingInfo?: LandingInfo
  /** The tags that the professional has given to exercises; the backend keeps the list. */
  exerciseTags?: string[]
  quelvoRecipes?: CatalogueVisibility
  paymentsData?: PaymentsData
  configInform?: ReportSettings
  /** When clients may book, and until when they may cancel. */
  bookingPreferences?: Partial<BookingPreferences>
  /** How far somebody new has come with signing up. */
  registerInfo?: { registerStage?: number | null; velmoUser?: boolean; fromSDR?: boolean }
  tracking?: { registerType?: string }
  notifications?: { chat?: boolean; tasks?: boolean } & GroupNews
  /** How far the professional has come in making the application their own. */
  demoSteps?: {
    verticalSteps?: { name: string; completed: boolean }[]
    /** 1 from the moment a step is done until the professional has seen its animation. */
    animationSteps?: number
    /** The sample client who can sign in; the id stays when the sample clients are deleted. */
    sampleClientId?: string
  }
  /** `starterAutopilot`: the professional starts without help, and is welcomed by a video. */
  auxProperties?: { starterAutopilot?: boolean }
  pexoClub?: { active?: boolean | number }
  academyData?: {
    academyCourses?: { id: string }[]
    /** The addresses of the lessons that the professional has completed. */
    videoCourseCompleted?: string[]
    purchaseDate?: Date
    /** When the professional last fetched a birthday's gift. */
    giftDate?: Date
  }
  /** The `_id` of the colleague whose code was used to sign up. */
  referredBy?: string
  /** What the professional pays for the service, in euros. */
  subscriptionPrice?: number
  /** The invitation by which a collaborator has come. */
  guestId?: string
  consents?: Consents
}

/** What somebody agreed to when signing up. */
export interface Consents {
  terms: boolean
  communications?: boolean
  updateDate: Date
}

/** Who the professional is, and how the brand looks to clients. */
export interface ProfessionalPersonalData {
  name: string
  surname: string
  email: string
  /** The address that clients are given in place of the one for signing in. */
  alternativeEmail?: string
  phone?: string
  dialCode?: string
  countryCode?: string
  /** A day, kept as its midnight in UTC. */
  birthdate?: Date
  /** How the professional describes himself to clients. */
  description?: string
  /** One of `BUSINESS_LOCATIONS`. */
  businessLocation?: string
  /** How many clients the professional had when signing up, as a range: "6-15". */
  businessNumber?: string
  /** The professional's own words for a `mode` that is not in the list. */
  modeText?: string
  /** The profession, such as "Nutritionist". */
  mode?: string
  /** The name of the studio. */
  business?: string
  /** The part of the address under which the professional's public pages are found. */
  subdomain?: string
  /** The code with which the professional recommends the service; collaborators have none. */
  referralCode?: string
  colorBackground?: string
  colorText?: string
  /** The colour fades into white. */
  headerDegraded?: boolean
  images?: { logoId?: string; profileId?: string }
  /** Where clients get the phone application of the professional's own brand, if there is one. */
  linkToStores?: Record<string, string>
  /**
   * Outside services that the professional has connected: for mails to many, and to measure advertising. `key` is
   * only a mask.
   */
  activeCampaign?: { URL?: string; key?: string }
  fbPixel?: string
  adsPixel?: string
  /** The place that follows from the network address. */
  ipinfo?: IpInfo
  updatedAt?: Date
}

export interface IpInfo {
  country?: string
  status?: string
  [field: string]: unknown
}

/** The account at the payment provider through which a professional sells. */
export interface PaymentsData {
  stripe_user_id?: string
  disabled?: boolean
  /** The tax rates with which the professional sells. */
  stripeTax?: { stripe_taxRate: string; name: string; percentage: number }[]
  /** -1 for no limit. */
  maxActiveClients?: number
  [field: string]: unknown
}

/** Something that is measured of clients besides their weight. */
export interface CustomMetric {
  id: string
  name: string
  unit: string
  date?: Date
  /** True for a metric of one client alone, false for one that all clients of the professional have. */
  personal: boolean
  instructions?: string
  show?: boolean
  removed?: boolean
  updatedAt?: Date
}

/** The address to which clients write. */
export function contactEmail({ personalData }: Professional): string {
  return personalData.alternativeEmail || personalData.email
}

/** The name under which clients know the professional: the studio's, or the professional's own. */
export function businessName(professional: Professional): string {
  return professional.personalData.business || fullName(professional)
}

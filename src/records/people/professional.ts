import type { CatalogueVisibility } from '../nutrition/foods/catalogue'
import type { Doc } from '@/store'
import type { SentAppBrand } from '../ownApp/settings'
import type { LandingInfo } from '../publicPage/landing'
import type { ReportSettings } from '../sales/payments'
import type { AppFooterType } from '../settings/footer'
import type { BookingPreferences, StoredPreferences } from '../settings/preferences'
import { fullName } from './account'

/** The groups in which others have published since he looked, and when each began to wait for him. */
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
    /** He has a published app of his own, whether or not its pages in the stores are known. */
    activeCustomApp?: boolean
    customAppAddonSetting?: { activeSetting?: SentAppBrand }
    /** When he registered on a colleague's word. */
    beginDemo?: Date
    /** Since when he pays for the service. */
    subscriptionActivationDate?: Date
    /** Of a collaborator: "active", and true once the team has parted from him. */
    status?: string
    archived?: boolean
    /** Where he works: one of `BUSINESS_LOCATIONS`. */
    mode?: string
    compliance?: { day?: number; week?: number; month?: number }
    /** The marks of the advertisement by which he came. */
    utmSources?: Record<string, unknown>
    /** Only what services outside are told; it is counted anew each time. */
    numberOfClients?: number
  }
  /** Only what he has chosen: read them through `preferencesOf`. */
  preferences: StoredPreferences
  /** Of a leader: the time zone in which the studio was opened. Read it through `zoneOf`. */
  homeTimeZone?: string
  /** "YYYY-MM": for which his clients last got the messages that they may write in a month. */
  chatMonth?: string
  /** Which of the two his clients' menu leads to. */
  appFooterType?: AppFooterType
  customMetrics?: CustomMetric[]
  landingInfo?: LandingInfo
  /** The tags that he has given to exercises; the backend keeps the list. */
  exerciseTags?: string[]
  quelvoRecipes?: CatalogueVisibility
  paymentsData?: PaymentsData
  configInform?: ReportSettings
  /** When his clients may book, and until when they may cancel. */
  bookingPreferences?: Partial<BookingPreferences>
  /** How far somebody new has come with signing up. */
  registerInfo?: { registerStage?: number | null; velmoUser?: boolean; fromSDR?: boolean }
  tracking?: { registerType?: string }
  notifications?: { chat?: boolean; tasks?: boolean } & GroupNews
  /** How far he has come in making the application his own. */
  demoSteps?: {
    verticalSteps?: { name: string; completed: boolean }[]
    /** 1 from a step's being done until he has seen its pulse. */
    animationSteps?: number
    /** The one of his sample clients who can sign in; it stays when they are deleted. */
    sampleClientId?: string
  }
  /** `starterAutopilot`: he finds his way in alone, and is welcomed by a video. */
  auxProperties?: { starterAutopilot?: boolean }
  pexoClub?: { active?: boolean | number }
  academyData?: {
    academyCourses?: { id: string }[]
    /** The addresses of the lessons that he has completed. */
    videoCourseCompleted?: string[]
    purchaseDate?: Date
    /** When he last fetched a birthday's gift. */
    giftDate?: Date
  }
  /** The `_id` of the colleague with whose code he registered. */
  referredBy?: string
  /** What he pays for the service, in euros. */
  subscriptionPrice?: number
  /** The invitation by which a collaborator has come. */
  guestId?: string
  consents?: Consents
}

/** What somebody agreed to when he signed up. */
export interface Consents {
  terms: boolean
  communications?: boolean
  updateDate: Date
}

/** Who he is, and how his brand looks to his clients. */
export interface ProfessionalPersonalData {
  name: string
  surname: string
  email: string
  /** The address that his clients are given in place of the one he signs in with. */
  alternativeEmail?: string
  phone?: string
  dialCode?: string
  countryCode?: string
  /** A day, kept as its midnight in UTC. */
  birthdate?: Date
  /** What he tells of himself. */
  description?: string
  /** One of `BUSINESS_LOCATIONS`. */
  businessLocation?: string
  /** How many clients he had when he came, as a band: "6-15". */
  businessNumber?: string
  /** His own words for a `mode` that is not in the list. */
  modeText?: string
  /** His profession, such as "Nutritionist". */
  mode?: string
  /** The name of his studio. */
  business?: string
  /** The part of an address under which his public pages are found. */
  subdomain?: string
  /** With which he recommends the service; collaborators have none. */
  referralCode?: string
  colorBackground?: string
  colorText?: string
  /** The colour fades into white. */
  headerDegraded?: boolean
  images?: { logoId?: string; profileId?: string }
  /** Where his clients get the phone application of his own brand, if he has one. */
  linkToStores?: Record<string, string>
  /** Services outside that he has connected: for mails to many, and to measure advertising. `key` is only a mask. */
  activeCampaign?: { URL?: string; key?: string }
  fbPixel?: string
  adsPixel?: string
  /** The place that his network address tells. */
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
  /** The tax rates that he sells with. */
  stripeTax?: { stripe_taxRate: string; name: string; percentage: number }[]
  /** -1 for as many as he likes. */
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

/** Where a professional's clients write to him. */
export function contactEmail({ personalData }: Professional): string {
  return personalData.alternativeEmail || personalData.email
}

/** Under which a professional's clients know him: his studio's name, or his own. */
export function businessName(professional: Professional): string {
  return professional.personalData.business || fullName(professional)
}

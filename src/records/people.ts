import type { Doc } from '@/store'

export type Role = 'professional' | 'collaborator' | 'client'

/** What a signed-in person may know of his own account. */
export interface Account extends Doc {
  emails: { address: string; verified: boolean }[]
  roles: Role[]
  profile: { language?: string; name?: string }
  createdAt: Date
}

/** A professional or one of his collaborators: the second names the first in `subscriptionData.teamProfessional`. */
export interface Professional extends Doc {
  userId: string
  createdAt: Date
  personalData: ProfessionalPersonalData
  subscriptionData: { teamProfessional?: string; overrideCurrency?: string; [field: string]: unknown }
  preferences: ProfessionalPreferences
  customMetrics?: CustomMetric[]
  paymentsData?: PaymentsData
  bookingPreferences?: Record<string, unknown>
  registerInfo?: Record<string, unknown>
  [field: string]: unknown
}

export interface ProfessionalPersonalData {
  name: string
  surname: string
  email: string
  phone?: string
  business?: string
  subdomain?: string
  mode?: string
  colorBackground?: string
  colorText?: string
  headerDegraded?: boolean
  images?: { logoId?: string; profileId?: string }
  linkToStores?: Record<string, string>
  activeCampaign?: { URL?: string; key?: string }
  fbPixel?: string
  adsPixel?: string
  ipinfo?: IpInfo
  updatedAt?: Date
  [field: string]: unknown
}

export interface IpInfo {
  country?: string
  status?: string
  [field: string]: unknown
}

export interface ProfessionalPreferences {
  settings?: { language?: string; timeZone?: string; [field: string]: unknown }
  colab?: Record<string, boolean | undefined>
  [field: string]: unknown
}

export interface PaymentsData {
  stripe_user_id?: string
  disabled?: boolean
  stripeTax?: unknown
  maxActiveClients?: number
  [field: string]: unknown
}

export interface CustomMetric {
  id: string
  name: string
  unit: string
  date?: Date
  personal: boolean
  instructions?: string
  show?: boolean
  removed?: boolean
  updatedAt?: Date
}

/** A client of one professional; `status` "lead" marks a prospect. */
export interface Client extends Doc {
  userId?: string
  imgId?: string
  status?: string
  createdAt: Date
  tags?: string[]
  personalData: ClientPersonalData
  subscriptionData: ClientSubscriptionData
  evolution?: Record<string, unknown>
  nutrition?: Record<string, unknown>
  programs?: Record<string, unknown>[]
  [field: string]: unknown
}

export interface ClientPersonalData {
  name: string
  surname: string
  email: string
  phone?: string
  [field: string]: unknown
}

export interface ClientSubscriptionData {
  professionalId: string
  collaboratorId?: string[]
  status?: string
  archived?: boolean
  archivedAt?: Date
  [field: string]: unknown
}

export function fullName(person: { personalData: { name: string; surname: string } } | undefined): string {
  return person ? `${person.personalData.name} ${person.personalData.surname}`.trim() : ''
}

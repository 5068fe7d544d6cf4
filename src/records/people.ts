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
  notifications?: { chat?: boolean }
  /** How far a new professional has come in making the application his own. */
  demoSteps?: { verticalSteps?: { name: string; completed: boolean }[]; animationSteps?: number }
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
  metrics?: { imperialSystem?: boolean }
  colab?: Record<string, boolean | undefined>
  /** With "no" the person writes only to the clients assigned to him. */
  chat?: { withAll?: string }
  /** Sections that the clients' menu leaves out. */
  appFooter?: { removeFeaturesConfiguration?: string[] }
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

/** What a client has come for, in the words that records carry in every language. */
export const clientServices = ['Entrenamiento', 'Nutrición', 'No especificado'] as const

export type ClientService = (typeof clientServices)[number]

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
  /** What has changed since the client last looked. */
  notifications?: { chat?: boolean; task?: boolean }
  programs?: Record<string, unknown>[]
  settings?: { measureSystem?: string }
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
  /** The plan's state at the payment provider, or "activeGuest" for a client without a plan. */
  status?: string
  plan_name?: string
  planActive?: boolean
  stripeSubscription?: string
  cancel_at_period_end?: boolean
  current_period_end?: Date
  ended_at?: Date
  /** Invited to the application, and not in it yet. */
  pendingInvitation?: boolean
  waitingForOfferedPlan?: boolean
  archived?: boolean
  archivedAt?: Date
  /** How much of what was planned the client has done, in percent. */
  compliance?: { week?: number; month?: number; lastCalEventCompleted?: Date }
  unreadPurchases?: boolean
  [field: string]: unknown
}

/** Somebody invited to become a client or a collaborator. */
export interface Guest extends Doc {
  type: 'client' | 'collaborator'
  professionalId: string
  name: string
  surname: string
  email: string
  /** The plan offered with the invitation, or "NA". */
  plan?: string
  createdAt: Date
  /** The day he joined. */
  enrolledAt?: Date
  /** The link that was sent. */
  url: string
}

/** A word by which a team groups its clients. */
export interface ClientTag extends Doc {
  type: 'client'
  name: string
  team: string
  owner: string
  automations: unknown[]
  createdAt: Date
}

export function fullName(person: { personalData: { name: string; surname: string } } | undefined): string {
  return person ? `${person.personalData.name} ${person.personalData.surname}`.trim() : ''
}

import type { Doc } from '@/store'

/**
 * A professional trains clients. He may lead a team of collaborators, who then look after the clients assigned to them.
 * Each of them has an account to sign in with, and a record of his own that names the account in `userId`.
 */
export type Role = 'professional' | 'collaborator' | 'client'

/** What a signed-in person may know of his own account. */
export interface Account extends Doc {
  emails: { address: string; verified: boolean }[]
  roles: Role[]
  profile: { language?: string; name?: string }
  createdAt: Date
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
    [field: string]: unknown
  }
  preferences: ProfessionalPreferences
  customMetrics?: CustomMetric[]
  paymentsData?: PaymentsData
  /** When his clients may book, and until when they may cancel. */
  bookingPreferences?: Record<string, unknown>
  /** How far somebody new has come with signing up. */
  registerInfo?: Record<string, unknown>
  notifications?: { chat?: boolean }
  /** How far he has come in making the application his own. */
  demoSteps?: { verticalSteps?: { name: string; completed: boolean }[]; animationSteps?: number }
  [field: string]: unknown
}

/** Who he is, and how his brand looks to his clients. */
export interface ProfessionalPersonalData {
  name: string
  surname: string
  email: string
  phone?: string
  /** His profession, such as "Nutritionist". */
  mode?: string
  /** The name of his studio. */
  business?: string
  /** The part of an address under which his public pages are found. */
  subdomain?: string
  colorBackground?: string
  colorText?: string
  /** The colour fades into white. */
  headerDegraded?: boolean
  images?: { logoId?: string; profileId?: string }
  /** Where his clients get the phone application of his own brand, if he has one. */
  linkToStores?: Record<string, string>
  /** Services outside that he has connected: for mails to many, and to measure advertising. */
  activeCampaign?: { URL?: string; key?: string }
  fbPixel?: string
  adsPixel?: string
  /** The place that his network address tells. */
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
  /** What his collaborators may do. */
  colab?: Record<string, boolean | undefined>
  /** With "no" the person writes only to the clients assigned to him. */
  chat?: { withAll?: string }
  /** Sections that the clients' menu leaves out. */
  appFooter?: { removeFeaturesConfiguration?: string[] }
  [field: string]: unknown
}

/** The account at the payment provider through which a professional sells. */
export interface PaymentsData {
  stripe_user_id?: string
  disabled?: boolean
  /** The tax rates that he sells with. */
  stripeTax?: unknown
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

/** Somebody who trains with a professional, or may do so one day. Who trains with two has two records. */
export interface Client extends Doc {
  /** Absent while there is no account. */
  userId?: string
  imgId?: string
  /** "lead" for somebody who is only interested yet. */
  status?: string
  createdAt: Date
  /** The names of tags. */
  tags?: string[]
  personalData: ClientPersonalData
  subscriptionData: ClientSubscriptionData
  /** Measures, photos and goals over time. */
  evolution?: Record<string, unknown>
  nutrition?: Record<string, unknown>
  programs?: Record<string, unknown>[]
  /** What has changed since the client last looked. */
  notifications?: { chat?: boolean; task?: boolean }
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

/** What a client has come for, in the words that records carry in every language. */
export const clientServices = ['Entrenamiento', 'Nutrición', 'No especificado'] as const

export type ClientService = (typeof clientServices)[number]

/** With whom the client is, and by which plan. */
export interface ClientSubscriptionData {
  professionalId: string
  /** Everybody in the team who looks after the client: ids of `Professionals`. */
  collaboratorId?: string[]
  /** The plan's state at the payment provider, or "activeGuest" for a client without a plan. */
  status?: string
  /** Without a plan "Añadido" for a client whom the team has added, and "Invitado" once he is in the application. */
  plan_name?: string
  /** True once a plan has started. */
  planActive?: boolean
  /** Its id at the payment provider. */
  stripeSubscription?: string
  cancel_at_period_end?: boolean
  current_period_end?: Date
  ended_at?: Date
  /** Invited to the application, and not in it yet. */
  pendingInvitation?: boolean
  /** Has been offered a plan, and not taken one yet. */
  waitingForOfferedPlan?: boolean
  archived?: boolean
  archivedAt?: Date
  /** How much of what was planned the client has done, in percent. */
  compliance?: { week?: number; month?: number; lastCalEventCompleted?: Date }
  /** Has bought something that nobody in the team has looked at. */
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
  /** Who leads the team, and who in it has made the tag. */
  team: string
  owner: string
  automations: unknown[]
  createdAt: Date
}

/** Who counts among a team's clients: neither leads nor the archived, who keep only their page of information. */
export const activeClients = { status: { $ne: 'lead' }, 'subscriptionData.archived': { $ne: true } }

export function isActiveClient({ status, subscriptionData }: Client): boolean {
  // While his page opens there may be no more of him than a list has brought.
  return status !== 'lead' && !subscriptionData?.archived
}

export function fullName(person: { personalData: { name: string; surname: string } } | undefined): string {
  return person ? `${person.personalData.name} ${person.personalData.surname}`.trim() : ''
}

/** Under which a professional's clients know him: his studio's name, or his own. */
export function businessName(professional: Professional): string {
  return professional.personalData.business || fullName(professional)
}

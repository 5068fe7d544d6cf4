import type { Doc } from '@/store'
import type { ReachedAchievement } from '../evolution/achievements'
import type { Evolution } from '../evolution/evolution'
import type { Question, SentForm } from '../forms'
import type { ClientPlan } from '../nutrition/plans/clientPlans'
import type { SessionVoucher, VoucherSeries } from '../vouchers'
import type { Automation } from '../sales/automations'
import type { Coupon } from '../sales/provider'
import type { Consents, GroupNews } from './professional'

/**
 * Somebody who trains with a professional, or may do so one day. A person who trains with two professionals has two
 * records.
 */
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
  evolution?: Evolution
  achievements?: ReachedAchievement[]
  nutrition?: { plan?: ClientPlan[] }
  programs?: ClientProgram[]
  /**
   * What a plan will do for the client once it begins or is paid, as the plan was when it was bought. The client
   * doesn't get to see it.
   */
  nextAutomations?: Automation[]
  /** The documents that were given to this client (true) or taken away (false) by name, by their ids. */
  documentAccess?: Record<string, boolean>
  /** What has changed since the client last looked. */
  notifications?: { chat?: boolean; task?: boolean } & GroupNews
  settings?: {
    measureSystem?: string
    /** Until the client chooses, he gets everything but mails about new posts in his groups. */
    notifications?: NotificationChoice
    /** When the client has chosen it or, before that, has accepted the invitation and could get mails. */
    notificationsSince?: Date
  }
  consents?: Consents
}

/** Where a client wants to hear of what is new. */
export const NOTIFICATION_CHOICES = ['none', 'mobile', 'email', 'all'] as const

export type NotificationChoice = (typeof NOTIFICATION_CHOICES)[number]

/** A program of the library, as it was placed on the client's calendar. */
export interface ClientProgram {
  idClientProgram: string
  idProgram: string
  name: string
  weeksCounter: number
  /**
   * The program's weeks as they lie on the client's calendar. One that was deleted after it had begun there stays, and
   * is empty.
   */
  weekIds?: string[]
  startDate: Date
  /** The day after the last. */
  endDate: Date
  removed?: boolean
}

export interface ClientPersonalData {
  name: string
  surname: string
  email: string
  phone?: string
  /** The phone's dial code, "+34", where the client has entered it. */
  prefix?: string
  /** The page on which the client has signed up. */
  originURL?: string
  nickName?: string
  /** "female", "male", or empty. */
  gender?: string
  /** A day, kept as midnight UTC. */
  birthdate?: Date
  /** Words of `clientServices`. */
  services?: string[]
  /** Codes of `allergens`, and free texts. */
  allergies?: string[]
  injuries?: string
  /** One of `FA_VALUES`, or a key of `FA_VALUES_VALUE`. */
  activityFactor?: string
  /** The client reads and writes these notes too, unlike the team's `Notes`. */
  notes?: string
  /** "si" or "no" to each of the seven questions on the client's health. */
  parQ?: string[]
  forms?: SentForm[]
  /** The questions that the record has carried from the start; false while they wait for answers. */
  initialForm?: Question[]
  initialFormCompleted?: boolean
  initialFormCompletedDate?: Date
  /** A sample client, who takes nobody's place. */
  demo?: boolean
}

/** What a client has come for, in the words that records carry in every language. */
export const comesFor = {
  training: 'Entrenamiento',
  nutrition: 'Nutrición',
  unknown: 'No especificado',
} as const

export const clientServices = Object.values(comesFor)

export type ClientService = (typeof clientServices)[number]

/** The name that records hold, in every language, as the plan of a client without one. */
export const withoutPlan = {
  /** The team has added the client, who has not been in the application yet. */
  added: 'Añadido',
  guest: 'Invitado',
} as const

/** With whom the client is, and by which plan. */
export interface ClientSubscriptionData {
  professionalId: string
  /** Everybody in the team who looks after the client: ids of `Professionals`. */
  collaboratorId?: string[]
  /** The plan's state at the payment provider, or "activeGuest" for a client without a plan. */
  status?: string
  /** One of `withoutPlan`, or the plan's own. */
  plan_name?: string
  /** True once a plan has started. */
  planActive?: boolean
  planActiveDate?: Date
  /** When a plan that the client has already bought will begin. */
  planStartsAt?: Date
  /** Another plan, which the client has already bought and which replaces this one on its day. */
  nextPlan?: { id: string; name: string; subscription: string; startsOn: Date }
  /**
   * The id of the plan that the professional has changed for the present one. Its vouchers go on until the first payment
   * for the present plan, which brings that plan's own.
   */
  replacedPlan?: string
  /**
   * The plan as it was when the client bought it: its id, its prices in units, and the months between two charges.
   */
  plan_id?: string
  plan_description?: string
  plan_price?: number
  plan_extra?: number
  plan_currency?: string
  plan_frecuency?: string
  /** The ids of the client and of the subscription at the payment provider. */
  stripeCustomer?: string
  stripeSubscription?: string
  /** A plan of this client has begun with a free trial. There is no second trial with the same professional. */
  hadTrial?: boolean
  /** While it holds for a payment to come. */
  coupon?: Coupon
  start_date?: Date
  canceled_at?: Date
  /** Who has cancelled the plan, the client or the trainer, as a word in that person's language. */
  canceledBy?: string
  cancel_at_period_end?: boolean
  current_period_end?: Date
  ended_at?: Date
  /** Invited to the application, and not in it yet. */
  pendingInvitation?: boolean
  /** When the client last joined this professional or bought something there. Older records don't say. */
  joinedAt?: Date
  /** The id of the product that the client bought then. Undefined if it was a plan, or nothing. */
  joinedWith?: string
  /** Has been offered a plan, and not taken one yet. */
  waitingForOfferedPlan?: boolean
  offeredPlans?: { plan: string }[]
  /** The ids of products that were offered to the client, until they are bought. */
  offeredAddons?: string[]
  /** Where the client trains: one of `clientModes`. */
  mode?: string
  /** Messages a month, and how many are left; -1 for no limit. */
  configChat?: { numLimitChat: number; msgPendingSend: number }
  archived?: boolean
  /** When the client was archived, or will be. */
  archivedAt?: Date
  /**
   * An automation has set that day, or the client has bought something since: he stays, if anything would end by it
   * (`endingsOf`).
   */
  archivedByAutomation?: true
  /** What ended when the client was archived, and may come back when the client does. */
  leftBehind?: { sessions: string[]; plan?: string }
  /** The times that the client has spent in the archive and come back from, oldest first. */
  absences?: { from: Date; until: Date }[]
  /** When the client was last archived or brought back, or the plan's `status` changed. */
  updatedAt?: Date
  /** How much of what was planned the client has done, in percent. */
  compliance?: { week?: number; month?: number; lastCalEventCompleted?: Date }
  /** Has bought something that nobody in the team has looked at. */
  unreadPurchases?: boolean
  /** The newest first. */
  sessionVouchers?: SessionVoucher[]
  /** The renewals that are still to come. */
  voucherSeries?: VoucherSeries[]
}

/** A word by which a team groups its clients. */
export interface ClientTag extends Doc {
  /** A deleted one is in no list, but products and mailed links still name it. */
  type: 'client' | 'deleted'
  name: string
  /** Who leads the team, and who in it has made the tag. */
  team: string
  owner: string
  automations: Automation[]
  createdAt: Date
}

/** A tag with quotes is refused. */
export const hasQuotes = (tag: string): boolean => /["']/.test(tag)

/** Who counts among a team's clients: neither leads nor the archived, who keep only their page of information. */
export const activeClients = { status: { $ne: 'lead' }, 'subscriptionData.archived': { $ne: true } }

export function isActiveClient({ status, subscriptionData }: Client): boolean {
  // While the client's page opens, the record may hold only the fields that a list has brought.
  return status !== 'lead' && !subscriptionData?.archived
}

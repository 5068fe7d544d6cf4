import type { Doc } from '@/store'
import type { Money } from '../figures/money'
import type { RewardType } from './campaign'

/**
 * Somebody who has signed up by the link of a client, the ambassador. The record is kept when either of them is
 * deleted, for the campaign's figures.
 */
export interface ReferredClient extends Doc {
  team: string
  campaignId: string
  embassadorId: string
  referedClientId: string
  createdAt: Date
  /** A lead is either made a client or deleted. */
  activatedAt?: Date
  deletedAt?: Date
  /** The service's commission and the reward, as they were on the day on which the lead was made a client. */
  comission?: number
  reward?: Reward
}

export interface Reward {
  amount: number
  currency: string
  type: RewardType
  /**
   * How much of it the ambassador has received: one payment may be too small to refund all of an automatic reward.
   */
  used: number
  paid: boolean
  /** The lead's first payment has earned it. Otherwise the professional has made the lead a client himself. */
  isByPayment?: boolean
}

/** The first two are both the whole life of the campaign. */
export const campaignPeriods = ['all', 'general', 'currentMonth', 'lastMonth'] as const

export type CampaignPeriod = (typeof campaignPeriods)[number]

export interface CampaignIndicators {
  totalLeads: number
  totalLeadsDeleted: number
  totalClientsActivated: number
  totalClientsIncome: number
  /** In currencies that the professional has sold in before. */
  formerIncome?: Money[]
  totalQuelvoComission: number
}

export interface LeadRow {
  _id: string
  referedClientId: string
  clientId: string
  name: string
  image: string
  email: string
  phone: string
  createdAt: Date
  status: 'lead' | 'client'
  embassadorId: string
  embassadorName: string
}

export interface EmbassadorRow {
  /** The ambassador's id as a client. */
  _id: string
  embassadorName: string
  image: string
  /** When the ambassador's latest lead came. */
  created: Date
  totalLeads: number
  totalClientsActivated: number
  totalRewards: number
  totalRewardsUsed: number
  /** In currencies that the professional has sold in before. */
  formerRewards: Money[]
  formerRewardsUsed: Money[]
}

export interface RewardRow {
  id: string
  fullname: string
  client: { image: string; name: string }
  reward: string
  rewardType: RewardType
  rewardPaid: boolean
}

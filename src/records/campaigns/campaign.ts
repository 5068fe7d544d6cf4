import type { Doc } from '@/store'
import { priceText } from '../figures/money'
import type { Professional } from '../people'

/** An automatic reward is refunded from the ambassador's next payment; a manual one is paid by the professional. */
export const REFERAL_CAMPAIGN_REWARD_TYPE = { AUTOMATIC: 'automatic', MANUAL: 'manual' } as const

export type RewardType = (typeof REFERAL_CAMPAIGN_REWARD_TYPE)[keyof typeof REFERAL_CAMPAIGN_REWARD_TYPE]

/** The terms on which a professional's clients bring new clients. */
export interface CampaignTerms {
  active: boolean
  comission: {
    rewardActive: boolean
    /** What an ambassador earns for each lead who is made a client. */
    referalReward: number
    /** The currency in which the amount was set. The backend notes it. */
    currency?: string
    type: RewardType
    /** What the service takes for each. */
    quelvoComission: number
  }
  notification: { notificationActive: boolean; enableChat: boolean; enableEmail: boolean }
}

/** A professional has one campaign at most, so links that were shared earlier work again when it is restarted. */
export interface ReferalCampaign extends Doc, CampaignTerms {
  team: string
  createdAt: Date
  updatedAt: Date
}

/** The terms while they are edited: the amount may be missing. */
export interface CampaignDraft extends Omit<CampaignTerms, 'comission'> {
  comission: Omit<CampaignTerms['comission'], 'referalReward'> & { referalReward?: number }
}

/**
 * What an ambassador earns now. An amount that was set in another currency doesn't count until the professional sets
 * a new one.
 */
export function rewardOffered(
  { comission: { rewardActive, referalReward: amount, currency } }: CampaignTerms,
  soldIn: string,
): { amount: number; currency: string } | undefined {
  return rewardActive && currency === soldIn ? { amount, currency } : undefined
}

/** What was promised before the currency changed: "20000CLP $". */
export function restingReward(
  { comission }: Pick<CampaignDraft, 'comission'>,
  soldIn: string,
): string | undefined {
  const { rewardActive, referalReward: amount = 0, currency = soldIn } = comission
  return rewardActive && currency !== soldIn ? rewardText({ amount, currency }) : undefined
}

export function rewardTypeOf({ paymentsData }: Professional): RewardType {
  return paymentsData ? REFERAL_CAMPAIGN_REWARD_TYPE.AUTOMATIC : REFERAL_CAMPAIGN_REWARD_TYPE.MANUAL
}

/** The draft for a professional who has no campaign yet. */
export function baseReferalCampaignObject(terms: {
  price: number
  rewardPaymentType: RewardType
}): CampaignDraft {
  return {
    active: false,
    comission: { rewardActive: false, quelvoComission: terms.price, type: terms.rewardPaymentType },
    notification: { notificationActive: false, enableChat: false, enableEmail: false },
  }
}

/** Switching something off also switches off everything that depends on it. */
export function resetCampaignValues({ active, comission, notification }: CampaignDraft): CampaignDraft {
  const rewardActive = active && comission.rewardActive
  const notificationActive = active && notification.notificationActive
  return {
    active,
    comission: {
      ...comission,
      rewardActive,
      referalReward: rewardActive ? comission.referalReward : undefined,
    },
    notification: {
      notificationActive,
      enableChat: notificationActive && notification.enableChat,
      enableEmail: notificationActive && notification.enableEmail,
    },
  }
}

/** The terms as they are stored. Notices without a way to be sent are switched off. */
export function prepareCampaignDataForSave(draft: CampaignDraft, professional: Professional): CampaignTerms {
  const { active, comission, notification } = resetCampaignValues(draft)
  return {
    active,
    comission: {
      ...comission,
      referalReward: comission.referalReward ?? 0,
      type: rewardTypeOf(professional),
    },
    notification: {
      ...notification,
      notificationActive: notification.enableChat || notification.enableEmail,
    },
  }
}

/** "10€", "12.50£". */
export const rewardText = ({ amount, currency }: { amount: number; currency: string }) =>
  priceText(amount, currency, 'campaigns')

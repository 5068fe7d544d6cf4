import type { Professional } from '../people'
import { serviceAddressOf, type Site } from '../sales/link'
import type { Offer } from '../sales/offers'

export const QUESTIONS = ['one', 'two', 'three', 'four', 'five', 'six'] as const

const eight = [1, 2, 3, 4, 5, 6, 7, 8] as const
export const PICTURE_SLOTS = eight.map((place) => `transformation${place}` as const)
export const FEATURE_LINES = eight.map((place) => `item${place}` as const)

export const mostColumns = 8

/** The `frecuency` of what is paid once. */
export const ONE_TIME = '-1'

/** A professional's public page. */
export interface LandingInfo {
  h1: string
  h2: string
  h3: string
  /** The address of a video; empty without one. */
  youtubeURL: string
  pricing: PricingColumn[] | ''
  /** Ids of pictures; empty where a slot has none. */
  transformations: Record<(typeof PICTURE_SLOTS)[number], string>
  faq: { h1: string } & Record<(typeof QUESTIONS)[number], { q: string; a: string }>
}

export interface PricingColumn extends Record<(typeof FEATURE_LINES)[number], FeatureLine> {
  plan: LandingOffer
  name: string
  description: string
  /** As typed, with or without a currency. */
  oldPrice: string
  recommended: boolean
}

export interface FeatureLine {
  checked: boolean
  description: string
}

/** What the world is told of a plan or product: nothing of its automations, or of its ids at the payment provider. */
export interface LandingOffer {
  id: string
  name: string
  description: string
  price: number | string
  currency: string
  frecuency: string | number
  firstMonthExtra?: number
  trialPeriod?: number | false
  /** Set while nobody can buy it, because it needs a new price, or its voucher has expired. */
  hidden?: true
  stripePlan?: ''
  stripeProduct?: ''
}

export function landingOfferOf(offer: Offer): LandingOffer {
  const { _id: id, name, description, price, currency } = offer
  const told = { id, name, description, price, currency }
  if (!('frecuency' in offer)) return { ...told, frecuency: ONE_TIME, stripePlan: '', stripeProduct: '' }
  const { frecuency, firstMonthExtra, trialPeriod } = offer
  return { ...told, frecuency, trialPeriod, ...(firstMonthExtra !== undefined && { firstMonthExtra }) }
}

export const isOneTime = ({ frecuency }: Pick<LandingOffer, 'frecuency'>) => String(frecuency) === ONE_TIME

/** Of the plan table. */
export const columnsOf = (landing: LandingInfo | undefined): PricingColumn[] => landing?.pricing || []

/** Those that visitors see. */
export const shownColumns = (landing: LandingInfo | undefined) =>
  columnsOf(landing).filter(({ plan }) => !plan.hidden)

/** A record with something under each of the names. */
export function forEachOf<Name extends string, Value>(names: readonly Name[], make: (name: Name) => Value) {
  return Object.fromEntries(names.map((name) => [name, make(name)])) as Record<Name, Value>
}

export function blankLanding(h1: string): LandingInfo {
  return {
    h1,
    h2: '',
    h3: '',
    youtubeURL: '',
    pricing: [],
    transformations: forEachOf(PICTURE_SLOTS, () => ''),
    faq: { h1: '', ...forEachOf(QUESTIONS, () => ({ q: '', a: '' })) },
  }
}

/** The filled slots, each with its number. */
export function picturesOf({ transformations }: LandingInfo): { fileId: string; number: number }[] {
  return PICTURE_SLOTS.map((slot, place) => ({ fileId: transformations[slot], number: place + 1 })).filter(
    ({ fileId }) => fileId,
  )
}

export function landingAddressOf(professional: Professional, site: Site): string {
  return `${serviceAddressOf(professional, site)}/${professional.personalData.subdomain}/landing`
}

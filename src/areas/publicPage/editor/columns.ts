/*
 * Prepares what the editor of the public page's price table works with: a blank column, three
 * example columns and the list of offers to choose from. Plans and products both pass through
 * landingOfferOf, so one function can word them all. A column is a draft until its plan is set.
 */
import type { SubscriptionPlan, Addon } from '@/records/sales'
import { moneyText } from '@/records'
import {
  FEATURE_LINES,
  forEachOf,
  isOneTime,
  landingOfferOf,
  ONE_TIME,
  type LandingOffer,
  type PricingColumn,
} from '@/records/publicPage'
import { teamPreferences } from '@/shell/account/preferences'
import type { Choice } from '@/shell/kit'
import { t } from '@/shell/language'
import { renewalText } from '@/shell/words/prices'

/** A column for which no offer may be chosen yet. */
export type ColumnDraft = Omit<PricingColumn, 'plan'> & { plan?: LandingOffer }

export function blankColumn(): ColumnDraft {
  const lines = forEachOf(FEATURE_LINES, () => ({ checked: true, description: '' }))
  return { plan: undefined, name: '', description: '', oldPrice: '', recommended: false, ...lines }
}

/** Example columns for a page that has no plans yet. */
export function exampleColumns(): PricingColumn[] {
  const { currency } = teamPreferences().payments
  // The blank column is spread first so that the values below replace its own; any further feature
  // lines stay checked without a description. The quarterly example, with '3', is recommended and
  // has all three lines checked, while the monthly one, with '1', leaves item3 unchecked.
  const example = (name: string, price: number, frecuency: string): PricingColumn => ({
    ...blankColumn(),
    plan: { id: '', name, description: '', price, currency, frecuency },
    recommended: frecuency === '3',
    item1: { checked: true, description: t('landingpage.example.PLAN') },
    item2: { checked: frecuency !== ONE_TIME, description: t('landingpage.example.CHAT') },
    item3: { checked: frecuency === '3', description: t('landingpage.example.REVIEW') },
  })
  return [
    example(t('landingpage.example.MONTHLY'), 50, '1'),
    example(t('landingpage.example.QUARTERLY'), 135, '3'),
    example(t('landingpage.example.SINGLE'), 30, ONE_TIME),
  ]
}

/** The choices of plans and products, each group under a heading that can't be chosen. */
export function offerOptions(plans: SubscriptionPlan[], products: Addon[]): Choice<string>[] {
  // The value of a heading must differ from the ids of the offers, which share the same list.
  const divider = (value: string, label: string) => ({ value, label, disabled: true })
  const options = (offers: (SubscriptionPlan | Addon)[]) => offers.map(landingOfferOf).map(optionOf)
  // A group without offers gets no heading either, so with neither plans nor products the list is
  // empty.
  return [
    ...(plans.length > 0
      ? [divider('plans', `--- ${t('landingpage.SUSPLANS')} ---`), ...options(plans)]
      : []),
    ...(products.length > 0
      ? [
          divider('gap', ''),
          divider('products', `--- ${t('landingpage.PUNTUALPAYS')} ---`),
          ...options(products),
        ]
      : []),
  ]
}

function optionOf(offer: LandingOffer): Choice<string> {
  const { id, name, price, currency } = offer
  // A one-time offer shows its price followed by the word for "once"; other offers show their
  // renewal terms.
  const terms = isOneTime(offer)
    ? `${moneyText(price, currency, 'choiceOfPlans')} ${t('landingpage.PUNTUAL')}`
    : renewalText(offer, 'choiceOfPlans')
  return { value: id, label: `${name} -- ${terms}` }
}

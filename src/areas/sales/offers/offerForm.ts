import { watch, type Ref } from 'vue'
import { NO_TAX, voucherOf, type Automation, type Offer } from '@/records/sales'
import { voucherEntry, type VoucherDefinition, type VoucherOrigin } from '@/records/vouchers'
import { teamPreferences } from '@/shell/account/preferences'
import { now } from '@/shell/clock'
import { showDone } from '@/shell/kit'
import { accountTaxes } from './taxes'

export const sellingCurrency = () => teamPreferences().payments.currency

/** The fields that plans and products have in common. */
export interface OfferForm {
  name: string
  description: string
  price: string
  currency: string
  taxStripeId: string
  visibleAllClients: boolean
  image: string | undefined
  /** Without the voucher. */
  automations: Automation[]
  voucher: VoucherDefinition | undefined
}

/**
 * Whether price and tax can still be set: for a new offer, and for one in another currency than the team sells in
 * now.
 */
export const hasOpenTerms = (offer: Offer | undefined) => !offer || offer.currency !== sellingCurrency()

/**
 * The form for an offer, in the team's present `currency`. A price in another currency is left out, and has to be
 * entered again.
 */
export function offerFormOf(offer: Offer | undefined, currency: string): OfferForm {
  const taxes = accountTaxes().map(({ value }) => value)
  const taxStripeId = offer?.taxStripeId || taxes[0]!
  const voucher = offer && voucherOf(offer)
  return {
    name: offer?.name ?? '',
    description: offer?.description ?? '',
    price: offer?.currency === currency ? String(offer.price) : '',
    currency,
    taxStripeId: taxes.includes(taxStripeId) ? taxStripeId : NO_TAX,
    visibleAllClients: offer?.visibleAllClients ?? false,
    image: offer?.image || undefined,
    automations: offer?.automations.filter(({ type }) => type !== 'sessionsBonus') ?? [],
    // The voucher's editor returns this as text. If it were a number here, it would count as changed by the user.
    voucher: voucher && { ...voucher, sessions: String(voucher.sessions) },
  }
}

/** Clears the entered amounts if the team's currency changes while the form is open. */
export function followCurrency(form: Ref<OfferForm & { firstMonth?: string }>): void {
  watch(sellingCurrency, (currency) => {
    Object.assign(form.value, { currency, price: '' }, form.value.firstMonth && { firstMonth: '' })
  })
}

/**
 * The fields that can be changed at any time. The picture is not included, because the two methods expect a missing
 * one in different forms.
 */
export function editablePart(form: OfferForm, origin: VoucherOrigin) {
  const { name, description, visibleAllClients, automations, voucher } = form
  const linked = voucher ? [voucherEntry(voucher, origin, now())] : []
  return { name, description, visibleAllClients, automations: [...automations, ...linked] }
}

export function termsPart({ currency, taxStripeId }: OfferForm) {
  return {
    currency,
    taxStripeId,
    taxName: accountTaxes().find(({ value }) => value === taxStripeId)?.label ?? '',
  }
}

export function tellSaved(title: string, text: string): void {
  showDone(title, text, 2500)
}

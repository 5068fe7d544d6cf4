import { watch, type Ref } from 'vue'
import { NO_TAX, voucherOf, type Automation, type Offer } from '@/records/sales'
import { voucherEntry, type VoucherDefinition, type VoucherOrigin } from '@/records/vouchers'
import { teamPreferences } from '@/shell/account/preferences'
import { now } from '@/shell/clock'
import { showDone } from '@/shell/kit'
import { accountTaxes } from './taxes'

export const sellingCurrency = () => teamPreferences().payments.currency

/** What the dialogs of plans and products both ask for. */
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

/** Whether the terms can be set: those of a new offer, and of one that has to be priced anew. */
export const hasOpenTerms = (offer: Offer | undefined) => !offer || offer.currency !== sellingCurrency()

/** In the `currency` in which the team sells. An amount in another one says nothing there, and is asked for again. */
export function offerFormOf(offer: Offer | undefined, currency: string): OfferForm {
  const taxes = accountTaxes().map(({ value }) => value)
  const taxStripeId = offer?.taxStripeId || taxes[0]!
  return {
    name: offer?.name ?? '',
    description: offer?.description ?? '',
    price: offer?.currency === currency ? String(offer.price) : '',
    currency,
    taxStripeId: taxes.includes(taxStripeId) ? taxStripeId : NO_TAX,
    visibleAllClients: offer?.visibleAllClients ?? false,
    image: offer?.image || undefined,
    automations: offer?.automations.filter(({ type }) => type !== 'sessionsBonus') ?? [],
    voucher: offer && voucherOf(offer),
  }
}

/** Amounts that were typed in another currency than the team sells in by now are asked for again. */
export function followCurrency(form: Ref<OfferForm & { firstMonth?: string }>): void {
  watch(sellingCurrency, (currency) => {
    Object.assign(form.value, { currency, price: '' }, form.value.firstMonth && { firstMonth: '' })
  })
}

/** What can be changed at any time, but for the picture: each call has its own way to say that there is none. */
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

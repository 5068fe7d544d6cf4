/*
 * Turns codes into translated words, and some of them into status chips. Each table of text keys
 * is wrapped once by `wordFor` or `chipFor`, and the translation happens at each call, in the
 * language of that moment. The two differ for codes that their table lacks: `wordFor` gives
 * `undefined` and leaves the fallback to the caller, while `chipFor` shows the code itself.
 */
import { comesFor } from '@/records'
import { t } from '@/shell/language'

/** Makes a function that translates codes from records or the payment provider. Unknown codes give `undefined`. */
function wordFor<Known extends string>(keys: Record<Known, string>) {
  // A code known to the compiler always gives a string; the second signature makes callers with an
  // arbitrary string handle `undefined`.
  function word(code: Known): string
  function word(code: string | undefined): string | undefined
  function word(code: string | undefined) {
    // `hasOwn` keeps inherited names such as "toString" from counting as codes.
    return code !== undefined && Object.hasOwn(keys, code) ? t(keys[code as Known]) : undefined
  }
  return word
}

export const typeString = wordFor({
  generic: 'library.nutrition.food.GENERICFOOD',
  specific: 'library.nutrition.food.ESPECIFICFOOD',
  supplement: 'library.nutrition.food.SUPLEMENT',
})

export const genderStringHelper = wordFor({
  male: 'clients.clientside.information.MALE',
  man: 'clients.clientside.information.MALE',
  female: 'clients.clientside.information.FEMALE',
  woman: 'clients.clientside.information.FEMALE',
})

export const getServiceText = wordFor({
  [comesFor.training]: 'modals.editclientprofile.TRAINNING',
  [comesFor.nutrition]: 'generalwords.NUTRY',
  [comesFor.unknown]: 'modals.editclientprofile.NOSPECIFIED',
})

export const modeStringHelper = wordFor({
  presential: 'dashboard.nexttasks.PRESENTIAL',
  hybrid: 'dashboard.nexttasks.MIX',
  remote: 'dashboard.nexttasks.ONLINE',
})

/**
 * Every kind other than "face2face" is shown as online.
 */
export function getSessionTypeString(kind: string): string {
  return t(kind === 'face2face' ? 'dashboard.nexttasks.PRESENTIAL' : 'dashboard.nexttasks.ONLINE')
}

export const stripeTransactionType = wordFor({
  charge: 'payments.general.CHARGE',
  payout: 'payments.general.PAYOUT',
  refund: 'payments.general.REFUND',
})

const description = wordFor({
  'Subscription creation': 'payments.general.CREATEDSUBSCRIPTION',
  'Subscription update': 'payments.general.UPDATEDSUBSCRIPTION',
  'Payment for Invoice': 'payments.general.PAYEDINVOICE',
  'STRIPE PAYOUT': 'payments.general.STRIPEPAY',
})

/**
 * A description that is not in the table is shown as it came.
 */
export const stripeTransactionDesc = (text: string) => description(text) ?? text

/** The text of a state, and the look of the chip that shows it (CSS class `chip-status-<look>`). */
export interface StatusChip {
  look: 'ok' | 'neutral' | 'attention'
  text: string
}

const chipFor =
  (looks: Record<string, [StatusChip['look'], string]>) =>
  (status: string): StatusChip => {
    // A status without an entry asks for attention under its raw name: a payout that is "failed"
    // gives the look "attention" and the text "failed".
    const [look, key] = (Object.hasOwn(looks, status) && looks[status]) || ['attention', undefined]
    return { look, text: key ? t(key) : status }
  }

export const stripeInvoiceStatus = chipFor({
  paid: ['ok', 'payments.general.PAYEDINVOICEWORD'],
  void: ['neutral', 'payments.general.NULLINVOICEWORD'],
  open: ['attention', 'payments.general.OPENINVOICEWORD'],
  uncollectible: ['attention', 'payments.general.OPENINVOICEWORD'],
})

export const stripePayoutStatus = chipFor({
  in_transit: ['neutral', 'payments.pexoPaySummary.INTRANSIT'],
  paid: ['ok', 'payments.pexoPaySummary.COMPLETED'],
})

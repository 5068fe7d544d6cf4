/*
 * Keeps what is entered in the receipt editor and turns it into the content of a receipt. A form
 * starts from emptyForm, its rows name a tax out of receiptTaxOptions, and receiptOf resolves
 * those names, fills in defaults and works out the total. Account data and team preferences are
 * read anew at each call.
 */
import type { Ref } from 'vue'
import { Session } from '@/realtime'
import {
  PAY_METHODS,
  receiptMoment,
  receiptTotal,
  type PayMethod,
  type ReceiptContent,
  type ReceiptState,
} from '@/records/receipts'
import { teamPreferences } from '@/shell/account/preferences'
import { defaultingToStart } from '@/shell/kit'
import { t } from '@/shell/language'
import { getTimeZone, today } from '@/shell/words/dates'
import professionalTaxes from './professionalTaxes'

export interface ProductRow {
  /**
   * Tells rows apart even if their contents are equal.
   */
  key: symbol
  name: string
  /** 1 if none is entered, as the field's placeholder says. */
  quantity?: number
  price: string
  /** The name of the tax, since several taxes have the same percentage. */
  tax?: string
}

export interface ReceiptForm {
  /** Holds one id at most. */
  clientIds: string[]
  day: string
  rows: ProductRow[]
  discountName: string
  discount?: number
  payMethod: PayMethod
  state: ReceiptState
  information: string
}

export const emptyRow = (): ProductRow => ({ key: Symbol(), name: '', price: '' })

export function emptyForm(clientId?: string): Omit<ReceiptForm, 'day'> & { day: Ref<string> } {
  return {
    clientIds: clientId ? [clientId] : [],
    day: defaultingToStart(today),
    rows: [emptyRow()],
    discountName: '',
    payMethod: PAY_METHODS[0],
    state: 'pending',
    information: '',
  }
}

export function receiptTaxOptions(): { name: string; percentage: number }[] {
  const account = Session.get('paymentsData')
  const rates = account?.stripe_user_id
    ? (account.stripeTax ?? [])
    : Object.values(professionalTaxes).map(({ display_name: name, percentage }) => ({ name, percentage }))
  // The untaxed entry comes last, so the list is never empty and a first entry can be relied on.
  const all = [...rates, { name: t('modals.newplan.NOIVA'), percentage: 0 }]
  // If taxes may not be changed, just the first rate remains: 21% without a payment account.
  return teamPreferences().payments.modifyTax ? all : all.slice(0, 1)
}

/**
 * A client must have been chosen before this is called.
 */
export function receiptOf(form: ReceiptForm): ReceiptContent {
  const taxes = receiptTaxOptions()
  // A missing or unknown tax falls back to the first option. An empty quantity becomes "1", but an
  // entered 0 stays "0".
  const products = form.rows.map((row) => ({
    name: row.name.trim(),
    quantity: String(row.quantity ?? 1),
    price: row.price,
    tax: String((taxes.find(({ name }) => name === row.tax) ?? taxes[0]!).percentage),
  }))
  const disscount = { name: form.discountName, value: String(form.discount ?? '') }
  return {
    clientId: form.clientIds[0]!,
    products,
    disscount,
    date: receiptMoment(getTimeZone(), form.day),
    payMethod: form.payMethod,
    state: form.state,
    information: form.information.trim(),
    total: receiptTotal({ products, disscount }),
    currency: teamPreferences().payments.currency,
  }
}

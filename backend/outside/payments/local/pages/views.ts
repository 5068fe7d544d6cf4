/*
 * Turns accounts, invoices and checkouts into finished HTML pages and, for invoices, also into a
 * PDF. Each page function builds a body from tables and forms and hands it to `page`, which puts
 * the common frame around it. Texts that people entered are escaped where they enter the HTML: in
 * `table`, in `page` for titles, or right in the attribute. The forms have no action, so the
 * browser sends them to the address of the page they stand on, where the request handler acts on
 * them.
 */
import { escaped } from '@/records'
import { isOwed } from '@/records/sales/provider'
import { testCards } from '@/records/sales/testCards'
import { pdfOf } from '@backend/engine/pdf'
import type { Checkout, PaymentAccount } from '../../provider'
import { countries } from '../accounts'
import type { StoredInvoice } from '../books'
import type { Words } from './words'

/**
 * Both parts are plain text, not HTML: `table` escapes them, while the PDF takes them as they are.
 */
type Row = [label: string, value: string]

/**
 * Written into each page, so that the browser needs no second request for a stylesheet.
 */
const style = `
  body { margin: 0; padding: 1rem; font: 1rem/1.5 system-ui, sans-serif; color: #1d2433; background: #f2f4f8 }
  main { box-sizing: border-box; max-width: 30rem; margin: 5vh auto; padding: clamp(1.25rem, 5vw, 2rem); background: #fff; border-radius: 1rem; box-shadow: 0 2px 12px #1d243314; overflow-wrap: anywhere }
  header { font-weight: 700; color: #34479c }
  h1 { margin: .5rem 0 1rem; font-size: 1.5rem; line-height: 1.25 }
  h2 { margin: 1.5rem 0 .25rem; font-size: 1.1rem }
  label { display: block; margin-bottom: 1rem; font-weight: 600 }
  input, select, button { box-sizing: border-box; width: 100%; margin-top: .25rem; padding: .7rem; font: inherit; font-weight: 400; background: #fff; border: 1px solid #8a93a6; border-radius: .5rem }
  button { margin-top: 1rem; font-weight: 600; color: #fff; background: #34479c; border: 0; cursor: pointer }
  a { display: block; margin-top: 1rem; color: #34479c; text-align: center }
  table { width: 100%; border-collapse: collapse }
  th, td { padding: .5rem 0; font-weight: 400; text-align: left; border-bottom: 1px solid #e2e6ee }
  th { min-width: 6.5rem }
  td { padding-left: 1rem; font-weight: 600; text-align: right }
  form { margin-top: 1rem }
  [role=alert] { padding: .75rem; color: #8f1d28; background: #fdecee; border-radius: .5rem }
  footer { margin-top: 1.5rem; padding: .75rem; font-size: .875rem; background: #fff6dd; border-radius: .5rem }`

/**
 * The title is plain text and is escaped here. The body goes in unchanged, so callers must pass
 * finished HTML whose values are already escaped.
 */
export function page(words: Words, title: string, body = ''): string {
  return `<!doctype html><html lang="${words.language}"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title><style>${style}</style>
    <main><header>${words.PROVIDER}</header><h1>${escaped(title)}</h1>${body}<footer>${words.NO_MONEY}</footer></main></html>`
}

function table(rows: Row[]): string {
  const lines = rows.map(([label, value]) => `<tr><th>${escaped(label)}</th><td>${escaped(value)}</td></tr>`)
  return `<table>${lines.join('')}</table>`
}

export function onboardingPage(words: Words, email: string, wayBack: string): string {
  // Supplies the country names in the page's language, so that `countries` needs to hold only the
  // codes.
  const names = new Intl.DisplayNames(words.language, { type: 'region' })
  // The options come from the same table that the sent form is checked against, so a country
  // offered here is also accepted there.
  const options = Object.keys(countries).map(
    (code) =>
      `<option value="${code}"${code === words.country ? ' selected' : ''}>${names.of(code)}</option>`,
  )
  const form = `<form method="post">
    <label>${words.NAME}<input name="name" maxlength="100" required></label>
    <label>${words.EMAIL}<input name="email" type="email" maxlength="200" value="${escaped(email)}" required></label>
    <label>${words.COUNTRY}<select name="country">${options.join('')}</select></label>
    <button>${words.CREATE}</button></form><a href="${escaped(wayBack)}">${words.CANCEL}</a>`
  return page(words, words.OPEN_ACCOUNT, form)
}

export function accountPage(words: Words, name: string, account: PaymentAccount): string {
  const { money, day } = words
  const { available, pending } = account.balance()
  // Amounts in different currencies can't be added up, so they stand side by side, joined by ' +
  // '. An empty list gives '0' without a currency.
  const sum = (parts: typeof available) =>
    parts.map(({ amount, currency }) => money(amount, currency)).join(' + ') || '0'
  // The list comes newest first, so the slice keeps the ten latest payouts.
  const payouts = account.payouts
    .list()
    .slice(0, 10)
    .map((payout): Row => {
      return [`${day(payout.arrival_date)} · ${words[payout.status]}`, money(payout.amount, payout.currency)]
    })
  const balance = table([
    [words.AVAILABLE, sum(available)],
    [words.PENDING, sum(pending)],
  ])
  // Without payouts the heading is left out too, as it would stand above an empty table.
  return page(words, name, balance + (payouts.length > 0 ? `<h2>${words.PAYOUTS}</h2>${table(payouts)}` : ''))
}

/**
 * Builds the rows for both the page and the PDF, so that the two show the same figures in the same
 * order.
 */
function invoiceRows(words: Words, seller: string, invoice: StoredInvoice): Row[] {
  const { subtotal, total, coupon, tax, tax_rate, post_payment_credit_notes_amount: refunded } = invoice
  const money = (amount: number) => words.money(amount, invoice.currency)
  // Rows that don't apply are false. The `!!` is needed because a missing coupon or tax rate would
  // otherwise leave undefined in the list, which the filter below lets through. A subtotal of 5000
  // and a total of 4000 give a coupon row of -1000. The tax is contained in the total and not
  // added to it: 12100 at 21% includes 2100.
  const rows: (Row | false)[] = [
    [words.FROM, seller],
    [words.TO, `${invoice.customer_name} (${invoice.customer_email})`],
    [words.DATE, words.day(invoice.created, invoice.time_zone)],
    [invoice.description, money(subtotal)],
    !!coupon && [`${words.COUPON} ${coupon}`, money(total - subtotal)],
    [words.TOTAL, money(total)],
    !!tax_rate && [`${words.INCLUDED} ${tax_rate.display_name}`, money(tax)],
    refunded > 0 && [words.REFUNDED, money(refunded)],
    [words.STATUS, words[invoice.status]],
  ]
  return rows.filter((row) => row !== false)
}

export function invoicePage(words: Words, seller: string, invoice: StoredInvoice): string {
  // The form carries no data, because the handler finds the invoice by the key in the address.
  const pay = isOwed(invoice) ? `<form method="post"><button>${words.PAY}</button></form>` : ''
  // A relative link replaces the last part of the page's address, which is the key, and so leads
  // to the same invoice's file.
  const pdf = `<a href="${invoice.key}.pdf">${words.DOWNLOAD}</a>`
  return page(
    words,
    `${words.INVOICE} ${invoice.number}`,
    table(invoiceRows(words, seller, invoice)) + pay + pdf,
  )
}

export function invoicePdf(words: Words, seller: string, invoice: StoredInvoice): Buffer {
  const lines = invoiceRows(words, seller, invoice).map((row) => row.join(': '))
  return pdfOf(`${words.INVOICE} ${invoice.number}`, [...lines, '', words.NO_MONEY])
}

/**
 * `wasDeclined` is true when the page answers a sent form. The checkout is still open then, so the
 * buyer can choose another card.
 */
export function checkoutPage(words: Words, seller: string, checkout: Checkout, wasDeclined: boolean): string {
  const { description, amount, currency, buyer, cancel_url } = checkout
  const rows = table([
    [words.FROM, seller],
    [words.TO, buyer.email],
    [words.TOTAL, words.money(amount, currency)],
  ])
  // The values are the card names that `isAccepted` compares: it accepts the first and declines
  // the second, so both outcomes can be tried. A value it doesn't know would be declined as well.
  const options = (['pm_test_pays', 'pm_test_declined'] as const).map(
    (card) => `<option value="${card}">${testCards[card]} · ${words[card]}</option>`,
  )
  const form = `${wasDeclined ? `<p role="alert">${words.DECLINED}</p>` : ''}<form method="post">
    <label>${words.CARD}<select name="card">${options.join('')}</select></label>
    <button>${words.PAY}</button></form><a href="${escaped(cancel_url)}">${words.CANCEL}</a>`
  return page(words, description, rows + form)
}

/**
 * Shown for a checkout that has expired or is at least a day old. It has no form, since
 * `payCheckout` would refuse it, and offers only the way back.
 */
export function closedCheckoutPage(words: Words, { cancel_url }: Checkout): string {
  return page(words, words.NOT_FOUND, `<a href="${escaped(cancel_url)}">${words.BACK}</a>`)
}

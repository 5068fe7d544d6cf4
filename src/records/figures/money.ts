import type { Professional } from '../people'

/** The currencies that a professional can sell in. */
export const CURRENCIES = [
  { name: 'eur', symbol: '€' },
  { name: 'gbp', symbol: '£' },
  { name: 'usd', symbol: '$' },
  { name: 'mxn', symbol: 'MXN $' },
  { name: 'clp', symbol: 'CLP $' },
  { name: 'aud', symbol: 'AUD $' },
  { name: 'cop', symbol: 'COP $' },
  { name: 'chf', symbol: 'CHF' },
] as const

export type CurrencyName = (typeof CURRENCIES)[number]['name']

/** The sign of a currency by its name in small letters; nothing for one that is not in the list. */
export function currencySymbol(name: string): string | undefined {
  return CURRENCIES.find((currency) => currency.name === name)?.symbol
}

/** The same, but a currency that is not in the list goes by its own name: "JPY". */
export function getCurrencySymbol(name: string): string {
  return currencySymbol(name) ?? name.toUpperCase()
}

/** The amount as it comes, with the sign on the side where people expect it: "£12", "12€". */
export function formatCurrency(amount: number | string, currency: string): string {
  return ['£', 'GBP', 'gbp'].includes(currency) ? `${currency}${amount}` : `${amount}${currency}`
}

/** The places that show every sign after the amount, and what is between the two: "12.5£", "12.5 £". */
const signLast = {
  campaigns: '',
  checkout: '',
  choiceOfPlans: '',
  mailedReceipt: '',
  cards: ' ',
  receipt: ' ',
  fullPrice: ' ',
}

export type MoneyPlace = keyof typeof signLast

/** How money is written: "12.5€", "£12.5", except in the places above. The currency is told by its name. */
export function moneyText(money: number | string, currency: string, place?: MoneyPlace): string {
  const sign = getCurrencySymbol(currency)
  return place ? `${money}${signLast[place]}${sign}` : formatCurrency(money, sign)
}

/** As it is promised: "140€", but "49.90€". */
export function priceText(price: number | string, currency: string, place?: MoneyPlace): string {
  const amount = Number(price)
  return moneyText(Number.isInteger(amount) ? amount : inFull(amount, currency), currency, place)
}

/** The payment provider counts in hundredths, but Chilean pesos whole. */
const partsOf = (currency: string) => (currency === 'clp' ? 1 : 100)

/** Money as people write it, in the whole smallest units that the payment provider counts. */
export function toProvider(money: number, currency: string): number {
  return Math.round(money * partsOf(currency))
}

export function fromProvider(amount: number, currency: string): number {
  return amount / partsOf(currency)
}

/** With all its decimals: "12.50", and "12" in Chilean pesos. */
export function inFull(money: number, currency: string): string {
  return money.toFixed(partsOf(currency) === 1 ? 0 : 2)
}

/** An amount in the ways in which people look for it: as lists show it, and with all decimals after a point or comma. */
export function searchedAmount(money: number, currency: string): string[] {
  const full = inFull(money, currency)
  return [moneyText(money, currency), full, full.replace('.', ',')]
}

export interface Money {
  amount: number
  currency: string
}

/** Amounts in different currencies make no sum, so each has its own, in the order in which they come up. */
export function sumsByCurrency(amounts: Money[]): Money[] {
  const sums = new Map<string, number>()
  for (const { amount, currency } of amounts) sums.set(currency, (sums.get(currency) ?? 0) + amount)
  return Array.from(sums, ([currency, amount]) => ({ amount, currency }))
}

/** Of amounts as people read them, counted as the provider does. The first is that in `own`, though there be none. */
export const sumsBeside = (own: string, amounts: Money[]) =>
  sumsByCurrency([
    { amount: 0, currency: own },
    ...amounts.map(({ amount, currency }) => ({ amount: toProvider(amount, currency), currency })),
  ])

/** An amount as it was typed, with a point for a comma. It stays a text: "19.90" keeps its zero. */
export const readAmount = (typed: string) => typed.trim().replace(',', '.')

/** Below a hundred million. Chilean pesos are whole, even without decimals that are zero; others end at the cent. */
export function isAmountIn(currency: string, amount: string | number): boolean {
  return (partsOf(currency) === 1 ? /^\d{1,8}$/ : /^\d{1,8}(\.\d{1,2})?$/).test(String(amount))
}

export function isPriceIn(currency: string, amount: string | number): boolean {
  return isAmountIn(currency, amount) && Number(amount) > 0
}

/** The member states of the European Union and the European Economic Area, and two that sell in euros beside them. */
const euroCountries =
  'AT BE BG HR CY CZ DK EE FI FR DE GR HU IE IT LV LT LU MT NL PL PT RO SK SI ES SE IS LI NO AD CH'.split(' ')

/**
 * The currency in which a professional pays and is paid: the one set for the account, or else that of the country.
 * The country follows from the network address, or else from the phone number.
 */
export function currencyOf(professional: Professional | undefined): string {
  const chosen = professional?.subscriptionData.overrideCurrency
  if (chosen) return chosen
  const country = countryOf(professional)
  if (country === 'GB') return 'GBP'
  return euroCountries.includes(country) ? 'EUR' : 'USD'
}

function countryOf(professional: Professional | undefined): string {
  const { ipinfo, countryCode = '' } = professional?.personalData ?? {}
  return ipinfo?.country ?? countryCode.toUpperCase()
}

/** The currency in which a professional sells at first, by its name; `undefined` if the country is unknown. */
export const firstCurrencyOf = (professional: Professional) =>
  countryOf(professional) ? currencyOf(professional).toLowerCase() : undefined

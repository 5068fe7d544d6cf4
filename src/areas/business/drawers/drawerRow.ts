import type { RouteLocationRaw } from 'vue-router'

/** A client, a sale or a receipt, as a drawer lists it. */
export interface DrawerRow {
  title: string
  /** The id of a picture. */
  avatar?: string
  chipType?: 'ok' | 'warning' | 'info' | 'error'
  chipText?: string
  /** The chip stands behind the title, not behind the bottom text. */
  chipOnTitle?: boolean
  description?: string
  description2?: string
  bottomText?: string
  bottomTxtClass?: string
  linkToRedirect?: RouteLocationRaw
  /** The description is an email address, and a press begins a mail to it, unless the row has a page to lead to. */
  sendEmail?: boolean
}

export interface DrawerPage {
  rows: DrawerRow[]
  total: number
}

/** A buyer who has been deleted comes without an id, and has no profile. So does somebody who was only invited. */
export const profileOf = (
  clientId: string | undefined,
  section = 'navPlansProducts',
): RouteLocationRaw | undefined =>
  clientId ? { name: 'clientInformation', params: { clientId }, query: { section } } : undefined

export const calendarOf = (clientId: string): RouteLocationRaw => ({
  name: 'clientPlanification',
  params: { clientId },
})

export const shortText = (text = '') => (text.length > 50 ? `${text.slice(0, 45)}...` : text)

/** Escapes the address, so that nothing typed into it can become a subject or a further recipient. */
export const mailTo = (address = '') => `mailto:${encodeURIComponent(address).replace('%40', '@')}`

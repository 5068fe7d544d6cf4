export interface SignUp {
  /** A plan's id, or "invitation" for a client without one. */
  product?: string
  /** The id of a product that is bought once. */
  addon?: string
  email?: string
  name?: string
  surname?: string
  /** Names of tags that the new client gets. */
  tags?: string[]
  /** The backend's, for exactly these tags: others give nothing that is not open to everybody. */
  signature?: string
  /** What the client comes for, as words of `clientServices`. */
  services?: string[]
  lang?: string
  /** The id of the collaborator who has shared the link. */
  collaborator?: string
  /** The ids of a referral campaign, and of the client who passes the link on. */
  mgmCampaing?: string
  mgmclient?: string
}

/** Where people become clients of a professional, with what is known of them already filled in. */
export function checkoutLink(
  webAddress: string,
  subdomain: string,
  { tags = [], services = [], ...known }: SignUp,
): string {
  const query = new URLSearchParams(known)
  tags.forEach((tag, place) => query.append(`tags[${place}]`, tag))
  services.forEach((service, place) => query.append(`services[${place}]`, service))
  // Not every program that opens a link takes "+" for a blank.
  return `${webAddress}/checkout-form/${subdomain}?${String(query).replaceAll('+', '%20')}`
}

const fieldOfLink =
  (name: keyof SignUp) =>
  (link = '') =>
    new URLSearchParams(link.split('?')[1]).get(name) ?? ''

export const signatureOfLink = fieldOfLink('signature')
/** To which an invitation was mailed. */
export const emailOfLink = fieldOfLink('email')
export const collaboratorOfLink = fieldOfLink('collaborator')

/** One of the lists that such a link carries. */
export function listOfLink(name: 'tags' | 'services', link = ''): string[] {
  const query = new URLSearchParams(link.split('?')[1])
  return [...query].filter(([key]) => key.replace(/\[\d*\]$/, '[]') === `${name}[]`).map(([, value]) => value)
}

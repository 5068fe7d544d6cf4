import { isDomain } from '../links/webAddresses'

/** Digits, as Google Ads shows them: with or without its "AW-". */
export const isAdsPixel = (id: string) => /^(AW-)?\d{6,15}$/.test(id)

export const isFbPixel = (id: string) => /^\d{6,20}$/.test(id)

/** The key of the account is sent there, so it is https, and names no other login. */
export const isCrmAddress = (address: string) =>
  isDomain(/^https:\/\/([^\s/?#@]+)(\/[^\s?#]*)?$/i.exec(address)?.[1])

import { isDomain } from '../links/webAddresses'

/** Digits, with or without the "AW-" before them. */
export const isAdsPixel = (id: string) => /^(AW-)?\d{6,15}$/.test(id)

export const isFbPixel = (id: string) => /^\d{6,20}$/.test(id)

/** The account's key is sent to this address, so it has to be https and may not contain a login. */
export const isCrmAddress = (address: string) =>
  isDomain(/^https:\/\/([^\s/?#@]+)(\/[^\s?#]*)?$/i.exec(address)?.[1])

import type { Professional } from '../people'
import { isHexColour, isReadable, readableOn } from './look'

export interface BrandStyle {
  colorBackground: string
  colorText: string
  /** The background of the page's head. */
  headerStyle: string
  headerText: string
}

export type Colours = Pick<Professional['personalData'], 'colorBackground' | 'colorText' | 'headerDegraded'>

/** Used where no professional's colours apply. */
export const QUELVO_COLOURS = { colorBackground: '#dc2f3c', colorText: '#ffffff' }

/**
 * `undefined` without a colour. Stored colours may have been typed, so they are checked before they reach the page's
 * styles. A text colour that nobody could read is replaced by a readable one.
 */
export function brandStyle({ colorBackground, colorText, headerDegraded }: Colours): BrandStyle | undefined {
  if (!isHexColour(colorBackground)) return undefined
  const isOwn = isHexColour(colorText) && isReadable(colorText, colorBackground)
  const text = isOwn ? colorText : readableOn(colorBackground)
  const colours = { colorBackground, colorText: text }
  if (!headerDegraded) return { ...colours, headerStyle: colorBackground, headerText: text }
  const fromWhite = `linear-gradient(to bottom, rgba(255,255,255,1) 0%, ${colorBackground} 100%)`
  return { ...colours, headerStyle: fromWhite, headerText: '#000000' }
}

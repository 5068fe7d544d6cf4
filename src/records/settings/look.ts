import type { ProfessionalPersonalData } from '../people'

/** The main colour of a brand, and that of the texts on it. */
export interface ColourPair {
  priColor: string
  secColor: string
}

export const THEME_PRESETS = {
  '1': { priColor: '#E35C49', secColor: '#EEE8E3' },
  '2': { priColor: '#B4C2EC', secColor: '#212121' },
  '3': { priColor: '#EEE8E3', secColor: '#661425' },
  '4': { priColor: '#661425', secColor: '#EEE8E3' },
} satisfies Record<string, ColourPair>

export type Theme = keyof typeof THEME_PRESETS | 'custom'

/** Takes the place of white as a main colour, which would vanish on the application's white pages. */
export const WHITE_SUBSTITUTE = '#61CDFF'

export function isHexColour(colour: string | undefined): colour is string {
  return /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.test(colour ?? '')
}

/** The one spelling in which colours can be compared, and which a colour picker takes. */
export function plainColour(colour: string): string {
  return (colour.length === 4 ? colour.replace(/[0-9a-f]/gi, '$&$&') : colour).toLowerCase()
}

export const isWhite = (colour: string) => plainColour(colour) === '#ffffff'

/** How far apart two colours are for the eye, from 1 to 21, as accessibility rules reckon it. */
function contrast(one: string, other: string): number {
  const [dark, light] = [lightness(one), lightness(other)].sort((a, b) => a - b)
  return (light! + 0.05) / (dark! + 0.05)
}

function lightness(colour: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const part = parseInt(plainColour(colour).slice(at, at + 2), 16) / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!
}

/** A brand's own pair counts unless nobody could read it at all. */
export const isReadable = (text: string, background: string) => contrast(text, background) >= 2.5

/** White, or black where white would be hard to read. */
export const readableOn = (colour: string) => (contrast('#ffffff', colour) >= 4.5 ? '#ffffff' : '#000000')

/** Nothing for a professional who has chosen no colours. */
export function coloursOf({
  colorBackground,
  colorText,
}: Pick<ProfessionalPersonalData, 'colorBackground' | 'colorText'>): ColourPair | undefined {
  if (!isHexColour(colorBackground)) return undefined
  return {
    priColor: colorBackground,
    secColor: isHexColour(colorText) ? colorText : readableOn(colorBackground),
  }
}

/** Both colours have to be a preset's: otherwise the next save would change the one that is not. */
export function themeOf(colours: ColourPair): Theme {
  const spelt = ({ priColor, secColor }: ColourPair) => plainColour(priColor) + plainColour(secColor)
  const preset = Object.entries(THEME_PRESETS).find(([, pair]) => spelt(pair) === spelt(colours))
  return (preset?.[0] as Theme | undefined) ?? 'custom'
}

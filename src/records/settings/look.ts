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

/** White, or black where white could not be read. */
export function readableOn(colour: string): string {
  const [red, green, blue] = [1, 3, 5].map((at) => parseInt(plainColour(colour).slice(at, at + 2), 16))
  return red! * 0.299 + green! * 0.587 + blue! * 0.114 > 150 ? '#000000' : '#ffffff'
}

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

const themes = {
  vibrant: { from: '#c81e3a', to: '#8f1d6b', text: '#fff', button: '#c81e3a' },
  dark: { from: '#1c2333', to: '#39435c', text: '#fff', button: '#1c2333' },
  light: { from: '#e6f4f6', to: '#d6e6fb', text: '#1c2333', button: '#14607a', track: '#fff' },
  inspiring: { from: '#f6e9f7', to: '#fde8dc', text: '#1c2333', button: '#7a3b8f' },
}

const themeOfVertical: Record<string, keyof typeof themes> = {
  crosstraining: 'dark',
  fitnesscenter: 'dark',
  physiotherapist: 'light',
  yogainstructor: 'inspiring',
  pilatesinstructor: 'inspiring',
}

/** The colours in which a profession is guided, as variables of a style. */
export function themeColour(vertical = ''): Record<string, string> {
  const theme = themes[themeOfVertical[vertical] ?? 'vibrant']
  return Object.fromEntries(Object.entries(theme).map(([name, colour]) => [`--steps-${name}`, colour]))
}

/** The vibrant colours are red themselves. */
export const iconOf = (vertical = '') =>
  themeOfVertical[vertical] ? '/img/quelvo-icon-red.svg' : '/img/quelvo-icon.svg'

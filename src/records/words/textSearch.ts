/** Vowels that a search takes for the same letter. */
const vowels: Record<string, string> = {
  a: '[aáàäâã]',
  e: '[eéèëê]',
  i: '[iíìïî]',
  o: '[oóòöôõ]',
  u: '[uúùüû]',
}

/**
 * What was typed into a search box as a pattern that finds it in either case, with accents or without, and "ß" also as
 * "ss". "ñ" and "ç" are letters of their own. A hyphen between letters doesn't count, since people write "pull-up",
 * "pullup" and "pull up"; in an exact search it does. Everything else is taken literally, so any text gives a valid
 * pattern.
 */
export function getRegex(typed = '', exact = false): RegExp {
  const text = typed.normalize('NFC').toLowerCase().replaceAll('ss', 'ß')
  if (exact) return new RegExp(`^${Array.from(text, alike).join('')}$`, 'i')
  const pattern = text.replace(/(\p{L})(-?)(?=\p{L})|./gsu, (character, letter?: string, hyphen?: string) =>
    letter ? alike(letter) + (hyphen ? '[- ]?' : '-?') : alike(character),
  )
  return new RegExp(pattern, 'i')
}

/** The pattern of a character, and of those that a search takes for the same. */
function alike(character: string): string {
  if (character === 'ß') return '(?:ß|ẞ|ss)'
  if ('ñç'.includes(character)) return character
  if (character === '^') return '\\^'
  // Phones write ’ where keyboards write '.
  if ("'’‘".includes(character)) return "['’‘]"
  const plain = formatDiacriticString(character)
  const pattern = vowels[plain] ?? plain.replace(/[.*+?${}()|[\]\\]/, '\\$&')
  // Accents that are missing above, as in "Škoda", are found at least where they were typed.
  return plain && plain !== character ? `(?:${pattern}|${character})` : pattern
}

/** The text without accents, for plain comparisons. */
export function formatDiacriticString(value: unknown): string {
  return String(value)
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
}

/** Vowels that a search takes for the same letter. */
const vowels: Record<string, string> = { a: '[aáàä]', e: '[eéë]', i: '[iíï]', o: '[oóöò]', u: '[uüúù]' }

/**
 * What was typed into a search box as a pattern that finds it in either case, with accents or without, and "ß" also as
 * "ss". "ñ" and "ç" are letters of their own. Everything else is taken literally, so any text gives a valid pattern.
 */
export function getRegex(typed = '', exact = false): RegExp {
  const pattern = Array.from(typed.normalize('NFC').toLowerCase(), (letter) => {
    if ('ñç'.includes(letter)) return letter
    if (letter === '^') return '\\^'
    // Phones write ’ where keyboards write '.
    if ("'’‘".includes(letter)) return "['’‘]"
    const plain = formatDiacriticString(letter)
    const alike = vowels[plain] ?? plain.replace(/[.*+?${}()|[\]\\]/, '\\$&')
    // Accents that are missing above, as in "pão" or "Škoda", are found at least where they were typed.
    return plain && plain !== letter ? `(?:${alike}|${letter})` : alike
  })
    .join('')
    .replace(/ß|ss/g, '(?:ß|ẞ|ss)')
  return new RegExp(exact ? `^${pattern}$` : pattern, 'i')
}

/** The text without accents, for plain comparisons. */
export function formatDiacriticString(value: unknown): string {
  return String(value)
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
}

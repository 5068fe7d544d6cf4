/** Sample clients carry this mark in their name; it says nothing about the person. */
const demoMark = /\[demo\]/i

/** "  mARÍA " becomes "María". */
export function capitalizeString(text: string): string {
  const trimmed = text.trim()
  return trimmed.charAt(0).toUpperCase() + trimmed.slice(1).toLowerCase()
}

/** In capitals, from which the name can be written again: "Groß" would come back from "GROSS" as "Gross". */
export function inCapitals(name: string): string {
  return name.replaceAll('ß', 'ẞ').toUpperCase()
}

/** Every part of name and surname with a capital: "ANNA-LENA O'NEIL" becomes "Anna-Lena O'Neil". */
export function formatNameMobile(name: string, surname = ''): string {
  const small = `${name} ${surname}`.trim().toLowerCase()
  return small.replace(/(^|[\s'’-])\p{L}/gu, (start) => start.toUpperCase())
}

/** As people write it themselves: "EVA DE LA FUENTE" is Eva de la Fuente, and "McKay" stays. */
export function asWritten(name: string): string {
  if (name !== name.toUpperCase()) return name
  return formatNameMobile(name).replace(smallWords, (word) => word.toLowerCase())
}

/** They join the parts of Spanish, Catalan, German and Dutch surnames. Without an article, "Van" keeps its capital. */
const smallWords = /(?<!\S)(?:V[ao]n De[mnr]?|De|Del|La|Las|Los|Y|I|Von|Zu)(?=\s)/g

/** People leave out accents, emojis and the second of their surnames when they write a name from memory. */
export function isSameName(one: string, other: string): boolean {
  const [fewer = [], more = []] = [wordsOf(one), wordsOf(other)].sort((a, b) => a.length - b.length)
  const isEnough = fewer.length > 1 || (fewer.length === 1 && more.length === 1)
  return isEnough && fewer.every((word) => more.some((same) => letters.compare(word, same) === 0))
}

const letters = new Intl.Collator('en', { sensitivity: 'base' })
const wordsOf = (name: string): string[] => name.match(/[\p{L}\p{M}]+/gu) ?? []

/** The first letters of name and surname; a flower beside a name is none. */
export function initials(name = '', surname = ''): string {
  return [withoutMark(name), surname].map((part) => /\p{L}|\d/u.exec(part)?.[0].toUpperCase() ?? '').join('')
}

/** The second word of a full name, for its initials. */
export function getSurnameEmptyImage(fullName: string): string | undefined {
  return withoutMark(fullName).split(' ')[1]
}

function withoutMark(name: string): string {
  return name
    .split(' ')
    .filter((word) => !demoMark.test(word))
    .join(' ')
}

export function removeNonAlphanumerics(text: string): string {
  return text.replace(/[^A-Za-z0-9]/g, '')
}

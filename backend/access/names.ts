import topLevelDomains from 'tlds' with { type: 'json' }
import { refuse } from '@/records'
import { is } from '@backend/engine'

const endings = new Set(topLevelDomains)
/** Finds what directly follows a full stop within a word: it may be the ending of a web address. */
const possibleEndings = /(?<=[\p{L}\p{N}][.。．｡])(?:xn--[a-z\d-]+|[\p{L}\p{N}]+)/gu

/** Whether a mail program may make a link of a part of the text, also without "https://". */
export function holdsWebAddress(text: string): boolean {
  if (/:\/\/|\bwww\./i.test(text)) return true
  const found = text.toLowerCase().match(possibleEndings) ?? []
  return found.some((ending) => endings.has(ending) || ending.startsWith('xn--'))
}

/** "Quelvo", also with accents and with characters that look the same. */
const ownName = /qu[eе3][l1iі]v[oо0]/u
const holdsOwnName = (text: string) =>
  ownName.test(
    text
      .normalize('NFKD')
      .replace(/[\p{M}\p{Cf}]/gu, '')
      .toLowerCase(),
  )

/** Names stand in the mails that we send to people who know nobody here: they must not look like a link, or like us. */
export function checkName(name: string): string {
  if (holdsWebAddress(name)) refuse('name-with-address')
  return holdsOwnName(name) ? refuse('name-of-service') : name
}

/** Checks only names that are new: a form also sends those that nobody has changed. */
export function checkNewNames(names: (string | undefined)[], known: (string | undefined)[]): void {
  for (const name of names) if (name !== undefined && !known.includes(name)) checkName(name)
}

export const personName = is.transformed(is.filled(100), checkName)

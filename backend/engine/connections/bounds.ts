import { toJson, type Update } from '@/store'

/** What one connection may ask and get: far more than any page needs, and too little to hold the others up. */
export const bounds = {
  subscriptions: 500,
  /** The letters of one subscription's arguments, which are kept as long as it lasts. */
  subscriptionLetters: 100_000,
  callsInGreeting: 500,
  /** Calls that wait for something slow at the same time. */
  preparing: 100,
  /** The letters of one update, and of all that wait for a page that does not read. */
  letters: 32 * 1024 * 1024,
  /** The same for somebody who is signed out. */
  lettersSignedOut: 4 * 1024 * 1024,
  /** All that he may send before he signs in or connects anew. */
  heardSignedOut: 1024 * 1024,
  /** Lists and objects inside one another: reading a million of them takes seconds, and hundreds of times their size. */
  depth: 200,
  /** Those in one message, altogether. */
  parts: 300_000,
  /** From one network address, behind which a whole town may sit. */
  connections: 2000,
  connectionsSignedOut: 200,
}

/** Ends the connection that has gone too far, and no other. */
export class OutOfBounds extends Error {}

export function keepWithin(bound: keyof typeof bounds, amount: number): void {
  if (amount > bounds[bound]) throw new OutOfBounds(`more than ${bounds[bound]} ${bound}`)
}

/** Looked at before it is read. */
export function keepSimple(json: string): void {
  let [depth, parts] = [0, 0]
  let isText = false
  for (let i = 0; i < json.length; i++) {
    const letter = json[i]
    if (letter === '"') isText = !isText
    else if (!isText) {
      if (letter === ']' || letter === '}') depth--
      else if (letter === '[' || letter === '{') {
        keepWithin('depth', ++depth)
        keepWithin('parts', ++parts)
      }
    } else if (letter === '\\') i++
  }
}

/** Piece by piece, to stop as soon as it is too much: the whole might take seconds to write, or all the memory. */
export function written(update: Update): string {
  let letters = 0
  // Joined once: each further join would copy the whole text again.
  const parts = ['{']
  const add = (before: string, value: unknown) => {
    const json = toJson(value)
    keepWithin('letters', (letters += json.length))
    parts.push(before, json)
  }
  for (const [name, value] of Object.entries(update)) {
    const key = `${parts.length > 1 ? ',' : ''}"${name}":`
    if (Array.isArray(value)) {
      parts.push(key, '[')
      value.forEach((one, place) => add(place > 0 ? ',' : '', one))
      parts.push(']')
    } else add(key, value)
  }
  parts.push('}')
  return parts.join('')
}

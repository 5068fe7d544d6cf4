import { longestCall, toJson, type Update } from '@/store'

/** What connections may ask and get: far more than any page needs, and too little to hold the others up. */
export const bounds = {
  /** The bytes of memory that all connections of one account hold together: a hundred pages with forty lists each. */
  held: 50_000_000,
  /** The characters of one subscription's arguments, which are kept as long as it lasts. */
  subscriptionCharacters: 100_000,
  /** The same for somebody who is signed out, whose pages give little more than an id or a name. */
  subscriptionCharactersSignedOut: 2000,
  /** The characters of one message: a call with its name and id. */
  messageCharacters: longestCall + 1000,
  /** Calls that wait for something slow at the same time. */
  preparing: 100,
  /** The characters of all messages of a page that wait to be handled. */
  unhandledCharacters: 32 * 1024 * 1024,
  /** The characters of one update, and of all updates that wait for a page that does not read. */
  updateCharacters: 32 * 1024 * 1024,
  /** The same for somebody who is signed out. */
  updateCharactersSignedOut: 4 * 1024 * 1024,
  /** The characters of all updates that wait for pages which do not read, of all connections together. */
  unreadCharacters: 256 * 1024 * 1024,
  /** The bytes that a signed-out page may send until somebody signs in or it connects anew. */
  receivedSignedOut: 1024 * 1024,
  /** The messages in one request of a page that can only connect by requests. */
  packets: 1000,
  /**
   * The requests over one connection. After them the browser opens a new one. Somebody could send millions at once, and
   * all are kept until it is their turn.
   */
  requests: 1000,
  /**
   * How deep lists and objects may lie inside one another: reading a million levels takes seconds, and hundreds of
   * times their size.
   */
  depth: 200,
  /** The lists and objects in one message, altogether. */
  parts: 100_000,
  /** The values in these lists and objects, altogether. */
  values: 600_000,
  /** The different names of fields in one message: each new one costs more than a hundred that are known. */
  names: 3000,
  /** The connections from one network address, behind which a whole town may sit. */
  connections: 2000,
  connectionsSignedOut: 200,
}

/** Ends the connection that has gone too far, and no other. */
export class OutOfBounds extends Error {}

export function keepWithin(
  bound: keyof typeof bounds,
  amount: number,
  { [bound]: most = 0 }: Partial<typeof bounds> = bounds,
): void {
  if (amount > most) throw new OutOfBounds(`more than ${most} ${bound}`)
}

/**
 * Checks a message before it is parsed, which could take seconds. Texts are skipped: they may be millions of
 * characters long.
 */
export function keepSimple(json: string, most: Partial<typeof bounds> = bounds): void {
  let [depth, parts, values] = [0, 0, 0]
  let [start, end] = [0, 0]
  const names = new Set<string>()
  for (let i = 0; i < json.length; i++) {
    switch (json.charCodeAt(i)) {
      case quote:
        start = i + 1
        i = end = endOfText(json, start)
        break
      case colon:
        keepWithin('names', names.add(json.slice(start, end)).size, most)
        break
      case comma:
        keepWithin('values', ++values, most)
        break
      case openingList:
      case openingRecord:
        keepWithin('depth', ++depth, most)
        keepWithin('parts', ++parts, most)
        break
      case closingList:
      case closingRecord:
        depth--
    }
  }
}

const [quote, backslash, colon, comma, openingList, closingList, openingRecord, closingRecord] = Array.from(
  '"\\:,[]{}',
  (sign) => sign.charCodeAt(0),
)

/** The position of the quote that ends the text: the next one that is not escaped by a backslash. */
function endOfText(json: string, start: number): number {
  for (let end = json.indexOf('"', start); end !== -1; end = json.indexOf('"', end + 1)) {
    let before = end
    while (before > start && json.charCodeAt(before - 1) === backslash) before--
    if ((end - before) % 2 === 0) return end
  }
  return json.length
}

/**
 * The update as JSON. It is written piece by piece, so that others can be served in between, and to stop as soon as it is
 * too much: the whole might take seconds to write, or all the memory.
 */
export function* written(update: Update): Generator<void, string> {
  let characters = 0
  // Joined once: each further join would copy the whole text again.
  const parts = ['{']
  const add = (before: string, value: unknown) => {
    const json = toJson(value)
    keepWithin('updateCharacters', (characters += json.length))
    parts.push(before, json)
  }
  for (const [name, value] of Object.entries(update)) {
    const key = `${parts.length > 1 ? ',' : ''}"${name}":`
    if (Array.isArray(value)) {
      parts.push(key, '[')
      for (const [place, one] of value.entries()) {
        add(place > 0 ? ',' : '', one)
        yield
      }
      parts.push(']')
    } else add(key, value)
  }
  parts.push('}')
  return parts.join('')
}

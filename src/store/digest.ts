/**
 * Computes SHA-256 synchronously. The constants are derived from the first 64 primes when the
 * module loads. `digest` pads the UTF-8 bytes into blocks of 16 words and passes the state from
 * one `compress` to the next, which returns a new array, so `start` stays intact.
 */
const primes: number[] = []
for (let n = 2; primes.length < 64; n++) if (primes.every((prime) => n % prime)) primes.push(n)

const fraction = (root: number) => ((root % 1) * 2 ** 32) | 0
const start = primes.slice(0, 8).map((prime) => fraction(Math.sqrt(prime)))
const rounds = primes.map((prime) => fraction(Math.cbrt(prime)))

const turn = (word: number, by: number) => (word >>> by) | (word << (32 - by))

type State = [number, number, number, number, number, number, number, number]

/** SHA-256 in hexadecimal. The browser's own function is asynchronous, and a transaction can't wait for it. */
export function digest(text: string): string {
  const bytes = new TextEncoder().encode(text)
  // Room for the end mark and eight bytes of length: 55 bytes need one block, 56 need two.
  const words = new Int32Array((((bytes.length + 8) >> 6) + 1) * 16)
  // Runs one step past the last byte, where the missing value becomes the end mark 0x80.
  for (let i = 0; i <= bytes.length; i++) words[i >> 2]! |= (bytes[i] ?? 0x80) << (24 - (i % 4) * 8)
  words[words.length - 1] = bytes.length * 8
  let state = start
  // The copy is a plain array because `compress` extends it to 64 words, which a typed array can't
  // do.
  for (let at = 0; at < words.length; at += 16) state = compress(state, [...words.subarray(at, at + 16)])
  return state.map((word) => (word >>> 0).toString(16).padStart(8, '0')).join('')
}

function compress(before: number[], block: number[]): number[] {
  let state = before
  for (let i = 0; i < 64; i++) {
    if (i >= 16) {
      const [far, near] = [block[i - 15]!, block[i - 2]!]
      const mixed =
        (turn(far, 7) ^ turn(far, 18) ^ (far >>> 3)) + (turn(near, 17) ^ turn(near, 19) ^ (near >>> 10))
      block[i] = (block[i - 16]! + block[i - 7]! + mixed) | 0
    }
    const [a, b, c, d, e, f, g, h] = state as State
    const first = h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + ((e & f) ^ (~e & g)) + rounds[i]! + block[i]!
    const second = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c))
    state = [(first + second) | 0, a, b, c, (d + first) | 0, e, f, g]
  }
  return state.map((word, i) => (word + before[i]!) | 0)
}

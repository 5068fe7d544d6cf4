/** Texts that the pages before the log-in need; all others come in a second file of each language. */
export function isEarly(path: string): boolean {
  return /\/src\/((shell|accounts)\/.*)?texts\//.test(path)
}

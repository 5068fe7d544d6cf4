/** Number by number: 1.9.0 is older than 1.10.0, and that older than 2.0, which is the same as 2.0.0. */
export function isOlderVersion(version: string, than: string): boolean {
  return withoutLastZeros(version).localeCompare(withoutLastZeros(than), 'en', { numeric: true }) < 0
}

const withoutLastZeros = (version: string) => version.replace(/(\.0+)+$/, '')

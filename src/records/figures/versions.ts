/** Number by number: 1.9.0 is older than 1.10.0, and that older than 2.0.0. */
export function isOlderVersion(version: string, than: string): boolean {
  return version.localeCompare(than, 'en', { numeric: true }) < 0
}

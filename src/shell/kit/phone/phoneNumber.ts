export interface PhoneNumber {
  /** Without the dial code and without blanks. */
  phone?: string
  /** "+34" */
  dialCode?: string
  /** "es" */
  countryCode?: string
}

/** Removes spaces and the dial code from a typed number, as it is stored. */
export function withoutDialCode(typed: string, dialCode = ''): string {
  const compact = typed.replace(/\s/g, '')
  return compact.startsWith(dialCode) ? compact.slice(dialCode.length) : compact
}

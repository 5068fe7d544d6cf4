export interface PhoneNumber {
  /** Without the dial code and without blanks. */
  phone?: string
  /** "+34" */
  dialCode?: string
  /** "es" */
  countryCode?: string
}

/** What is kept of a typed number. */
export function withoutDialCode(typed: string, dialCode = ''): string {
  const compact = typed.replace(/\s/g, '')
  return compact.startsWith(dialCode) ? compact.slice(dialCode.length) : compact
}

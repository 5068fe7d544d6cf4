import { isValidDate } from '@/records/figures/dates'

/**
 * Reads a typed day such as "5/1/2025", "05.01.2025" or "05012025", and returns it as "2025-01-05"; `undefined` if it
 * isn't a day. While somebody is typing, a year with two digits may be incomplete: it is only accepted if `latest` is
 * given, the latest year that it can mean.
 */
export function readDay(text: string, latest?: number): string | undefined {
  const parts = /^(\d\d?)([ ./-])(\d\d?)\2(\d{4}|\d\d)$|^(\d\d)(\d\d)(\d{4})$/.exec(text.trim())
  if (!parts) return undefined
  const [day, month, typed] = parts[1] ? [parts[1], parts[3], parts[4]] : parts.slice(5)
  const year = typed!.length === 4 ? typed! : latest && latestYear(typed!, latest)
  const written = [year, month!.padStart(2, '0'), day!.padStart(2, '0')].join('-')
  return year && isValidDate({ date: written }) ? written : undefined
}

const latestYear = (lastDigits: string, latest: number) =>
  [`20${lastDigits}`, `19${lastDigits}`].find((year) => Number(year) <= latest)

export function writeDay(day: string): string {
  return day.split('-').reverse().join('/')
}

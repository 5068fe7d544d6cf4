import { isValidDate } from '@/records/figures/dates'

/** The day that somebody has typed, as "2025-01-05": "5/1/2025", "05.01.2025", "05012025"; nothing for what is no day. */
export function readDay(text: string): string | undefined {
  const parts = /^(\d\d?)([ ./-])(\d\d?)\2(\d{4})$|^(\d\d)(\d\d)(\d{4})$/.exec(text.trim())
  if (!parts) return undefined
  const [day, month, year] = parts[1] ? [parts[1], parts[3], parts[4]] : parts.slice(5)
  const written = [year!, month!.padStart(2, '0'), day!.padStart(2, '0')].join('-')
  return isValidDate({ date: written }) ? written : undefined
}

export function writeDay(day: string): string {
  return day.split('-').reverse().join('/')
}

import { grammarOf } from '@/texts/grammar'

export interface TimeZone {
  /** Its name in the database of time zones, such as "America/Argentina/Buenos_Aires". */
  tz: string
  /** The place alone. */
  name: string
  /** The difference from UTC at the moment, such as "+01:00". */
  timeZone: string
  /** The same in minutes. */
  offset: number
}

/**
 * Some browsers still use former names of these places. Records only hold the present names, so that a choice made in
 * one browser is found in the list of another.
 */
const presentNames: Record<string, string> = {
  'Africa/Asmera': 'Africa/Asmara',
  'America/Buenos_Aires': 'America/Argentina/Buenos_Aires',
  'America/Catamarca': 'America/Argentina/Catamarca',
  'America/Coral_Harbour': 'America/Atikokan',
  'America/Cordoba': 'America/Argentina/Cordoba',
  'America/Godthab': 'America/Nuuk',
  'America/Indianapolis': 'America/Indiana/Indianapolis',
  'America/Jujuy': 'America/Argentina/Jujuy',
  'America/Louisville': 'America/Kentucky/Louisville',
  'America/Mendoza': 'America/Argentina/Mendoza',
  'Asia/Calcutta': 'Asia/Kolkata',
  'Asia/Katmandu': 'Asia/Kathmandu',
  'Asia/Rangoon': 'Asia/Yangon',
  'Asia/Saigon': 'Asia/Ho_Chi_Minh',
  'Atlantic/Faeroe': 'Atlantic/Faroe',
  'Europe/Kiev': 'Europe/Kyiv',
  'Pacific/Enderbury': 'Pacific/Kanton',
  'Pacific/Ponape': 'Pacific/Pohnpei',
  'Pacific/Truk': 'Pacific/Chuuk',
}

/** Also true for "UTC" and for former names, since browsers report both. */
export function isTimeZone(name: string): boolean {
  try {
    return Boolean(formatOf(name))
  } catch {
    return false
  }
}

export function deviceTimeZone(): string {
  const name = Intl.DateTimeFormat().resolvedOptions().timeZone
  return presentNames[name] ?? name
}

/** The time zones to choose from, by the names of their places. */
export function generateListTimezones(now = new Date()): TimeZone[] {
  const names = Intl.supportedValuesOf('timeZone').map((name) => presentNames[name] ?? name)
  return [...new Set([...names, 'UTC'])]
    .filter((tz) => !tz.includes('Etc'))
    .map((tz) => {
      const offset = offsetIn(tz, now.getTime())
      const name = (tz.split('/').at(-1) || tz).replaceAll('_', ' ')
      return { tz, name, timeZone: written(offset), offset }
    })
    .sort((a, b) => a.name.localeCompare(b.name))
}

/** In words: "Central European Time", "hora de Europa central". */
export function zoneName(zone: string, language: string, date: Date): string {
  const format = new Intl.DateTimeFormat(grammarOf(language).region, {
    timeZone: zone,
    timeZoneName: 'longGeneric',
  })
  return format.formatToParts(date).find(({ type }) => type === 'timeZoneName')!.value
}

/**
 * A cache, since asking the platform is slow, and work for many clients asks about the same moments for each of them.
 */
const knownOffsets = new Map<string, number>()
const mostKnownOffsets = 5000

/** How many minutes the clocks of a zone are ahead of UTC at a moment. */
export function offsetIn(zone: string, time: number): number {
  const key = `${zone} ${time}`
  let offset = knownOffsets.get(key)
  if (offset === undefined) {
    if (knownOffsets.size === mostKnownOffsets) knownOffsets.clear()
    knownOffsets.set(key, (offset = askOffset(zone, time)))
  }
  return offset
}

function askOffset(zone: string, time: number): number {
  const name = formatOf(zone)
    .formatToParts(time)
    .find(({ type }) => type === 'timeZoneName')!.value
  const [, sign, hours, minutes, seconds = 0] = /([+-])(\d\d):(\d\d)(?::(\d\d))?/.exec(name) ?? []
  if (sign === undefined) return 0
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes) + Number(seconds) / 60)
}

const formats = new Map<string, Intl.DateTimeFormat>()

function formatOf(zone: string): Intl.DateTimeFormat {
  let format = formats.get(zone)
  if (!format) {
    format = new Intl.DateTimeFormat('en', { timeZone: zone, timeZoneName: 'longOffset' })
    formats.set(zone, format)
  }
  return format
}

function written(offset: number): string {
  const two = (part: number) => String(Math.floor(part)).padStart(2, '0')
  const size = Math.abs(offset)
  return `${offset < 0 ? '-' : '+'}${two(size / 60)}:${two(size % 60)}`
}

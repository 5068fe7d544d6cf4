import { getAppliedLanguage, t } from '@/shell/language'

/**
 * Reads a number with a decimal comma or point. Separators of thousands are not supported, because "1.500" means
 * different things to different people.
 */
export function readNumber(typed: string): number | undefined {
  const text = typed.trim().replace(',', '.')
  return /^[-+]?(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : undefined
}

const timeUnits = ['minute', 'hour', 'day', 'week', 'month']

function nameOfUnit(unit: string, count: number): string {
  const how = { style: 'unit', unit, unitDisplay: 'long' } as const
  const parts = new Intl.NumberFormat(getAppliedLanguage(), how).formatToParts(count)
  return parts.find(({ type }) => type === 'unit')?.value ?? ''
}

/** The unit that a field has only in its label: "km" for "Distance (km)", "days" or "day" for "Number of days". */
export function unitsIn(label: string): string[] {
  const inBrackets = /\((.+)\)$/.exec(label)?.[1]
  if (inBrackets) return [inBrackets]
  const words: string[] = label.toLowerCase().match(/\p{L}+/gu) ?? []
  const counted = timeUnits.find((unit) => words.includes(nameOfUnit(unit, 2).toLowerCase()))
  return counted ? [nameOfUnit(counted, 2), nameOfUnit(counted, 1)] : []
}

/** Removes a unit typed after the number ("150 g"), as people do although it stands beside the field. */
export function withoutUnit(typed: string, units: string[]): string {
  const text = typed.trim()
  const unit = units.find((name) => text.toLowerCase().endsWith(name.toLowerCase()))
  const number = unit ? text.slice(0, -unit.length).trim() : ''
  return number || typed
}

function decimalsOf(typed: string): number {
  return typed.trim().split(/[.,]/)[1]?.length ?? 0
}

export interface NumberLimits {
  /** 0 unless given. */
  min?: number
  max?: number
  /** 2 unless given; 0 for whole numbers. */
  decimals?: number
}

/** The error message for a typed number; an empty string if there is no error or nothing was typed. */
export function judgeNumber(
  typed: string,
  { min = 0, max = Infinity, decimals = 2 }: NumberLimits,
  number = readNumber(typed),
): string {
  const written = (limit: number) => writeNumber(limit, decimals, getAppliedLanguage())
  if (!typed.trim()) return ''
  if (number === undefined) return t('kit.form.NUMBER')
  if (decimalsOf(typed) > decimals)
    return decimals ? t('kit.form.DECIMALS', { most: decimals }) : t('kit.form.WHOLE')
  if (number < min) return t('kit.form.TOO_LOW', { least: written(min) })
  return number > max ? t('kit.form.TOO_HIGH', { most: written(max) }) : ''
}

export function writeNumber(value: number | null | undefined, decimals: number, language: string): string {
  if (typeof value !== 'number' || !Number.isFinite(value)) return ''
  return value.toLocaleString(language, { maximumFractionDigits: decimals, useGrouping: false })
}

import { getAppliedLanguage, t } from '@/shell/language'

/**
 * Reads a number with a decimal comma or point. Separators of thousands are not supported, because "1.500" means
 * different things to different people.
 */
export function readNumber(typed: string): number | undefined {
  const text = typed.trim().replace(',', '.')
  return /^[-+]?(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : undefined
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

/**
 * A number as people type it, with a decimal comma or point. Marks between thousands are not understood: "1.500" means
 * different things to different people.
 */
export function readNumber(typed: string): number | undefined {
  const text = typed.trim().replace(',', '.')
  return /^[-+]?(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : undefined
}

export function decimalsOf(typed: string): number {
  return typed.trim().split(/[.,]/)[1]?.length ?? 0
}

export function writeNumber(value: number | null | undefined, decimals: number, language: string): string {
  if (typeof value !== 'number' || !Number.isFinite(value)) return ''
  return value.toLocaleString(language, { maximumFractionDigits: decimals, useGrouping: false })
}

import { refuse } from '@/store'
import { weightMetricId } from '../figures/metrics'
import type { BodyStats, MetricEntry, MetricValue } from './evolution'
import { ANTHROPOMETRIC_MEASURES } from './girths'
import { numberOf, valueIn } from './metrics'

interface Limits {
  min: number
  max: number
  /** The units that may be typed after the number. */
  unitWords?: string[]
  /** What is meant by what people type, which may be no plain number. */
  read?: (typed: number | undefined, text: string) => number | undefined
  /** Says it in words, where it can be mistaken. */
  say?: (value: number) => string
}

/** What can be measured of a body, in each unit in which people type it. Beyond that lies a slip, or another unit. */
const bodyLimits = {
  weight: { kg: [10, 500], lb: [22, 1100] },
  height: { cm: [40, 275], ft: [2, 9], in: [16, 108] },
  girth: { cm: [5, 300], in: [2, 118] },
} as const

export type BodyMeasure = keyof typeof bodyLimits

export function limitsOf(measure: BodyMeasure, unit: string): Limits {
  const [min, max] = (bodyLimits[measure] as Record<string, readonly [number, number]>)[unit]!
  if (measure === 'height') return { min, max, ...waysToGiveHeight[unit] }
  return { min, max, ...(unit === 'in' && { unitWords: ['"', '”', '″'] }) }
}

/**
 * The largest value for each unit of a metric. Professionals measure more than bodies: how far a client jumps, or
 * lifts how much.
 */
const mostOfMetric: Record<string, number> = {
  ...{ '%': 100, kg: 1000, lb: 2200, mm: 10_000, cm: 1000, in: 400, km: 1000, mi: 620 },
  ...{ kcal: 20_000, min: 10_000, s: 100_000 },
}

export function limitsOfMetric({ id, unit }: Pick<MetricEntry, 'id' | 'unit'>): Limits {
  return id === weightMetricId ? limitsOf('weight', unit) : { min: 0, max: mostOfMetric[unit] ?? 999_999 }
}

/** Words are no measure, and have no limits. */
export function isWithin({ min, max }: Limits, value: MetricValue | undefined): boolean {
  const number = numberOf(value || '')
  return Number.isNaN(number) || (number >= min && number <= max)
}

const waysToGiveHeight: Record<string, Pick<Limits, 'unitWords' | 'read' | 'say'>> = {
  /** People also give their height in metres. */
  cm: {
    unitWords: ['cm', 'm'],
    read: (typed) => (typed && typed < 3 ? Math.round(typed * 1000) / 10 : typed),
  },
  ft: {
    read(typed, text) {
      const inches = feetAndInches(text)
      return inches === undefined ? typed : inches / 12
    },
    say: (feet) => inFeetAndInches(feet * 12),
  },
  in: { read: (typed, text) => feetAndInches(text) ?? typed, say: inFeetAndInches },
}

/** 5'10, 5 ft 10 in or 5.10, in inches. Other decimals, such as the 6 of 5.6, are parts of a foot. */
function feetAndInches(text: string): number | undefined {
  const written =
    /^([2-9])(?:[.,](1[01])|\s*(?:['’‘′´`]|ft\.?|\s)\s*(\d{1,2})?\s*(?:["”″]|''|in\.?)?)$/i.exec(text.trim())
  if (!written) return undefined
  const inches = Number(written[2] ?? written[3] ?? 0)
  return inches < 12 ? Number(written[1]) * 12 + inches : undefined
}

function inFeetAndInches(inches: number): string {
  const whole = Math.round(inches)
  return `${Math.floor(whole / 12)} ft ${whole % 12} in`
}

/** Refuses a check that holds nothing, or what nobody can have measured. */
export function checkMeasures(stats: BodyStats, metrics: readonly MetricEntry[] = []): void {
  const girths = ANTHROPOMETRIC_MEASURES.map(({ id }) => ({ id, limits: limitsOf('girth', 'cm') }))
  const all = [...girths, ...metrics.map((metric) => ({ id: metric.id, limits: limitsOfMetric(metric) }))]
  if (!all.some(({ id }) => valueIn(stats, id))) refuse('nothing-measured')
  if (!all.every(({ id, limits }) => isWithin(limits, valueIn(stats, id)))) refuse('invalid-argument')
}

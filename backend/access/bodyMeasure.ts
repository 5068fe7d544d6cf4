import { refuse } from '@/records'
import { limitsOf, numberOf } from '@/records/evolution'
import { is } from '@backend/engine'

const stored = { weight: 'kg', height: 'cm' }

/**
 * A weight in kilograms or a height in centimetres, typed or converted, with at most two decimals. An empty field
 * gives nothing.
 */
export const bodyMeasure = (measure: keyof typeof stored) =>
  is.transformed(is.optional(is.either([is.number(), is.text(20)]), ''), (given) => {
    const typed = numberOf(given)
    if (given === '' || typed === 0) return undefined
    const { min, max, read } = limitsOf(measure, stored[measure])
    const value = read?.(typed, String(given)) ?? typed
    return value >= min && value <= max ? Number(value.toFixed(2)) : refuse('invalid-argument')
  })

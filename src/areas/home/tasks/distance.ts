import type { Amount } from '@/records/planning'
import { convertMeasure } from '@/records/figures/units'
import { showsImperial } from '@/shell/words/units'

/** Distances are stored in kilometres, as exactly as they were typed. Clients with imperial units use miles. */
export const distanceShown = <Distance extends Amount | undefined>(kilometres: Distance) =>
  kilometres && showsImperial() ? convertMeasure(kilometres, 'km', 'mi') : kilometres

export const distanceToStore = (typed?: number) =>
  typed && showsImperial() ? convertMeasure(typed, 'mi', 'km') : typed

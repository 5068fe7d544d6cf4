import type { GirthId } from './girths'

/** A client's measures, photos and goals over time. */
export interface Evolution {
  /** In centimetres. */
  height?: number
  goalText?: string
  metrics?: MetricEntry[]
  /** Both newest first. */
  checks?: Check[]
  photos?: PhotoSet[]
}

/** The weight is a number of kilograms, any other metric the text that was typed. The number 0 and "" are no value. */
export type MetricValue = number | string

/** Something that is measured of one client. */
export interface MetricEntry {
  id: string
  name: string
  unit: string
  instructions?: string
  goal?: MetricValue
  current?: MetricValue
  /** The goal less the current value. */
  gap?: number
  /** The first point is the client's starting value. `checkId` names the check from which a point was taken. */
  data?: { t: Date; y: MetricValue; checkId?: string }[]
  /**
   * True for a metric of this client alone, false for one that all the team's clients have; the weight has neither.
   */
  personal?: boolean
  show?: boolean
  removed?: boolean
  updatedAt?: Date
}

/** What was measured at one time: girths in centimetres, and the metrics by their ids. */
export type BodyStats = { [Id in GirthId]?: number | '' } & { metrics?: Record<string, MetricValue> }

/**
 * `date` is a day, kept as midnight UTC. `calEventId` is the calendar task that the check answers, if there was one.
 */
export type Check = BodyStats & { id: string; date: Date; calEventId?: string }

export const photoSides = ['front', 'side', 'back'] as const

export type PhotoSide = (typeof photoSides)[number]

/** Ids of `Images`; a set has at least one. */
export type BodyPhotos = { [Side in PhotoSide]?: string }

export type PhotoSet = BodyPhotos & { id: string; date: Date }

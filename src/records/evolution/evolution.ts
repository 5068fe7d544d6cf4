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
  /** The first point is where he started; one that was taken from a check names it. */
  data?: { t: Date; y: MetricValue; checkId?: string }[]
  /** True for his own, false for one that all the team's clients have; the weight says neither. */
  personal?: boolean
  show?: boolean
  removed?: boolean
  updatedAt?: Date
}

/** What was measured at one time: girths in centimetres, and the metrics by their ids. */
export type BodyStats = { [Id in GirthId]?: number | '' } & { metrics?: Record<string, MetricValue> }

/** Its date is a day, kept as midnight UTC. One that a task has asked for names it. */
export type Check = BodyStats & { id: string; date: Date; calEventId?: string }

export const photoSides = ['front', 'side', 'back'] as const

export type PhotoSide = (typeof photoSides)[number]

/** Ids of `Images`; a set has at least one. */
export type BodyPhotos = { [Side in PhotoSide]?: string }

export type PhotoSet = BodyPhotos & { id: string; date: Date }

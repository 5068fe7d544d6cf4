import type { Doc } from '@/store'
import { byLanguage, type Language } from '@/texts'
import type { Records } from '../collections'

/** The `owner` and `team` of the platform's own items, which every team sees and nobody changes. */
export const PLATFORM = 'Quelvo'

/** Of an exercise or a recipe. */
export const mostPhotos = 3

/** A value in several languages; `default` serves those that lack their own. */
export type PerLanguage<Value = string> = { default: Value } & { [Code in Language]?: Value }

export function inLanguage<Value>(values: PerLanguage<Value>, language: string): Value {
  return values[language as keyof typeof values] ?? values.default
}

/** What every item of a library has, whatever its kind. */
export interface LibraryItem extends Doc {
  name: string | PerLanguage
  /** The id of the professional or collaborator who made it. */
  owner: string
  ownerName: string
  /** The professional whose library holds it. */
  team: string
  /** True for the platform's. */
  public: boolean
  /** Deleted, or away for review. It is kept for the plans that have used it. */
  removed: boolean
  createdAt: Date
  updatedAt: Date
}

interface Kind {
  /** The `type` of its entries in the review queue. With several, the item's own `type` says which; with none, it is never reviewed. */
  entryTypes: readonly string[]
  /** Its names are kept per language. */
  translated?: boolean
}

/** Every kind of item, by its collection. */
export const libraryKinds = {
  Exercises: { entryTypes: ['exercises'], translated: true },
  Workouts: { entryTypes: ['workouts'] },
  Cardio: { entryTypes: [], translated: true },
  VideoSessions: { entryTypes: ['videoSessions'] },
  Recipes: { entryTypes: ['recipes'] },
  Food: { entryTypes: ['generic', 'specific', 'supplement'], translated: true },
  NutritionPlans: { entryTypes: ['nutritionPlans'] },
  GroupsPlanNutri: { entryTypes: [] },
  Programs: { entryTypes: ['programs'] },
  ProgramsNutrition: { entryTypes: [] },
  Forms: { entryTypes: [] },
  FilesForClients: { entryTypes: ['Documents'] },
} as const satisfies Record<string, Kind>

export type LibraryKind = keyof typeof libraryKinds

export type ReviewedKind = {
  [K in LibraryKind]: (typeof libraryKinds)[K]['entryTypes'] extends readonly [] ? never : K
}[LibraryKind]

export type ItemOf<K extends LibraryKind> = Records[K] & LibraryItem

export const aboutKind = (kind: LibraryKind): Kind => libraryKinds[kind]

/** A collaborator's new or changed item that waits for review: all the item's fields, under the id that it will have. */
export interface ItemToValidate extends LibraryItem {
  type: string
  validated: false
}

export function isQueueEntry(item: object | undefined): item is ItemToValidate {
  return item !== undefined && 'validated' in item && item.validated === false
}

export function kindOfEntry({ type }: Pick<ItemToValidate, 'type'>): ReviewedKind | undefined {
  const kinds = Object.keys(libraryKinds) as ReviewedKind[]
  return kinds.find((kind) => aboutKind(kind).entryTypes.includes(type))
}

/** What the platform's items have in common; they were there before anybody's own. */
export const ofPlatform = {
  owner: PLATFORM,
  ownerName: PLATFORM,
  team: PLATFORM,
  public: true,
  removed: false,
  createdAt: new Date('2024-01-01T12:00:00Z'),
  updatedAt: new Date('2024-01-01T12:00:00Z'),
}

/** What the platform's items say. English is the default: a search also finds the names that gyms use everywhere. */
export function inAllLanguages<Value>(listed: readonly Value[]): PerLanguage<Value> {
  return { default: listed[0]!, ...byLanguage(listed) }
}

/** How an editor writes a text: the same under the writer's language and for everybody else. */
export function perLanguage<Value>(language: string, value: Value): PerLanguage<Value> {
  return { [language]: value, default: value }
}

import type { TagKey } from '@/records/training/exerciseTags'
import type { Language } from '@/texts'

/** By their ids, which workouts refer to: an id never changes, and holds no "_". */
export type Catalogue = Record<string, { tags: TagKey[] } & Record<Language, [name: string, how: string]>>

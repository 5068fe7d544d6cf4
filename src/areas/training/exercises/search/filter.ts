/** The filter of a list of exercises, besides the search text. */
export interface ExerciseFilter {
  tags: string[]
  logic: 'or' | 'and'
  /** Ids of professionals, and `PLATFORM_CREATOR`. */
  creators: string[]
  /**
   * Lists everything except the platform's exercises. Unlike choosing all `creators`, this includes exercises of
   * people who have left the team.
   */
  withoutPlatform?: boolean
}

export const PLATFORM_CREATOR = 'quelvo'

/**
 * Converts the chosen creators into the backend's arguments. If none is chosen, `platform` is null: exercises are not
 * filtered by it.
 */
export function creatorsAsked(creators: readonly string[]): { platform: boolean | null; owners: string[] } {
  return {
    platform: creators.length > 0 ? creators.includes(PLATFORM_CREATOR) : null,
    owners: creators.filter((id) => id !== PLATFORM_CREATOR),
  }
}

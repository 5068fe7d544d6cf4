/** What narrows a list of exercises, besides the search. */
export interface ExerciseFilter {
  tags: string[]
  logic: 'or' | 'and'
  /** Ids of professionals, and `PLATFORM_CREATOR`. */
  creators: string[]
  /** Everything but the platform's, also what somebody has made who has left the team since. */
  withoutPlatform?: boolean
}

export const PLATFORM_CREATOR = 'quelvo'

/** The creators as the backend is asked for them: without any, the platform is neither chosen nor left out. */
export function creatorsAsked(creators: readonly string[]): { platform: boolean | null; owners: string[] } {
  return {
    platform: creators.length > 0 ? creators.includes(PLATFORM_CREATOR) : null,
    owners: creators.filter((id) => id !== PLATFORM_CREATOR),
  }
}

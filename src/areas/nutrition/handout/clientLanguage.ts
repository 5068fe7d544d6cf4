import type { Client } from '@/records'
import { getAppliedLanguage } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { languageOf, type Language } from '@/texts'

/** What is written for a client is written in the language of his account; until he has one, in the writer's. */
export async function languageOfClient({ userId }: Client): Promise<Language> {
  const account = userId ? await qvCall('getLanguageOfAccount', userId) : undefined
  return languageOf(account?.profile.language) ?? getAppliedLanguage()
}

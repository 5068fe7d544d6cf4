import type { Client } from '@/records'
import { getAppliedLanguage, textsReady, writtenIn } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { languageOf, type Language } from '@/texts'
import { measuredFor } from './units'

/** What is written for a client is written in the language of his account; until he has one, in the writer's. */
export async function languageOfClient({ userId }: Client): Promise<Language> {
  const account = userId ? await qvCall('getLanguageOfAccount', userId) : undefined
  return languageOf(account?.profile.language) ?? getAppliedLanguage()
}

export const clientUsesImperial = ({ settings }: Client) => settings?.measureSystem === 'imperial'

/** What goes to a client is in his language and units throughout. */
export async function writtenForClient<Result>(client: Client, write: () => Result): Promise<Result> {
  const language = await languageOfClient(client)
  await textsReady(language)
  return writtenIn(language, () => measuredFor(clientUsesImperial(client), write))
}

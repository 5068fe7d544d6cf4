import type { Client } from '@/records'
import { getAppliedLanguage, textsReady, writtenIn } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { languageOf, type Language } from '@/texts'
import { measuredFor } from './units'

/** The language of a client's account. For clients without an account, the language of the signed-in person. */
export async function languageOfClient({ userId }: Partial<Client>): Promise<Language> {
  const account = userId ? await qvCall('getLanguageOfAccount', userId) : undefined
  return languageOf(account?.profile.language) ?? getAppliedLanguage()
}

export const clientUsesImperial = ({ settings }: Partial<Client>) => settings?.measureSystem === 'imperial'

/** Runs `write` with all texts and measures in the client's language and units. */
export async function writtenForClient<Result>(
  client: Partial<Client>,
  write: () => Result,
): Promise<Result> {
  const language = await languageOfClient(client)
  await textsReady(language)
  return writtenIn(language, () => measuredFor(clientUsesImperial(client), write))
}

import { applyLanguage } from './language'
import { connection } from './live'

/** What has to stand before the first page is drawn. */
export async function start(): Promise<void> {
  await applyLanguage()
  connection.open('en')
}

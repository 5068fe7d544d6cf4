import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { LEGAL_PAGES } from '@/records/signUp'
import { languages, wordsIn } from '@/texts'
import { anybody } from '@backend/access'
import { is, method } from '@backend/engine'
import { codeOf } from '@backend/engine/failure'
import de from './de'
import en from './en'
import es from './es'

const usualTexts = { en, es, de }

export const legal = {
  /**
   * The operator's own legal text from the data folder, in Markdown. If there is none in this language, one in
   * another language is returned.
   */
  legalText: method({
    who: anybody,
    args: [is.oneOf(LEGAL_PAGES), is.oneOf(languages)],
    async prepare({ settings }, page, language) {
      for (const code of [language, ...languages]) {
        const own = await readIfThere(join(settings.dataDir, 'legal', `${page}.${code}.md`))
        if (own) return own
      }
    },
    run: ({ prepared }, page, language) => prepared ?? wordsIn(language, usualTexts)[page],
  }),
}

/** If the file is there and can't be read, the call fails: the sample must not replace a text that binds people. */
async function readIfThere(file: string): Promise<string | undefined> {
  try {
    return await readFile(file, 'utf8')
  } catch (error) {
    if (codeOf(error) !== 'ENOENT') throw error
  }
}

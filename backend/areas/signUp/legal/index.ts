import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { LEGAL_PAGES } from '@/records/signUp'
import { languages, wordsIn } from '@/texts'
import { anybody } from '@backend/access'
import { is, method } from '@backend/engine'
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
      const own = [language, ...languages].map((code) =>
        readFile(join(settings.dataDir, 'legal', `${page}.${code}.md`), 'utf8').catch(() => undefined),
      )
      return (await Promise.all(own)).find(Boolean)
    },
    run: ({ prepared }, page, language) => prepared ?? wordsIn(language, usualTexts)[page],
  }),
}

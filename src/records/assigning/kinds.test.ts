/*
 * Takes each kind's word back through `typeOfWord`, which searches all languages, so two kinds
 * sharing a word would fail.
 */
import { expect, test } from 'vitest'
import { languages } from '@/texts'
import { assignedTypes, kindWord, typeOfWord } from './kinds'

test.each(languages)('in %s no kind has a word that would be taken for another', (language) => {
  expect(assignedTypes.map((type) => typeOfWord(kindWord(type, language)))).toEqual(assignedTypes)
})

import { expect, test } from 'vitest'
import { assignedTypes, kindWord, typeOfWord } from './kinds'

test.each(['en', 'es', 'de'] as const)(
  'in %s no kind has a word that would be taken for another',
  (language) => {
    expect(assignedTypes.map((type) => typeOfWord(kindWord(type, language)))).toEqual(assignedTypes)
  },
)

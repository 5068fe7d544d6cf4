// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { tagDifference } from '@/records/training/exercise'
import { platformTags } from '@/records/training/exerciseTags'
import { fieldsOf, formOf, newForm, type ExerciseForm } from './editor/form'
import { ownTagsBeside, platformCategories } from './search/categories'
import { creatorsAsked } from './search/filter'

// Each row gives the chosen medium, the photos, the fields saved and the medium shown on
// reopening. Gaps among the photos are dropped, so a, undefined, c is saved as a, c. An image
// exercise without photos reopens as "none".
test.each<[ExerciseForm['medium'], ExerciseForm['photos'], object, ExerciseForm['medium']]>([
  ['video', ['a'], { url: 'youtu.be/x', images: false }, 'video'],
  ['image', ['a', undefined, 'c'], { url: false, images: ['a', 'c'] }, 'image'],
  ['image', [], { url: false, images: [] }, 'none'],
  ['none', ['a'], { url: false, images: false }, 'none'],
])('only the chosen medium is saved: %s with %j', (medium, photos, saved, reopened) => {
  const fields = fieldsOf({ ...newForm(['casa']), name: 'Remo', link: ' youtu.be/x ', medium, photos }, 'es')
  expect(fields).toMatchObject({ ...saved, name: { es: 'Remo', default: 'Remo' } })
  // Saved in Spanish and reopened in German, so the name and tags have to come from the default.
  expect(formOf(fields, 'de')).toMatchObject({ name: 'Remo', tags: ['casa'], medium: reopened })
})

test('an edit tells the tags added, then those dropped', () => {
  expect(tagDifference(['a', 'b'], ['b', 'c'])).toEqual(['c', 'a'])
  // A new order alone is no change.
  expect(tagDifference(['a', 'b'], ['b', 'a'])).toEqual([])
})

// The platform's own name is taken out of the owners and becomes a flag. With no creators chosen
// the flag is null, which differs from false, where only others were chosen.
test.each([
  [[], null, []],
  [['quelvo'], true, []],
  [['ann', 'quelvo'], true, ['ann']],
  [['ann'], false, ['ann']],
])('the creators %j are asked for as platform %s and owners %j', (creators, platform, owners) => {
  expect(creatorsAsked(creators)).toEqual({ platform, owners })
})

test('categories stand by their rank, their tags by the reader’s alphabet', () => {
  const unranked = { name: { default: 'x' }, category: { default: 'Other' } }
  // The tags are handed over in reverse and the unranked one first, so the expected order can't
  // come from the input.
  const categories = platformCategories([unranked, ...platformTags().reverse()], 'es', ['pecho', 'chest'])
  expect(categories.map(({ title }) => title)).toEqual(['Músculos', 'Material', 'Tipo de ejercicio', 'Other'])
  expect(categories[0]!.items.slice(0, 2)).toEqual(['abdominales', 'aductores'])
  expect(categories[0]!.selectedItems).toEqual(['pecho'])
  // "chest" isn't among the Spanish platform tags, so it is left over as the user's own.
  expect(ownTagsBeside(platformTags(), 'es', ['pecho', 'chest'])).toEqual(['chest'])
})

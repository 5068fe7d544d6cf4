import type { TagCategory } from '@/areas/library'
import { inLanguage } from '@/records/library'
import { CATEGORY_EXERCISES_ORDER, type PlatformExerciseTag } from '@/records/training/exerciseTags'

export const toggled = (list: readonly string[], one: string) =>
  list.includes(one) ? list.filter((other) => other !== one) : [...list, one]

export function tagCategory(title: string, items: string[], chosen: readonly string[]) {
  return { title, items, selectedItems: items.filter((tag) => chosen.includes(tag)) } satisfies TagCategory
}

/** The platform's categories, each with its tags in alphabetical order. Categories without a rank come last. */
export function platformCategories(tags: PlatformExerciseTag[], language: string, chosen: readonly string[]) {
  const rank = (name: string) => CATEGORY_EXERCISES_ORDER[name] ?? Number.MAX_SAFE_INTEGER
  const categories = new Map(tags.map(({ category }) => [category.default, inLanguage(category, language)]))
  return [...categories]
    .sort(([a], [b]) => rank(a) - rank(b))
    .map(([key, title]) => {
      const names = tags
        .filter(({ category }) => category.default === key)
        .map(({ name }) => inLanguage(name, language))
      return tagCategory(title, names.sort(Intl.Collator(language).compare), chosen)
    })
}

/** The user's own tags, without those that the platform also has under the same name. */
export function ownTagsBeside(
  tags: PlatformExerciseTag[],
  language: string,
  own: readonly string[],
): string[] {
  return own.filter((tag) => !tags.some(({ name }) => inLanguage(name, language) === tag))
}

/*
 * Converts an exercise between its stored fields, which hold texts per language, and a flat form
 * in one language. The library's media helpers do the same for link and photos.
 */
import { mediaFormOf, mediaOf, type MediaForm } from '@/areas/library'
import { inLanguage, perLanguage } from '@/records/library'
import type { ExerciseFields } from '@/records/training/exercise'

export interface ExerciseForm extends MediaForm {
  name: string
  description: string
  tags: string[]
}

export function newForm(tags: string[] = []): ExerciseForm {
  return { name: '', description: '', tags, ...mediaFormOf() }
}

export function formOf(
  { name, description, tags, url, images }: ExerciseFields,
  language: string,
): ExerciseForm {
  return {
    name: inLanguage(name, language),
    description: inLanguage(description, language),
    tags: inLanguage(tags, language).map((tag) => tag.toLowerCase()),
    ...mediaFormOf({ url, images }),
  }
}

/**
 * Saving "Remo" in Spanish gives { es: 'Remo', default: 'Remo' }. The tags are copied, so later
 * edits of the form don't reach the saved fields.
 */
export function fieldsOf(form: ExerciseForm, language: string): ExerciseFields {
  return {
    name: perLanguage(language, form.name.trim()),
    description: perLanguage(language, form.description),
    tags: perLanguage(language, [...form.tags]),
    ...mediaOf(form),
  }
}

import { perLanguage } from '@/records/library'
import { inLanguage, mostExercisePhotos, type ExerciseFields } from '@/records/training/exercise'

/** What people have entered. A link or photos stay here while another medium is chosen, and are not saved. */
export interface ExerciseForm {
  name: string
  description: string
  tags: string[]
  medium: 'video' | 'image' | 'none'
  link: string
  /** By slot. */
  photos: (string | undefined)[]
}

const slots = (images: readonly string[]) =>
  Array.from({ length: mostExercisePhotos }, (_, slot) => images[slot])

export function newForm(tags: string[] = []): ExerciseForm {
  return { name: '', description: '', tags, medium: 'video', link: '', photos: slots([]) }
}

export function formOf(
  { name, description, tags, url, images }: ExerciseFields,
  language: string,
): ExerciseForm {
  const photos = images || []
  return {
    name: inLanguage(name, language),
    description: inLanguage(description, language),
    tags: inLanguage(tags, language).map((tag) => tag.toLowerCase()),
    medium: url ? 'video' : photos.length > 0 ? 'image' : 'none',
    link: url || '',
    photos: slots(photos),
  }
}

export function fieldsOf(form: ExerciseForm, language: string): ExerciseFields {
  return {
    name: perLanguage(language, form.name.trim()),
    description: perLanguage(language, form.description),
    tags: perLanguage(language, [...form.tags]),
    url: form.medium === 'video' && form.link.trim(),
    images: form.medium === 'image' && form.photos.filter((id) => id !== undefined),
  }
}

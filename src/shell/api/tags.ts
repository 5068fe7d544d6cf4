/*
 * Offers two backend calls for tags as methods built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_TAGS = apiOf({
  getExercisesQVTags: 'tags.getExercisesQVTags',
  getListTags: 'tags.getListTags',
})

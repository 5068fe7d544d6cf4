/*
 * Offers two backend calls for recipes as methods built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_NUTRITION = apiOf({
  getRecipesProfessional: 'nutrition.getRecipesProfessional',
  getRecipeById: 'nutrition.getRecipeById',
})

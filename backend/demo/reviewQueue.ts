/*
 * Fills the coach's review queue by calling the service's own methods as the trainer and the
 * nutritionist, each at a moment of the past few days. The teams must exist by then, and the
 * setting that asks for reviews is switched on before the first call. The calls don't follow the
 * order of their dates.
 */
import { sendFoodToReview } from '@backend/areas/nutrition/foods/demo'
import { nutritionPlanToReview } from '@backend/areas/nutrition/plans/demo'
import { recipeToReview } from '@backend/areas/nutrition/recipes/demo'
import { programToReview } from '@backend/areas/programs/demo/programs'
import { planToReview } from '@backend/areas/training/demo/workoutPlans'
import { workoutOf } from '@backend/areas/training/demo/workouts'
import type { Demo } from '.'

/**
 * From here on the coach reviews what her collaborators add to the library. So this has to run after all that they
 * add without a review.
 */
export function fillReviewQueue(demo: Demo): void {
  const {
    as,
    day,
    store,
    teams: { coach, trainer, nutritionist },
  } = demo
  // The setting belongs to the coach's record, since she leads the team of both collaborators.
  store.Professionals.update(coach._id, { 'preferences.colab.validateContent': true })

  // Visibility is a number here and a list of names in the other video, so the queue holds both
  // forms.
  as(trainer, day(-2, 17)).call('addVideoSessionToValidate', {
    name: 'Estiramientos después de entrenar',
    url: 'https://www.youtube.com/watch?v=demo-queue1',
    description: 'Diez minutos para piernas y espalda.',
    tags: ['movilidad'],
    visibility: -1,
  })
  as(nutritionist, day(-4, 11)).call('addRecipeToValidate', recipeToReview())
  as(trainer, day(-3, 9)).call('addWorkoutToValidate', workoutOf(store, planToReview))
  as(nutritionist, day(-4, 16)).call('addNutritionPlanToValidate', nutritionPlanToReview())
  as(nutritionist, day(-1, 10)).call('addVideoSessionToValidate', {
    name: 'Cómo leer una etiqueta',
    url: 'https://www.youtube.com/watch?v=demo-queue2',
    description: 'En qué fijarte en el supermercado.',
    tags: ['hábitos'],
    visibility: ['online'],
  })
  as(trainer, day(-5, 18)).call('addProgramToValidate', programToReview(demo))
  // This helper is given the whole demo, while those above only supply the argument of a call that
  // is made here.
  sendFoodToReview(demo)
}

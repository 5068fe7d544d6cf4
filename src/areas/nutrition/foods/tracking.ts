/*
 * Declares the names of the analytics events about foods, grouped by the part of the application
 * that they concern. Code takes a name from its group instead of writing the string again.
 */
import { trackingEvents } from '@/shell/tracking'

/**
 * Upper and lower case are mixed within the names and belong to them, so evening them out would
 * make different events.
 */
export const TRACKING_EVENTS = trackingEvents({
  createContent: ['CREATE_FOOD'],
  food: ['PRO_FOOD_CREATE_M'],
  library: {
    food: [
      'PRO_core_add_food_filter',
      'PRO_core_add_food_select_datafood',
      'PRO_core_foodlist_filter',
      'PRO_foodlist_filter_save',
      'PRO_foodlist_filter_select',
      'PRO_foodlist_filter_select_max',
      'PRO_foodlist_filter_select_min',
      'PRO_foodlist_search',
      'PRO_foodlist_select_datafood',
    ],
  },
  nutrition: [
    'PRO_CORE_FOOD_CREATE_VIEW',
    'PRO_LIBRARY_NUTRITION_ADD_FOOD_TYPE_SELECT',
    'PRO_LIBRARY_NUTRITION_ADD_MEASURE_CLICK',
  ],
  recipe: [
    'PRO_CORE_RECIPE_DELETE_FOOD',
    'PRO_CORE_RECIPE_EDIT_GRAMS_FOOD',
    'PRO_CORE_RECIPE_EDIT_UNIT_FOOD',
  ],
})

/**
 * What the editors and viewers of plans and recipes are made of.
 *
 *     <FoodList v-model="entries" />
 *     openFoodSelector({ present: entries.value, onAdd: (entry) => (entries.value = withEntries(entries.value, [entry], randomId)) })
 */
export { calculateNewFoodQuantity, gramsText, massUnitName, shownQuantity } from './amounts'
export { openFood, openFoodInfo, openFoodOptions, openFoodSelector } from './openers'
export { default as MacroMark } from './macroMark.vue'
export { default as FoodList } from './rows/foodList.vue'
export { default as FoodListRecipes } from './rows/foodListRecipes.vue'
export { default as MacrosRecipes } from './rows/macrosRecipes.vue'

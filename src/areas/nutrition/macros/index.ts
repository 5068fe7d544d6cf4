/** What a plan, a meal or a day gives, beside what it aims at. */
export { default as Macros } from './macros.vue'
export { default as MacrosMeal } from './macrosMeal.vue'
export { default as MacrosStrip } from './macrosStrip.vue'
export { editGoals } from './objectives/editGoals'
export { energyFormula, getMealName, kcal, mealTypeName } from './words'

export { openRecipe, openRecipePicker, viewRecipe } from './open'

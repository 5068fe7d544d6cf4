/*
 * Joins the lists, the editing and the visibility of recipes with the stock of catalogue recipes.
 */
import { stock, together } from '@backend/engine'
import { catalogueRecipes } from './catalogue'
import { editing } from './editing'
import { lists } from './lists'
import { visibility } from './visibility'

export const recipes = together(lists, editing, visibility, {
  recipeStock: stock('Recipes', catalogueRecipes),
})

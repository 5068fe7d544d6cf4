/*
 * Joins the lists, editing and usage of exercises, and supplies the platform's exercises as stock.
 */
import { stock, together } from '@backend/engine'
import { editing } from './editing'
import { lists } from './lists'
import { platformExercises } from './platform'
import { usage } from './usage'

export const exercises = together(lists, editing, usage, {
  exerciseStock: stock('Exercises', platformExercises),
})

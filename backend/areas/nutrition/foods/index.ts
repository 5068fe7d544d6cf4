/*
 * Brings the food stock, its reading methods and its writing methods together as one area.
 */
import { stock, together } from '@backend/engine'
import { foodLists } from './lists'
import { platformFoods } from './platform'
import { foodWriting } from './writing'

export const foods = together({ foodStock: stock('Food', platformFoods) }, foodLists, foodWriting)

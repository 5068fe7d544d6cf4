import { stock } from '@backend/engine'
import { platformFoods } from './platform'

export const foods = { foodStock: stock('Food', platformFoods) }

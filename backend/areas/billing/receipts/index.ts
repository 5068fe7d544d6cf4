/*
 * Joins the reading and the writing of receipts into one area.
 */
import { together } from '@backend/engine'
import { lists } from './lists'
import { writing } from './writing'

export const receipts = together(lists, writing)

/*
 * Joins the account and care methods into one set.
 */
import { together } from '@backend/engine'
import { account } from './account'
import { care } from './care'

export const profile = together(account, care)

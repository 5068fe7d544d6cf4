/*
 * Joins the landing page, the marketing integrations and the biographies into one group.
 */
import { together } from '@backend/engine'
import { biographies } from './biographies'
import { integrations } from './integrations'
import { landing } from './landing'

export const publicPage = together(landing, integrations, biographies)

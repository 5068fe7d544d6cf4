/*
 * Offers the backend call `programs.getById` as a method built by `apiOf`.
 */
import { apiOf } from '@/shell/live'

export const API_PROGRAM = apiOf({ getById: 'programs.getById' })

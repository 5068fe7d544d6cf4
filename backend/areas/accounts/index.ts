import { together } from '@backend/engine'
import { signIn } from './signIn'
import { visits } from './visits'

export const accounts = together(signIn, visits)

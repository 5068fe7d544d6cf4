import { together } from '@backend/engine'
import { signIn } from './signIn'
import { versions } from './versions'
import { visits } from './visits'

export const accounts = together(signIn, versions, visits)

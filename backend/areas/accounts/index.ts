import { together } from '@backend/engine'
import { address } from './address'
import { forgetLogin } from './logins'
import { signIn } from './signIn'
import { versions } from './versions'
import { visits } from './visits'
import { missingHomes } from './whereabouts'

export const accounts = together(signIn, address, versions, visits, { forgetLogin, missingHomes })

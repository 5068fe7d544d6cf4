/*
 * Joins the groups from signing in, addresses, versions and visits with single entries, such as
 * jobs and a step run at the start, into one value for the whole area.
 */
import { together } from '@backend/engine'
import { address } from './address'
import { forgetLogin, linksOfOlderFolders } from './logins'
import { confirmAgain } from './moving'
import { signIn } from './signIn'
import { forgetSignUp } from './signUps'
import { versions } from './versions'
import { visits } from './visits'
import { missingHomes } from './whereabouts'

export const accounts = together(signIn, address, versions, visits, {
  confirmAgain,
  forgetLogin,
  forgetSignUp,
  linksOfOlderFolders,
  missingHomes,
})

import { languages } from '@/texts'
import type { SharedMethods } from './method'
import { refuse } from './refusal'

export const sharedMethods = {
  updateUserLanguage({ store, user }, language) {
    if (!user) refuse('not-signed-in')
    if (!languages.some((known) => known === language)) refuse('unknown-language')
    store.Users.update(user._id, { 'profile.language': language })
  },
} satisfies SharedMethods

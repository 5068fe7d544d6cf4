import { refuse } from '@/store'
import { languages } from '@/texts'
import type { SharedMethods } from './method'
import { ownId } from './people/rights'

export const sharedMethods = {
  updateUserLanguage({ store, user }, language) {
    if (!user) refuse('not-signed-in')
    if (!languages.some((known) => known === language)) refuse('unknown-language')
    store.Users.update(user._id, { 'profile.language': language })
  },

  updatePreviewImage({ store, ...caller }, fileId) {
    const cover = store.Images.get(fileId)
    if (!cover || cover.owner !== ownId(caller)) refuse('not-allowed')
    store.Images.update(fileId, { unlisted: true })
  },
} satisfies SharedMethods

import type { MethodContext } from './method'

export function updateUserLanguage({ store, user }: MethodContext, language: string): void {
  store.Users.update(user!._id, { 'profile.language': language })
}

/** Takes a cover out of the gallery. */
export function updatePreviewImage({ store }: MethodContext, fileId: string): void {
  store.Images.update(fileId, { unlisted: true })
}

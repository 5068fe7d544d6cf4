import type { MethodContext } from './method'

export function updateUserLanguage({ store, user }: MethodContext, language: string): void {
  store.Users.update(user!._id, { 'profile.language': language })
}

/** Takes a cover out of the gallery. */
export function updatePreviewImage({ store }: MethodContext, fileId: string): void {
  store.Images.update(fileId, { unlisted: true })
}

/** Somebody in the team has seen what the client has bought. */
export function clearUnreadPurchases({ store, now }: MethodContext, clientId: string): number {
  store.Clients.update(clientId, {
    'subscriptionData.unreadPurchases': false,
    'subscriptionData.updatedAt': now,
  })
  return 1
}

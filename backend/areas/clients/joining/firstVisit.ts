import type { Context } from '@backend/engine'

/** A client who opens the application, or follows an invitation's link, has accepted it. */
export function acceptInvitation({ store, client }: Pick<Context, 'store' | 'client'>): void {
  if (!client?.subscriptionData.pendingInvitation) return
  store.Clients.update(client._id, {
    'subscriptionData.pendingInvitation': undefined,
    ...(client.subscriptionData.plan_name === 'Añadido' && { 'subscriptionData.plan_name': 'Invitado' }),
  })
}

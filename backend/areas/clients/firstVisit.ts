import type { Context } from '@backend/engine'

/** A client who opens the application has accepted the invitation to it. */
export function acceptInvitation({ store, client }: Context): void {
  if (!client?.subscriptionData.pendingInvitation) return
  store.Clients.update(client._id, {
    'subscriptionData.pendingInvitation': undefined,
    ...(client.subscriptionData.plan_name === 'Añadido' && { 'subscriptionData.plan_name': 'Invitado' }),
  })
}

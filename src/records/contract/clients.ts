export interface ClientMethods {
  /** The fields that decide which pages of a client may open. */
  'client.getClientById'(
    clientId: string,
  ): { _id: string; status?: string; subscriptionData: { archived?: boolean } } | undefined
}

export interface ClientPublications {
  /** All active clients whom the caller may see: names and faces only. */
  clientNames(): void
  clientProfileByID(clientId: string, routeName?: string): void
  clientProfileByUserIdBasic(userId: string): void
}

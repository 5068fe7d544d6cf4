import type { ListPage } from '../figures/pages'
import type { ClientService } from '../people'

/** The lists into which a professional's clients fall; a collaborator has only the first. */
export type ClientTable = 'allActiveClients' | 'asigned' | 'pending' | 'archived' | 'leads'

/** What narrows a list of clients: the same for those who are shown, counted or changed together. */
export interface ClientFilters {
  _searchClients?: string
  _filterTags?: string[]
  /** Whether a client must carry all of the tags or one of them. */
  _andOrTags?: 'and' | 'or'
  _filter?: { status?: string[]; professional?: string[] }
  _excludedClients?: string[]
}

/** The ticked clients by their ids, or with `_allClients` everybody in the table whom the filters leave. */
export interface ManyClients {
  _allClients?: boolean
  _table?: ClientTable
  _findFilters?: ClientFilters
}

export interface InvitationFilters {
  search?: string
  /** "pending" and "joined" */
  status?: string[]
  /** "plan" for those that offer one, and "invitation" */
  type?: string[]
  invited?: Period
  joined?: Period
}

export interface Period {
  from?: Date
  until?: Date
}

/** Somebody whom a professional adds himself. */
export interface NewClient {
  name: string
  surname: string
  email: string
  gender: '' | 'female' | 'male'
  /** "YYYY-MM-DD", or nothing. */
  birthdate: string
  /** In kilograms. */
  weight?: number
  /** In centimetres. */
  height?: number
  services: ClientService[]
  tags: string[]
  /** Who looks after him. */
  collaboratorId: string[]
}

export interface ClientMethods {
  /** False for an address that a professional or one of the team's clients already has. */
  checkValidEmail(address: { email: string }): boolean
  /** Answers the new client's id. He has no password until he is invited to the application. */
  createClient(client: NewClient): string
  /** Mails somebody a link to sign up as a client, and answers it. */
  addGuest(invitation: {
    _guest: { email: string; name: string; surname: string }
    /** Tags that he will have as a client. */
    _infoNewClient: { tags: string[] }
  }): { url: string }
  /** The fields that decide which pages of a client may open. */
  'client.getClientById'(
    clientId: string,
  ): { _id: string; status?: string; subscriptionData: { archived?: boolean } } | undefined
  /** Answers how many clients have the tags now. */
  addMultiTagsClient(change: ManyClients & { _inputTags: string[]; _clientList: string[] | null }): number
  /** Answers how many clients the collaborator has got; some may have been his before. */
  assignClientToCollaborator(change: ManyClients & { _collaborator: string; _clients: string[] }): number
  /** The collaborator no longer looks after the client. */
  deassignPt(collaboratorId: string, clientId: string): void
  archiveClient(client: { clientId: string }): void
  /** Brings an archived client back. */
  removeArchiveClient(client: { clientId: string }): void
  /** For good, with everything that was kept about him. */
  removeClient(client: { clientId: string }): void
  /** Mails the client a link by which he sets his password. */
  sendMailInvitation(invitation: { _clientInfo: { _id: string } }): void
  /** The plan runs to the end of what is paid, and is not renewed. */
  stripeCancelSubscription(plan: { _subscriptionId: string; canceledBy: string }): void
}

export interface ClientPublications {
  /** All active clients whom the caller may see: names and faces only. */
  clientNames(): void
  /** All of one client. */
  clientProfileByID(clientId: string): void
  /** All records of the caller as a client: he may train with several professionals. */
  clientProfileByUserIdBasic(userId: string): void
  /** A page of clients, with their number as `clientsAllCount`. */
  clientList(table: ClientTable, filters: ClientFilters, page: ListPage): void
  /** How many clients each table holds, under the names of `clientCounts`. */
  clientCounts(): void
  /** How many active clients each member of the team looks after, under the member's id. */
  clientsCountByCollaborators(): void
  /** A page of `Guests`, with their number as `invitationsAllCount`. */
  clientInvitations(filters: InvitationFilters, page: ListPage): void
}

import { activeClients, hasRole, mayUseClient, refuse, teamOf, type Caller } from '@/records'
import type { ClientPublications, ClientTable, InvitationFilters, Period } from '@/records/contract/clients'
import type { Selector } from '@/store'
import type { PublicationsOf, Published } from '@backend/engine/area'
import { pageOf, text } from '@backend/engine/given'
import { matching, selectClients } from './selection'

const name = ['personalData.name', 'personalData.surname']
const clientOrders = {
  'personalData.fullName': name,
  'personalData.email': ['personalData.email'],
  'subscriptionData.plan_name': ['subscriptionData.plan_name', ...name],
  'subscriptionData.compliance.lastCalEventCompleted': ['subscriptionData.compliance.lastCalEventCompleted'],
  createdAt: ['createdAt'],
}
const invitationOrders = {
  createdAt: ['createdAt'],
  name: ['name', 'surname'],
  email: ['email'],
  enrolledAt: ['enrolledAt'],
}

const rowFields = [
  ...['createdAt', 'imgId', 'status', 'tags', 'userId'],
  ...['name', 'surname', 'email', 'phone'].map((field) => `personalData.${field}`),
  'subscriptionData',
]

const counters: Record<string, ClientTable> = {
  activeClientsCount: 'allActiveClients',
  assignedClientsCount: 'asigned',
  unassignedClientsCount: 'pending',
  archivedClientsCount: 'archived',
  leadClientsCount: 'leads',
}

export const lists = {
  clientNames(caller) {
    const fields = ['personalData.name', 'personalData.surname', 'imgId', 'userId']
    return [{ from: 'Clients', where: selectClients(caller), fields }]
  },

  clientProfileByID(caller, clientId) {
    const client = caller.store.Clients.get(text(clientId))
    if (!mayUseClient(caller, client)) refuse('not-allowed')
    return [{ from: 'Clients', where: { _id: client._id } }]
  },

  clientProfileByUserIdBasic({ user }, userId) {
    if (user?._id !== userId) refuse('not-allowed')
    return [{ from: 'Clients', where: { userId } }]
  },

  clientList(caller, table, filters, page) {
    return [
      {
        from: 'Clients',
        where: selectClients(caller, table, filters),
        fields: rowFields,
        count: 'clientsAllCount',
        ...pageOf(page, clientOrders),
      },
    ]
  },

  clientCounts(caller) {
    if (!hasRole(caller.user, 'professional')) refuse('not-allowed')
    const clients = Object.entries(counters).map(([count, table]): Published => ({
      from: 'Clients',
      where: selectClients(caller, table),
      limit: 0,
      count,
    }))
    return [
      ...clients,
      { from: 'Guests', where: selectInvitations(caller), limit: 0, count: 'invitationsCount' },
    ]
  },

  clientsCountByCollaborators(caller) {
    const team = teamOf(caller) ?? refuse('not-allowed')
    const members = caller.store.Professionals.find({ 'subscriptionData.teamProfessional': team })
    return [team, ...members.map(({ _id }) => _id)].map((id) => ({
      from: 'Clients',
      where: {
        'subscriptionData.professionalId': team,
        'subscriptionData.collaboratorId': id,
        ...activeClients,
      },
      limit: 0,
      count: id,
    }))
  },

  clientInvitations(caller, filters, page) {
    return [
      {
        from: 'Guests',
        where: selectInvitations(caller, filters),
        count: 'invitationsAllCount',
        ...pageOf(page, invitationOrders),
      },
    ]
  },
} satisfies PublicationsOf<ClientPublications>

function selectInvitations(caller: Caller, filters: InvitationFilters = {}): Selector {
  const { search = '', status = [], type = [], invited = {}, joined = {} } = filters
  const parts: Selector[] = [
    { professionalId: teamOf(caller) ?? refuse('not-allowed'), type: 'client' },
    ...matching(search, ['name', 'surname', 'email']),
    within('createdAt', invited),
    within('enrolledAt', joined),
  ]
  // Both ticked is the same as none.
  if (status.length === 1) parts.push({ enrolledAt: { $exists: status[0] === 'joined' } })
  if (type.length === 1) parts.push({ plan: { [type[0] === 'plan' ? '$ne' : '$eq']: 'NA' } })
  return { $and: parts }
}

function within(field: string, { from, until }: Period): Selector {
  const bounds = { ...(from && { $gte: from }), ...(until && { $lte: until }) }
  return from || until ? { [field]: bounds } : {}
}

import { clientFields, type ClientTable, type Period } from '@/records'
import type { Selector } from '@/store'
import {
  clientFilters,
  clientTable,
  listPage,
  matching,
  ownAccount,
  ownClient,
  searchText,
  seesContactData,
  clientTableSelector,
  signedIn,
  staff,
  teamLeader,
  workloadOfMember,
} from '@backend/access'
import { ownRecord } from '@backend/areas/accounts/ownRecord'
import { is, publication, query, type Taken } from '@backend/engine'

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

/**
 * What the list shows and its commands use of `subscriptionData`. A new column has to name its field here. With all
 * fields, each row would bring the client's vouchers, which are 200 KB after three years.
 */
const subscriptionFields = [
  ...['professionalId', 'collaboratorId', 'archived', 'pendingInvitation', 'compliance', 'unreadPurchases'],
  ...['status', 'plan_name', 'waitingForOfferedPlan', 'planActive', 'planStartsAt', 'stripeSubscription'],
  ...['current_period_end', 'cancel_at_period_end', 'ended_at'],
].map((field) => `subscriptionData.${field}`)

const rowFields = [...['createdAt', 'imgId', 'status', 'tags', 'userId'], ...name, ...subscriptionFields]
const contactFields = ['personalData.email', 'personalData.phone']

const sellerName = [...name, 'personalData.business']

const countOf = (table: ClientTable) =>
  query({
    who: teamLeader,
    args: [],
    run: (context) => context.store.Clients.count(clientTableSelector(context, table)),
  })

const period = is.optional(is.partial({ from: is.date, until: is.date }), {})

const invitationFilters = is.object({
  search: searchText,
  /** "pending" and "joined" */
  status: is.optional(is.list(is.text(20)), []),
  /** "plan" for those that offer one, and "invitation" */
  type: is.optional(is.list(is.text(20)), []),
  invited: period,
  joined: period,
})

export const lists = {
  /** The second argument names the page that asks. It is ignored: every page gets all that the caller may know. */
  clientProfileByID: publication({
    who: signedIn,
    args: [ownClient, is.ignored()],
    run(context, client) {
      if (context.client) return [ownRecord(context, client)]
      // All other fields are sent, because a form that doesn't know a field would remove it.
      const fields = seesContactData(context) ? undefined : { but: clientFields.contactFields }
      return [{ from: 'Clients', where: { _id: client._id }, fields }]
    },
  }),

  /** All records of the caller as a client, who may train with several professionals, and the names of those. */
  clientProfileByUserIdBasic: publication({
    who: signedIn,
    args: [ownAccount],
    run: (context, { _id }) =>
      context.store.Clients.find({ userId: _id }).flatMap((client) => [
        ownRecord(context, client),
        { from: 'Professionals', where: { _id: client.subscriptionData.professionalId }, fields: sellerName },
      ]),
  }),

  clientList: publication({
    who: staff,
    args: [clientTable, clientFilters, listPage(clientOrders)],
    run: (caller, table, filters, page) => [
      {
        from: 'Clients',
        where: clientTableSelector(caller, table, filters),
        fields: seesContactData(caller) ? [...rowFields, ...contactFields] : rowFields,
        count: 'clientsAllCount',
        ...page,
      },
    ],
  }),

  activeClientsCount: countOf('allActiveClients'),
  'professional.getCountOfActiveClients': countOf('allActiveClients'),
  assignedClientsCount: countOf('asigned'),
  unassignedClientsCount: countOf('pending'),
  archivedClientsCount: countOf('archived'),
  leadClientsCount: countOf('leads'),

  /** How many active clients each member of the team looks after, and how they are doing. */
  teamWorkload: query({
    who: staff,
    args: [],
    run(context) {
      const { store, team } = context
      const members = store.Professionals.find({ 'subscriptionData.teamProfessional': team })
      return [team, ...members.map(({ _id }) => _id)].map((_id) => ({
        _id,
        ...workloadOfMember(context, team, _id),
      }))
    },
  }),

  clientInvitations: publication({
    who: teamLeader,
    args: [invitationFilters, listPage(invitationOrders)],
    run: ({ team }, filters, page) => [
      {
        from: 'Guests',
        where: { $and: [invitationsOf(team), ...narrowed(filters)] },
        count: 'invitationsAllCount',
        ...page,
      },
    ],
  }),
}

const invitationsOf = (team: string): Selector => ({ professionalId: team, type: 'client' })

function narrowed({ search, status, type, invited, joined }: Taken<typeof invitationFilters>): Selector[] {
  const parts = [
    ...matching(search, ['name', 'surname', 'email']),
    within('createdAt', invited),
    within('enrolledAt', joined),
  ]
  // With both boxes ticked the list shows the same as with none.
  if (status.length === 1) parts.push({ enrolledAt: { $exists: status[0] === 'joined' } })
  if (type.length === 1) parts.push({ plan: { [type[0] === 'plan' ? '$ne' : '$eq']: 'NA' } })
  return parts
}

function within(field: string, { from, until }: Period): Selector {
  const bounds = { ...(from && { $gte: from }), ...(until && { $lte: until }) }
  return from || until ? { [field]: bounds } : {}
}

import { professionalFields, type CollectionName } from '@/records'
import { publicOfferFields } from '@/records/sales'
import type { BackendRecords } from '@backend/engine/backendRecords'

/** What is public on purpose. All other records of somebody else are closed to a person. */

export type Place = CollectionName | keyof BackendRecords

interface Open {
  /** The staff or the clients of the team that the record belongs to, or the whole world. */
  to: 'world' | 'staff' | 'clients'
  in: Place
  /** The fields that are open. Without them all are, and staff may also change the record. */
  fields?: readonly string[]
  why: string
}

const { LandingFields, PaymentsFields, TeamOwnerFields, ColleagueFields } = professionalFields

/**
 * Records that may be read, by whichever entry. Two kinds need no row: what belongs to no team is the platform's and open
 * to all, and what a team keeps about no single person (its library, its offers) is open to its staff and clients.
 */
// prettier-ignore
export const openRecords: Open[] = [
  { to: 'world', in: 'Professionals', fields: [...LandingFields, ...PaymentsFields], why: 'Pages and checkout under his name.' },
  { to: 'staff', in: 'Professionals', fields: [...TeamOwnerFields, ...ColleagueFields], why: 'Colleagues know each other.' },
  { to: 'clients', in: 'Professionals', fields: [...TeamOwnerFields, ...ColleagueFields], why: 'They know who trains them.' },
  { to: 'world', in: 'SubscriptionPlans', fields: publicOfferFields, why: 'Whoever has its link sees what is for sale.' },
  { to: 'world', in: 'Addons', fields: publicOfferFields, why: 'Whoever has its link sees what is for sale.' },
  { to: 'staff', in: 'Leads', why: 'Who has not finished signing up is nobody’s client yet.' },
  { to: 'staff', in: 'Guests', why: 'The team shares its invitations.' },
]

interface Allowed {
  entries: string[]
  /** Records of others that the entry shows, or about which it tells a figure. */
  shows?: Place[]
  /** Records of others that the entry changes or creates. */
  writes?: Place[]
  why: string
}

/** Entries that may show or change records of others. */
// prettier-ignore
export const openEntries: Allowed[] = [
  { entries: ['sendResetPwdEmail'], writes: ['Logins'], why: 'The link goes to the owner of the address alone.' },
  { entries: ['createClient'], shows: ['Users'], writes: ['Clients'], why: 'Somebody can be the client of several professionals, under one account.' },
  { entries: ['professional.getPublicProfessionalByUserId'], shows: ['Users'], why: 'His account leads to his public side, which holds figures such as his deadlines.' },
  { entries: ['profesionalExposedForGuest'], shows: ['Guests'], why: 'An invitation leads to the public side of whoever has sent it.' },
  { entries: ['accounts.user.create'], writes: ['SignUps'], why: 'A visitor begins to join a professional.' },
  { entries: ['saveLead'], writes: ['Leads'], why: 'A visitor tells a professional how far he has come.' },
  { entries: ['createPaymentIntent'], writes: ['payments.cardSetups'], why: 'A buyer’s card is saved on the seller’s account.' },
  { entries: ['getTagsByName'], shows: ['Tags'], why: 'A sign-up link names a tag, and its page asks whether that is there.' },
  { entries: ['getGroupClients'], shows: ['Clients', 'Users', 'Images'], why: 'A collaborator sees the names and faces of his group.' },
  { entries: ['getResultsCommunityGroupEvent', 'getCalWorkout'], shows: ['CalEvents', 'Clients', 'Users', 'Images'], why: 'A group sees the results that are shared with it, and its team all; the tests of the groups try the others.' },
  { entries: ['addProgramToGroup'], writes: ['Jobs'], why: 'Whoever may publish in a group plans for all its members, also for those of his colleagues.' },
  { entries: ['cancelLiveSessionClientVoucher', 'archiveClient'], writes: ['KnownSessions'], why: 'How the others know a session is kept until they are told what has changed, and shown to nobody.' },
  { entries: ['updateSubscriptionPlan'], writes: ['Clients', 'Professionals'], why: 'Whoever sells names the plan. Its name is read by all who have it, and on the coach’s public page.' },
  { entries: ['guestExposed'], shows: ['Guests'], why: 'The id is the secret of an invitation’s link.' },
  { entries: ['mailSignUpLink'], writes: ['SignUps', 'Mails', 'DailyUses'], why: 'Somebody who has not come in yet asks for the key to his form, which goes to his address.' },
  { entries: ['addMessage'], writes: ['Professionals'], why: 'Whoever is written to gets a dot in his menus.' },
  {
    entries: [
      'stripeChargesListLimitByDate', 'stripeInvoicesListWithOptionalDateFilters', 'stripeBalanceTransactionListWithOptionalDateFilters',
      'stripeBalanceTransactionsList', 'stripeBalanceTransactionsListFilter', 'stripePayoutsListByDateFilter', 'stripePayoutsListInTransit',
      'stripeRetrieveBalance', 'stripeInvoicesList', 'downloadInfoBilling', 'downloadInfoColl',
    ],
    shows: ['payments.charges', 'payments.creditNotes', 'payments.invoices', 'payments.movements', 'payments.payouts', 'payments.subscriptions', 'payments.customers', 'payments.accounts', 'payments.coupons', 'Mails'],
    why: 'The provider hands out the books of the caller’s account, and whoever owes a payment is mailed its invoice; the tests of the billing try another team.',
  },
  { entries: ['addCalEventCommunity'], writes: ['CommunityGroups', 'Professionals', 'Clients'], why: 'The group moves up its lists, and is marked as unread for the others.' },
  { entries: ['getReactionsUsers'], shows: ['Clients', 'Users', 'Images'], why: 'The team of a group knows the names and faces of its members.' },
  { entries: ['stripeCouponList'], shows: ['payments.coupons', 'Clients'], why: 'The provider hands out those of the caller’s account, and a plan holds a copy of its own; the tests of the sales try another team.' },
  { entries: ['returnHostedInvoiceUrl', 'returnStatusPaymentItent', 'returnCurrentCoupon'], shows: ['payments.invoices', 'payments.charges', 'payments.coupons', 'Mails'], why: 'The provider knows a client by its own id for him, and mails lead to the same invoices; the tests of the plan try another team.' },
  { entries: ['referralProfessionals', 'getPtsReferrals', 'getPtsReferralsKpis'], shows: ['Professionals', 'Clients'], why: 'A code tells who has registered with it, and how far each has come; the tests of the referrals hold the fields.' },
  { entries: ['createCheckoutSessionAcademy'], shows: ['payments.checkouts'], writes: ['payments.checkouts', 'payments.accounts'], why: 'A professional buys on the service’s own account.' },
  { entries: ['teamWorkload'], shows: ['Clients'], why: 'Whoever assigns a client sees how busy each colleague is.' },
  { entries: ['clientsAssignedSessions', 'clientsDashboardView'], shows: ['Clients', 'Users', 'Images'], why: 'Whoever may see a session sees who is booked on it.' },
  { entries: ['countParticipantsSession', 'getTotalClientsBookedBySessionId', 'planningCalEvents'], shows: ['LiveSessions'], why: 'Whoever looks after a client sees the sessions on which he is booked, also with a colleague.' },
  { entries: ['professionalActivityHistory'], shows: ['ActivityHistory', 'Users'], why: 'Whoever may see a session sees who has booked and cancelled it.' },
  { entries: ['allClientsInList'], shows: ['Clients', 'Users', 'Images'], why: 'Where the professional allows it, clients see the faces and short names of who attends.' },
  { entries: ['archiveClient', 'cancelLiveSessionClientVoucher'], writes: ['ActivityHistory'], why: 'The history holds the session as it is afterwards, with the ids of those who stay.' },
  { entries: ['images.getByIds'], shows: ['Images'], why: 'Logos and faces are public; `maySeeFile` has tests of its own.' },
]

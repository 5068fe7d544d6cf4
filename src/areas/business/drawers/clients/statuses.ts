/*
 * Ties each status of the client funnel to its name, its heading and the request that loads the
 * list behind it. An entry pairs an API call with a function that shows one row; listing joins the
 * two into a find that answers with a drawer page. Most of the row functions build on person, and
 * those about a subscription go through withPlan, which adds a dated line below. The record is
 * typed by FunnelStatus, so a status without an entry doesn't compile.
 */
import type { FunnelStatus } from '@/records/business'
import { withinLastDay } from '@/records/clients/planEnd'
import { API_BUSINESS_DASHBOARD as API } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import { dateSlashed } from '@/shell/words/dates'
import { calendarOf, profileOf, type DrawerPage, type DrawerRow } from '../drawerRow'

/**
 * Both types are read off the leads call and serve the other lists too, so the compiler complains
 * where another call's request or rows don't fit them.
 */
type Request = Parameters<typeof API.findStatusLeadsClients>[0]
type Found = Awaited<ReturnType<typeof API.findStatusLeadsClients>>['result'][number]

interface Status {
  /** Keys of its name, and of the line that heads its list. */
  label: string
  header: string
  drawer: string
  /** What this list's request has in place of the tab's period, or besides it. */
  request?: Partial<Request>
  /**
   * Sends on the request exactly as it gets it. The request field above isn't mixed in here, so
   * whoever calls this has to merge it first.
   */
  find(request: Request): Promise<DrawerPage>
}

/**
 * Row is inferred from the API call, so show is checked against the rows that this very call
 * returns. The call is passed as a bare function and runs without its object, so it can't depend
 * on this.
 */
function listing<Row>(
  find: (request: Request) => Promise<{ result: Row[]; total: number }>,
  show: (row: Row) => DrawerRow,
) {
  return async (request: Request) => {
    // This total is the count in the answer and hides the text key of the same name further down.
    // It is passed on as it came, since a page may hold fewer rows than the whole list.
    const { result, total } = await find(request)
    // map also hands show the index as a second argument. A function with an optional second
    // parameter, such as person, therefore needs an arrow around it, or the index would end up as
    // its description.
    return { rows: result.map(show), total }
  }
}

/**
 * Without a date the whole line is undefined, not a label with nothing behind it. Callers lean on
 * this: the row simply has no such text, or a fallback takes its place through ??.
 */
const dated = (key: string, date: Date | undefined) => date && `${t(key)} ${dateSlashed(date)}`

/**
 * A way gets the id alone, so profileOf opens its default section here. A row that needs another
 * section, such as payments for those not yet registered, calls profileOf itself.
 */
type Way = (clientId: string) => DrawerRow['linkToRedirect']

const person = ({ _id, client, imgId }: Found, description?: string, way: Way = profileOf): DrawerRow => ({
  title: client,
  avatar: imgId,
  description,
  linkToRedirect: way(_id),
})

/**
 * Works in two steps: the key and the choice of date are fixed once for a status, and the function
 * returned is then run for each row. It reads subscriptionData without a check, so it suits only
 * lists whose rows carry a subscription.
 */
const withPlan =
  (key: string, dateOf: (plan: Found['subscriptionData']) => Date | undefined) => (row: Found) => ({
    ...person(row, row.subscriptionData.plan_name),
    bottomText: dated(key, dateOf(row.subscriptionData)),
  })
const lastChange = ({ updatedAt }: Found['subscriptionData']) => updatedAt
/**
 * A subscription that has an end date of its own is dated by it; otherwise the end of the current
 * period counts. With neither, the result is undefined and dated leaves the line out.
 */
const lastDay = ({ ended_at, current_period_end }: Found['subscriptionData']) => {
  const end = ended_at ?? current_period_end
  return end && withinLastDay(end)
}

/**
 * These are keys, not texts: translating them here would fix the language at the moment the module
 * loads. The text behind them has a __total__ placeholder for the count.
 */
const total = 'businessDashboard.client.card.bottom.TOTAL'
const totalClients = 'businessDashboard.client.card.bottom.TOTAL_CLIENTS'
const newestFirst = { sort: { createdAt: -1 } } as const
/**
 * The undefined is meant as a value: spread over a period, this overwrites its from and leaves its
 * to alone, whereas an empty object would change nothing.
 */
const ever = { from: undefined }

/** Each row of the funnel, and the list behind it. */
export const statuses: Record<FunnelStatus, Status> = {
  leadsClients: {
    label: 'businessDashboard.client.statusCards.LEADS',
    header: total,
    drawer: 'LEADS',
    find: listing(API.findStatusLeadsClients, (row) => person(row, row.personalData.email)),
  },
  noRegisteredClientsCount: {
    label: 'businessDashboard.client.statusCards.NOT_REGISTERED',
    header: total,
    drawer: 'noRegisteredClients',
    request: newestFirst,
    find: listing(API.findStatusNoRegisteredClients, ({ _id, name, surname, email, imageId, updatedAt }) => ({
      title: `${name} ${surname}`,
      avatar: imageId,
      description: email,
      bottomText: dated('businessDashboard.client.card.bottom.INVITED', updatedAt),
      linkToRedirect: profileOf(_id, 'payments'),
      // Who was only invited has no page yet.
      sendEmail: true,
    })),
  },
  notScheduledPlanClientsCount: {
    label: 'businessDashboard.client.statusCards.NO_PLAN',
    header: totalClients,
    drawer: 'notScheduledPlanClients',
    find: listing(API.findStatusNotScheduledPlanClients, (row) => {
      // For a client without any last event, dated gives undefined, and the ?? on the next line
      // puts the text for never planned in its place.
      const last = dated('businessDashboard.client.card.bottom.NO_PLAN', row.lastEvent)
      return person(row, last ?? t('businessDashboard.client.card.bottom.NEVER_PLANNED'), calendarOf)
    }),
  },
  pendingToInitClientsCount: {
    label: 'businessDashboard.client.statusCards.PENDING',
    header: totalClients,
    drawer: 'pendingToInitClients',
    request: newestFirst,
    find: listing(API.findStatusPendingToInitClients, (row) =>
      person(row, dated('businessDashboard.client.card.bottom.PENDING', row.createdAt), calendarOf),
    ),
  },
  notSuscribedClientsCount: {
    label: 'businessDashboard.client.statusCards.NO_SUB',
    header: totalClients,
    drawer: 'notSuscribedClients',
    find: listing(API.findStatusNotSuscribedClients, (row) =>
      person(row, dated('businessDashboard.client.card.description.NO_SUB', row.createdAt)),
    ),
  },
  suscribedClientsCount: {
    label: 'businessDashboard.client.statusCards.SUB',
    header: totalClients,
    drawer: 'suscribedClients',
    find: listing(
      API.findStatusSuscribedClients,
      withPlan('businessDashboard.client.card.bottom.SUB', lastChange),
    ),
  },
  canceledClientsCount: {
    label: 'businessDashboard.client.statusCards.SUB_CANCELED',
    header: totalClients,
    drawer: 'canceledClients',
    find: listing(
      API.findStatusCanceledClients,
      withPlan('businessDashboard.client.card.bottom.SUB_CANCELED', lastDay),
    ),
  },
  endedClientsCount: {
    label: 'businessDashboard.client.statusCards.SUB_ENDED',
    header: totalClients,
    drawer: 'endedClients',
    find: listing(
      API.findStatusEndedClients,
      withPlan('businessDashboard.client.card.description.SUB_ENDED', lastDay),
    ),
  },
  payErrorClientsCount: {
    label: 'businessDashboard.client.statusCards.PAYMENT_ERROR',
    header: totalClients,
    drawer: 'payErrorClients',
    find: listing(
      API.findStatusPayErrorClients,
      withPlan('businessDashboard.client.card.description.PAYMENT_ERROR', lastChange),
    ),
  },
  pendingComplianceClientsCount: {
    label: 'businessDashboard.client.statusCards.LOW_COMPLIANCE',
    header: 'businessDashboard.client.card.bottom.TOTAL_CLIENTS_COMPLICANCE',
    drawer: 'pendingComplianceClients',
    find: listing(API.findStatusPendingComplianceClients, (row) => {
      const label = t('businessDashboard.client.card.description.LOW_COMPLIANCE')
      return person(row, `${label} ${row.subscriptionData.compliance?.month}%`, calendarOf)
    }),
  },
  archivedClientsCount: {
    label: 'businessDashboard.client.statusCards.ARCHIVED',
    header: total,
    drawer: 'archivedClientsStatus',
    request: ever,
    find: listing(API.findEvolutionArchivedClients, (row) =>
      person(
        row,
        dated('businessDashboard.client.card.description.ARCHIVED', row.subscriptionData.updatedAt),
      ),
    ),
  },
  removedClientsCount: {
    label: 'businessDashboard.client.statusCards.DELETED',
    header: total,
    drawer: 'removedClientsStatus',
    request: ever,
    find: listing(API.findEvolutionRemovedClients, ({ client, personalData, removedAt }) => ({
      title: client,
      description: personalData.email,
      bottomText: dated('businessDashboard.client.card.description.DELETED', removedAt),
      sendEmail: true,
    })),
  },
}

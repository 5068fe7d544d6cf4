import { fromProvider, fullName, toProvider } from '@/records'
import type { PlannedWork } from '@/records/clients/removed'
import { taskKinds } from '@/records/planning'
import type { ReportSettings } from '@/records/sales/payments'
import { toSeconds, type Invoice, type Trainer } from '@/records/sales/provider'
import { trainersOf } from '@backend/areas/sales/trainers'
import type { ReadContext } from '@backend/engine'
import type { PaymentAccount, Period } from '@backend/outside/payments'
import { refundsUntil } from './billing'
import type { ReportRow } from './words'

interface Asked {
  account: PaymentAccount
  period: Required<Period>
  settings: ReportSettings
  isAsked: (memberId: string) => boolean
}

/**
 * One row for each plan that a client has paid in the period and each trainer who looked after him then: what the
 * trainer earns by the payments, and the work that they ask for beside the work on the client's calendar.
 */
export function collaboratorReport(context: ReadContext, asked: Asked): ReportRow[] {
  const ever = asked.account.invoices
    .list()
    .filter(({ subscription, subtotal }) => subscription && subtotal > 0)
  const firsts = new Map(ever.map((invoice) => [invoice.subscription, invoice]))
  const isFirst = (invoice: Invoice) => firsts.get(invoice.subscription) === invoice

  const rows = new Map<string, { trainer: Trainer; payments: Invoice[] }>()
  const names = new Map<string, string>()
  for (const invoice of ever.filter(earnsIn(asked)))
    for (const trainer of invoice.trainers ?? presentTrainers(context, invoice)) {
      if (!asked.isAsked(trainer._id)) continue
      // The newest payment comes first, so a trainer who has changed his name has one name in the report.
      if (!names.has(trainer._id)) names.set(trainer._id, nameOf(context, trainer))
      const key = [trainer._id, invoice.metadata.clientId, invoice.metadata.offerId].join()
      if (!rows.has(key)) rows.set(key, { trainer, payments: [] })
      rows.get(key)!.payments.push(invoice)
    }
  return [...rows.values()]
    .map(({ trainer, payments }) => ({
      collaborator: names.get(trainer._id)!,
      client: payments[0]!.customer_name,
      ...payFor(payments, isFirst, asked.settings),
      ...workFor(context, payments[0]!.metadata.clientId, asked.period),
    }))
    .sort(
      (one, other) =>
        one.collaborator.localeCompare(other.collaborator) || one.client.localeCompare(other.client),
    )
}

/** A payment that was refunded in full earns nothing, unless the studio has rewarded the client with the refund. */
function earnsIn({ account, period }: Asked) {
  const [from, to] = [toSeconds(period.from), toSeconds(period.to)]
  const refunded = refundsUntil(account, period.to)
  return (invoice: Invoice) => {
    const { all, rewards } = refunded(invoice)
    const { status, total, paid_at = 0 } = invoice
    const isPaidInPeriod = status === 'paid' && paid_at >= from && paid_at <= to
    const isRefunded = all >= total && rewards !== all
    return isPaidInPeriod && total > 0 && !isRefunded
  }
}

const nameOf = ({ store }: ReadContext, { _id, name }: Trainer) =>
  fullName(store.Professionals.get(_id)) || name

/** The client's present trainers, for old payments that don't name the trainers of their time. */
function presentTrainers(context: ReadContext, { metadata: { clientId } }: Invoice): Trainer[] {
  const { Clients, RemovedClients } = context.store
  return trainersOf(context, Clients.get(clientId) ?? RemovedClients.get(clientId))
}

function payFor(payments: Invoice[], isFirst: (invoice: Invoice) => boolean, settings: ReportSettings) {
  const { description, currency, metadata } = payments[0]!
  const {
    colabFirstPrice,
    colabPrice = '',
    numTask = '',
    numNutriPlan = '',
  } = settings[metadata.offerId] ?? {}
  const priceOf = (invoice: Invoice) => Number((isFirst(invoice) && colabFirstPrice) || colabPrice)
  const sumOf = (of: (invoice: Invoice) => number) => payments.reduce((sum, invoice) => sum + of(invoice), 0)
  const periods = sumOf(({ share = 1 }) => share)
  const pay = sumOf((invoice) => toProvider(priceOf(invoice) * (invoice.share ?? 1), currency))
  return {
    plan: description,
    payments: payments.length,
    currency: currency.toUpperCase(),
    pay: fromProvider(pay, currency),
    tasksAgreed: Math.round(periods * Number(numTask)),
    dietsAgreed: Math.round(periods * Number(numNutriPlan)),
  }
}

function workFor({ store }: ReadContext, clientId: string, { from, to }: Required<Period>) {
  const isWithin = ({ date }: { date: Date }) => date >= from && date <= to
  const { tasks, diets } =
    store.RemovedClients.get(clientId)?.planned ?? plannedFor(store, clientId, { $gte: from, $lte: to })
  return {
    tasksPlanned: tasks.filter((date) => isWithin({ date })).length,
    dietsPlanned: new Set(diets.filter(isWithin).map(({ nutritionPlanId }) => nutritionPlanId)).size,
  }
}

/**
 * What was planned for a client. It is kept when he is deleted, for the reports of the months in which he was there.
 */
export function plannedFor(
  { CalEvents, CalEventsNutrition }: ReadContext['store'],
  clientId: string,
  date: { $gte?: Date; $lte: Date },
): PlannedWork {
  const where = { clientId, date, removed: { $ne: true } }
  return {
    tasks: CalEvents.find(where).flatMap(({ type, date }) => (taskKinds[type].asked ? [date] : [])),
    diets: CalEventsNutrition.find({ ...where, type: 'nutritionPlan' }).map(({ date, nutritionPlanId }) => ({
      date,
      nutritionPlanId,
    })),
  }
}

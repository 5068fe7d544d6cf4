import type { Client, ClientProgram } from '@/records'
import { endOfPlan, hasRunningPlan } from '@/records/clients/planEnd'
import { automationOf, voucherOf, type Addon } from '@/records/sales'
import { refundable, toSeconds } from '@/records/sales/provider'
import { archivedFrom, invoicesOf } from '@backend/areas/billing/subscriptions/customers'
import { stopRenewals } from '@backend/areas/billing/subscriptions/subscriptions'
import { archiveOn, programsLasting } from '@backend/areas/planning/archiving'
import type { Context, ReadContext } from '@backend/engine'

/** The programs that come with a product, also by a tag that it gives, or as the next of another program. */
function programsOf({ store }: Pick<ReadContext, 'store'>, { team, automations }: Addon): Set<string> {
  const tags = store.Tags.find({ team, name: { $in: automationOf(automations, 'clientTags')?.tags ?? [] } })
  const found = new Set<string>()
  for (const list of [automations, ...tags.map((tag) => tag.automations)]) {
    let id = automationOf(list, 'workoutProgram')?.programId
    // Programs may follow each other for ever.
    while (id && !found.has(id)) {
      found.add(id)
      id = store.Programs.get(id)?.nextProgram?.nextProgramId
    }
  }
  return found
}

/**
 * The programs that the client has paid for and that go on after today. Nothing stores who has given him a program, so
 * they are found by the products on his invoices. A product that archives its buyer only lets him try its program.
 */
export function boughtPrograms(context: Context, client: Client): ClientProgram[] {
  const lasting = programsLasting(context, client, 1)
  if (lasting.length === 0) return []
  const bought = invoicesOf(context, client).flatMap((invoice) => {
    const { status, total, metadata } = invoice
    const isPaidBack = total > 0 && refundable(invoice) === 0
    const product = context.store.Addons.get(metadata.offerId)
    if (!product || status !== 'paid' || isPaidBack) return []
    return automationOf(product.automations, 'archiveClient') ? [] : [...programsOf(context, product)]
  })
  return lasting.filter(({ idProgram }) => bought.includes(idProgram))
}

/**
 * Call it before the automations of a product run that the client has bought. Somebody may have set the client's last
 * day before, which would take away the sessions or the program of the product. From now on that day archives him only
 * if nothing is left by then, as if an automation had set it.
 *
 * The day also ends the client's plan. So before the day changes, here or by the product, the plan's renewals are
 * stopped in the name of the professional, who has decided that end.
 */
export function keepWhatIsBought(context: Context, clientId: string, product: Addon): void {
  const { Clients, Users, Professionals } = context.store
  const client = Clients.get(clientId)!
  const plan = client.subscriptionData
  const lastDay = archivedFrom(client)
  const brings = voucherOf(product) !== undefined || programsOf(context, product).size > 0
  const changesDay = brings || automationOf(product.automations, 'archiveClient') !== undefined
  if (!lastDay || !changesDay) return
  // With an open payment or a next plan, that day also decides what is still charged.
  if (plan.status === 'past_due' || plan.nextPlan) return
  if (hasRunningPlan(plan)) {
    // The plan is still to be renewed until that day.
    if (lastDay > toSeconds(plan.current_period_end!)) return
    const professional = Professionals.get(plan.professionalId)!
    stopRenewals({ ...context, professional, user: Users.get(professional.userId) }, clientId)
  }
  if (!brings) return
  // The days that are left of the plan would keep the client for good, so his last day waits for its end.
  const day = plan.archivedAt!
  const planEnd = endOfPlan(Clients.get(clientId)!.subscriptionData)
  archiveOn(context, client, planEnd && planEnd > day ? planEnd : day, 'automation')
}

import type { Client, ClientProgram } from '@/records'
import { automationOf, type Addon } from '@/records/sales'
import { refundable } from '@/records/sales/provider'
import { invoicesOf } from '@backend/areas/billing/subscriptions/customers'
import { programsLasting } from '@backend/areas/planning/archiving'
import type { Context, ReadContext } from '@backend/engine'

/** The programs that come with a product, by a tag that it gives or by another program, too. */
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

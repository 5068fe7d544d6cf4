import { job, type Context } from '@backend/engine'

/**
 * Work on what may be very many records. The first round is done at once, and each other one in a job: other calls are
 * answered in between, and the caller after the last round. `work` is called once for each round.
 *
 *     const removal = inRounds(100, (context, ids: string[]) => …)
 *     removal.run(context, ids)
 *
 * List `removal.later` among the area's entries.
 */
export function inRounds<Item, Args extends unknown[]>(
  size: number,
  work: (context: Context, items: Item[], ...args: Args) => void,
) {
  const later = job({
    rightAfterCall: true,
    beforeAnswer: true,
    run(context, by: string, items: Item[], ...args: Args) {
      work({ ...context, professional: context.store.Professionals.get(by) }, items, ...args)
    },
  })
  return {
    later,
    run(context: Context, items: Item[], ...args: Args): void {
      const by = context.professional?._id ?? ''
      for (let from = size; from < items.length; from += size)
        context.schedule(later, context.newId(), context.now, by, items.slice(from, from + size), ...args)
      work(context, items.slice(0, size), ...args)
    },
  }
}

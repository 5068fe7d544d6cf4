import { fullName, refuse, toProvider } from '@/records'
import { FULL_PACK, isGiftDue, ownsCourse } from '@/records/academy'
import { teamLeader } from '@backend/access'
import { dayMs, is, method, type Context } from '@backend/engine'
import { paymentProvider, type Checkout } from '@backend/outside/payments'

const currency = 'eur'

/** A year, less the days in which a gift can be fetched: changing one's birthday brings no second. */
const leastBetweenGiftsMs = 334 * dayMs

/** Of a course only the id counts: what it costs is not the buyer's to say. */
const wanted = is.either([is.exactly(FULL_PACK), is.transformed(is.object({ _id: is.id }), ({ _id }) => _id)])

export const purchases = {
  /** Answers the id under which the provider's page takes the payment. */
  createCheckoutSessionAcademy: method({
    who: teamLeader,
    args: [wanted],
    run(context, offerId) {
      const { professional, rootUrl } = context
      const { courseIds, description, price, query, page } = offerOf(context, offerId)
      if (courseIds.every((id) => ownsCourse(professional, id))) refuse('course-owned')
      const { checkouts } = paymentProvider(context).platformAccount()
      // Or a page left open in another tab would charge for the same course again.
      checkouts.expireFor(professional._id)
      return checkouts.create({
        description: `Quelvo Academy · ${description}`,
        amount: toProvider(price, currency),
        currency,
        offerId,
        buyer: { id: professional._id, name: fullName(professional), email: professional.personalData.email },
        success_url: `${rootUrl}/academy-completed?${query}`,
        cancel_url: rootUrl + page,
      })
    },
  }),

  /** The gift is the first course that he lacks. */
  activateBirthdayGift: method({
    who: teamLeader,
    args: [],
    run(context) {
      const { store, professional, settings, now } = context
      if (!isGiftDue(professional.personalData.birthdate, now)) refuse('gift-not-due')
      const lastAt = professional.academyData?.giftDate
      if (lastAt && now.getTime() - lastAt.getTime() < leastBetweenGiftsMs) refuse('gift-taken')
      const gift = settings.academy.courses.find(({ _id }) => !ownsCourse(professional, _id))
      grant(context, professional._id, [gift?._id ?? refuse('course-owned')])
      store.Professionals.update(professional._id, { 'academyData.giftDate': now })
    },
  }),
}

/** What the provider tells once the money is there; nothing else makes a course somebody's own. */
export function coursePaid(context: Context, { buyer, offerId }: Checkout): void {
  grant(context, buyer.id, offerOf(context, offerId).courseIds)
  context.store.Professionals.update(buyer.id, { 'academyData.purchaseDate': context.now })
}

function offerOf({ settings: { academy } }: Context, offerId: string) {
  if (offerId === FULL_PACK) {
    const courseIds = academy.courses.map(({ _id }) => _id)
    const price = academy.pack.finalPrice
    return { courseIds, description: 'Pack completo', price, query: 'packCourses=1', page: '/academy-pack' }
  }
  const { _id, name, descShort, finalPrice } =
    academy.courses.find((one) => one._id === offerId) ?? refuse('not-found')
  const query = `courseId=${encodeURIComponent(_id)}`
  return {
    courseIds: [_id],
    description: `${name}: ${descShort}`,
    price: finalPrice,
    query,
    page: `/academy-detail?${query}`,
  }
}

function grant({ store }: Context, professionalId: string, courseIds: string[]): void {
  const professional = store.Professionals.get(professionalId) ?? refuse('not-found')
  const added = courseIds.filter((id) => !ownsCourse(professional, id)).map((id) => ({ id }))
  store.Professionals.update(professionalId, {
    'academyData.academyCourses': [...(professional.academyData?.academyCourses ?? []), ...added],
  })
}

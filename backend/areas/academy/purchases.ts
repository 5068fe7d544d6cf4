import { fullName, refuse, toProvider } from '@/records'
import { FULL_PACK, isGiftDue, ownsCourse } from '@/records/academy'
import { teamLeader } from '@backend/access'
import { dayMs, is, method, type Context } from '@backend/engine'
import { paymentProvider, type Checkout } from '@backend/outside/payments'

const currency = 'eur'

/** A year without the days in which a gift can be claimed. So nobody gets a second gift by changing his birthday. */
const leastBetweenGiftsMs = 334 * dayMs

/** Only the id of a sent course is used, since the buyer must not choose the price. */
const wanted = is.either([is.exactly(FULL_PACK), is.transformed(is.object({ _id: is.id }), ({ _id }) => _id)])

export const purchases = {
  /** Returns the id of the provider's page on which the buyer pays. */
  createCheckoutSessionAcademy: method({
    who: teamLeader,
    args: [wanted],
    run(context, offerId) {
      const { professional, rootUrl } = context
      const { courseIds, description, price, query, page } = offerOf(context, offerId)
      if (courseIds.every((id) => ownsCourse(professional, id))) refuse('course-owned')
      const { checkouts } = paymentProvider(context).platformAccount()
      // Closes earlier checkouts. Otherwise a page that is still open in another tab could charge the same course
      // again.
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

  /** Gives the professional the first course that he doesn't have. */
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

/** Called by the provider when a course is paid. Apart from gifts, this is the only way to get one. */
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

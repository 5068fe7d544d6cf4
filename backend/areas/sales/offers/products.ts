/*
 * Publishes a team's products to its staff, and lets those who may handle payments add, change and
 * delete them. Unlike plans, products get no price at the payment provider here: their terms are
 * checked and stored. Each write is followed by marking the automated programs, and changes to an
 * existing product also update the public page.
 */
import { refuse } from '@/records'
import { needsNewPrice } from '@/records/sales'
import { staffWithPayments, staff } from '@backend/access'
import { is, method, publication } from '@backend/engine'
import { markAutomatedPrograms } from '../automations/programMarks'
import { sellingAccountOf } from '@backend/outside/payments'
import { keepPageOnSale } from './onPage'
import {
  checkTerms,
  editableFields,
  madeBy,
  offerPage,
  offersOf,
  teamAddon,
  termFields,
  toDelete,
} from './offer'

/**
 * The price arrives as text and is stored that way. Its number is kept beside it in worth, so the
 * two must be written together.
 */
const productTerms = is.object({ ...termFields, price: is.text(20) })

export const products = {
  allActiveAddonsForProfessional: publication({
    who: staff,
    args: [offerPage],
    run: ({ team }, page) => [offersOf('Addons', team, page, 'addonsAllCount')],
  }),

  addAddonProduct: method({
    who: staffWithPayments,
    args: [is.object({ ...editableFields('product'), ...productTerms.entries })],
    run(context, product) {
      // The result is not needed. If this call or the check below throws, no product is stored.
      sellingAccountOf(context, context.leader)
      checkTerms(context.leader, product, [product.price])
      const _id = context.store.Addons.insert({
        ...product,
        worth: Number(product.price),
        ...madeBy(context),
      })
      markAutomatedPrograms(context)
      return _id
    },
  }),

  /** A product whose changes are sent without a picture has none afterwards. */
  updateAddonProduct: method({
    who: staffWithPayments,
    args: [teamAddon, is.object({ ...editableFields('product'), newTerms: is.optional(productTerms) })],
    run({ store, team, leader, now, refuseIfChangedSince: expectHeard }, product, { newTerms, ...changes }) {
      expectHeard(product)
      if (newTerms) {
        // As with plans, new terms are accepted only while the product needs a new price.
        if (!needsNewPrice(product, leader)) refuse('invalid-argument')
        checkTerms(leader, newTerms, [newTerms.price])
        store.Addons.update(product._id, { ...newTerms, worth: Number(newTerms.price) })
      }
      store.Addons.update(product._id, { ...changes, updatedAt: now })
      markAutomatedPrograms({ store, team })
      keepPageOnSale({ store, now }, team)
    },
  }),

  /** Other callers know it by this misspelled name. */
  daleteAddonProduct: method({
    who: staffWithPayments,
    args: [is.idOf(toDelete('Addons'))],
    run({ store, team, now }, productId) {
      // The record stays in the store and is only marked. This must happen before the page is
      // updated, because the mark is what makes its column disappear.
      store.Addons.update(productId, { removed: true, updatedAt: now })
      markAutomatedPrograms({ store, team })
      keepPageOnSale({ store, now }, team)
    },
  }),
}

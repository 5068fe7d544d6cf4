/*
 * Saves receipts, changes their state and deletes them, for the leader of a team. The shapes of
 * the arguments make the first checks and hand over the client or the receipt as a record instead
 * of an id. What depends on the professional's currency is checked in saveReceipt itself, which
 * also works out the total. Both ways of marking a receipt as paid report it to referralActivated.
 */
import { isPriceIn, preferencesOf, refuse } from '@/records'
import { issuerOf, PAY_METHODS, RECEIPT_LIMITS, RECEIPT_STATES, receiptTotal } from '@/records/receipts'
import { ownClient, teamLeader } from '@backend/access'
import { referralActivated } from '@backend/areas/campaigns/referrals/following'
import { is, method } from '@backend/engine'

/**
 * The number stays the text that was typed; `fits` only decides whether it is accepted.
 */
const figure = (fits: (text: string) => boolean) =>
  is.transformed(is.text(20), (text) => (fits(text) ? text : refuse('invalid-argument')))

/**
 * "0", "7.5" and "100" pass, while an empty text, ".5", "-1" and "100.1" don't.
 */
const isPercentage = (text: string) => /^\d+(\.\d+)?$/.test(text) && Number(text) <= 100

/**
 * The price is only a short text at this point, since the decimals it may have depend on a
 * currency that is known in saveReceipt.
 */
const line = is.object({
  name: is.filled(RECEIPT_LIMITS.name),
  quantity: figure((text) => /^[1-9]\d*$/.test(text) && Number(text) <= RECEIPT_LIMITS.quantity),
  price: is.text(11),
  tax: is.optional(figure(isPercentage)),
})

const newReceipt = is.object({
  clientId: ownClient,
  products: is.list(line, RECEIPT_LIMITS.lines),
  disscount: is.object({
    name: is.text(RECEIPT_LIMITS.name),
    value: figure((text) => text === '' || isPercentage(text)),
  }),
  date: is.date,
  payMethod: is.oneOf(PAY_METHODS),
  state: is.oneOf(RECEIPT_STATES),
  information: is.optional(is.text(RECEIPT_LIMITS.information), ''),
  total: is.ignored<number>(),
  currency: is.ignored(),
})

const ownReceipt = is.record('Receipts', ({ professional }, { owner }) => owner === professional?._id)

export const writing = {
  saveReceipt: method({
    who: teamLeader,
    args: [is.object({ receipt: newReceipt })],
    run(context, { receipt: { clientId: client, ...receipt } }) {
      const { store, professional, newId, now } = context
      if (receipt.products.length === 0) refuse('invalid-argument')
      const { currency } = preferencesOf(professional).payments
      if (!receipt.products.every(({ price }) => isPriceIn(currency, price))) refuse('invalid-price')
      // This comes after both refusals, so a receipt that is turned down activates no referral.
      if (receipt.state === 'payed') referralActivated(context, client._id, true)
      const { name, surname, email } = client.personalData
      // The client's names and e-mail are copied into the receipt, where the lists search and sort
      // by them without reading the client.
      return store.Receipts.insert({
        ...receipt,
        _id: newId(),
        owner: professional._id,
        issuer: issuerOf(professional),
        clientId: client._id,
        clientName: name,
        clientSurname: surname,
        clientEmail: email,
        total: receiptTotal(receipt),
        currency,
        createdAt: now,
      })
    },
  }),

  updateReceiptState: method({
    who: teamLeader,
    args: [is.object({ receiptId: ownReceipt, newState: is.oneOf(RECEIPT_STATES) })],
    run(context, { receiptId: receipt, newState }) {
      context.store.Receipts.update(receipt._id, { state: newState })
      if (newState === 'payed') referralActivated(context, receipt.clientId, true)
    },
  }),

  removeReceipt: method({
    who: teamLeader,
    args: [is.object({ receiptId: ownReceipt })],
    run({ store }, { receiptId: receipt }) {
      store.Receipts.remove(receipt._id)
    },
  }),
}

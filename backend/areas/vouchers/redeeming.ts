/*
 * Redeems sessions from a client's voucher, returns them and corrects their comment or type. A
 * screen sends its copy with the change already made in it; the methods work out that one change
 * and apply it to the stored voucher. This relies on stamps: `nextStamp` gives both a redemption's
 * `createdAt` and the voucher's `updatedAt`, so a redemption later than the copy's stamp is one
 * that the screen has not seen.
 */
import { fullName, refuse, type Client } from '@/records'
import { clockIn, dayText } from '@/records/figures/dates'
import {
  isUsedUp,
  sessionsLeft,
  voucherLimits,
  withCorrection,
  withoutRedemption,
  withRedemption,
  type Redemption,
  type SessionVoucher,
} from '@/records/vouchers'
import { mailClientIfWanted, ownClient, senderOf, staff, type StaffContext } from '@backend/access'
import { is, method } from '@backend/engine'
import { unpaidPlaceOn } from './bookings'
import { nextStamp, saveVoucher, voucherOf } from './keeping'
import { voucherMail } from './mails'
import { sessionType } from './shapes'

/**
 * A new entry may come without an id, because redeeming gives it one.
 */
const entry = is.object({
  id: is.optional(is.id),
  sessionDate: is.date,
  comment: is.optional(is.text(voucherLimits.comment), ''),
  categorySession: is.optional(sessionType),
})

/** A screen's copy with its change. Others may have booked or redeemed since, so only the change is taken from it. */
const changedCopy = is.object({
  id: is.id,
  updatedAt: is.optional(is.date),
  redeemDates: is.optional(is.list(entry, voucherLimits.sessions + 1), []),
})

export const redeeming = {
  /** The copy's last entry is the new one. */
  redeemSessionVoucherToClient: method({
    who: staff,
    args: [ownClient, changedCopy, is.optional(is.boolean)],
    run(context, client, copy, notify) {
      const voucher = voucherOf(client, copy.id)
      // The stored count decides, as the copy may still show sessions that others have used.
      if (isUsedUp(voucher)) refuse('voucher-used-up')
      const sent = copy.redeemDates.at(-1) ?? refuse('invalid-argument')
      const redemption: Redemption = {
        ...sent,
        id: context.newId(),
        // Without its id the session would still count as unpaid, and a colleague would redeem another one for it.
        liveSessionId: unpaidPlaceOn(context, client._id, sent, voucher),
        professionalId: context.professional._id,
        profName: fullName(context.professional),
        createdAt: nextStamp(context, voucher),
      }
      // The mail needs the saved voucher, whose count of sessions left already includes this
      // redemption.
      const saved = saveVoucher(context, client._id, withRedemption(voucher, redemption))
      if (notify) tellClient(context, client, saved, redemption)
      return saved
    },
  }),

  /** Returns the one session that the copy lacks, or corrects the one whose comment or type differs. */
  editRedeemSessionVoucherToClient: method({
    who: staff,
    args: [ownClient, changedCopy],
    run(context, client, copy) {
      const voucher = voucherOf(client, copy.id)
      const sent = new Map(copy.redeemDates.map((each) => [each.id, each]))
      // Entries later than the copy are left out, or their absence from it would be taken for a
      // return. A copy without a stamp is judged by the voucher's own.
      const seen =
        voucher.redeemDates?.filter(({ createdAt }) => createdAt <= (copy.updatedAt ?? voucher.updatedAt)) ??
        []
      // Each result is the whole stored voucher with a single change. Saving one of several would
      // lose the others, hence the refusal below when there are two.
      const returned = seen.filter(({ id }) => !sent.has(id)).map(({ id }) => withoutRedemption(voucher, id))
      const corrected = seen.flatMap(({ id, comment, categorySession }) => {
        const theirs = sent.get(id)
        // A type that is missing from the copy, or that `sessionType` has dropped, is not a
        // change.
        const newType = theirs?.categorySession && theirs.categorySession._id !== categorySession?._id
        return theirs && (newType || theirs.comment !== comment)
          ? [withCorrection(voucher, { ...theirs, id })]
          : []
      })
      // Returns go first, so a copy with an outdated comment can still return a session without
      // bringing that comment back.
      const [changed, another] = returned.length > 0 ? returned : corrected
      if (another) refuse('voucher-changed')
      if (changed) saveVoucher(context, client._id, changed)
    },
  }),
}

function tellClient(
  context: StaffContext,
  client: Client,
  voucher: SessionVoucher,
  { sessionDate }: Redemption,
): void {
  const { name } = client.personalData
  const language = context.store.Users.get(client.userId)?.profile.language ?? context.language
  // The mail comes from the team's professional, whichever colleague redeemed the session.
  const sender = senderOf(context, context.store.Professionals.get(context.team))
  const mail = voucherMail(language, 'redeemed', {
    name,
    voucher: voucher.name,
    date: dayText(language, clockIn('UTC', sessionDate)),
    left: sessionsLeft(voucher),
    sessions: voucher.sessions,
    professional: sender.name,
  })
  mailClientIfWanted(context, client, { sender, ...mail }, context.user)
}

/*
 * Opens the voucher editor for three cases: a new voucher for a client, a change to one the client
 * holds, and the voucher that comes with a plan or product. All three use the same dialog and
 * differ in their `keep`, which asks for confirmation, stores the result and answers whether it
 * was kept. The first two save through the server, while the third hands the definition to the
 * surrounding form. Where a colleague may change the same data meanwhile, a `current` function
 * reads the latest state instead of relying on what was loaded at opening.
 */
import { escaped, type Client } from '@/records'
import {
  vouchersOf,
  type SessionVoucher,
  type VoucherDefinition,
  type VoucherOrigin,
} from '@/records/vouchers'
import { completeVerticalStep } from '@/shell/account/onboarding'
import { confirmed, editPart, openDialog, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, replicas } from '@/shell/live'
import { voucherRecurrencyText } from '../card/words'

/**
 * Imported on demand, so the editor's code is loaded when a dialog is first opened.
 */
const editor = () => import('./addNewSessionVoucherModal.vue')

export function addVoucher({ _id, subscriptionData }: Client) {
  return openDialog(editor, {
    async keep(voucher: VoucherDefinition) {
      // Refusing the question answers false before anything is sent.
      if (!(await confirmedRenewal(voucher))) return false
      await qvCall('addSessionVoucherToClientV1', _id, voucher, false, subscriptionData.professionalId)
      // Comes after the awaited call, so a failed save neither completes the onboarding step nor
      // shows a success message.
      completeVerticalStep('addSessionBonus')
      showDone(t('rovorizovide.PERFECT'), t('modals.addsessionvoucher.ADDBONUS'))
      return true
    },
  })
}

export function editVoucher(client: Client, voucher: SessionVoucher) {
  // Looks the voucher up anew on every call. If the client no longer has it, the voucher as it was
  // at opening stands in.
  const current = () =>
    vouchersOf(replicas.Clients.get(client._id)).find(({ id }) => id === voucher.id) ?? voucher
  return openDialog(editor, {
    voucher,
    current,
    async keep(definition: VoucherDefinition) {
      // Fields from the editor win; those it doesn't return, such as the id, are kept from the
      // existing voucher.
      const newVoucher = { ...voucher, ...definition }
      // Decided by the voucher as it was at opening: a renewing one goes to its own question
      // dialog, which receives the change as a function so that it can be worked out as late as
      // possible.
      if (voucher.renew) {
        const question = () => import('../list/deleteVoucherOrPassHistory.vue')
        // If a colleague stops the renewals while the question is open, they must not begin again.
        const changed = () => ({ ...newVoucher, renew: current().renew })
        // Closing the question without an answer counts as not kept.
        return (await openDialog(question, { client, voucher, changed })) ?? false
      }
      if (!(await confirmedChange(voucher.name))) return false
      await qvCall('updateVoucher', {
        clientId: client._id,
        idVoucher: voucher.id,
        newVoucher,
        updateAll: false,
      })
      tellUpdated()
      return true
    },
  })
}

/** Edits the voucher of a plan or product. It is handed to that form by `link`, and saved with it. */
export function defineVoucher(
  generatedBy: VoucherOrigin,
  current: () => VoucherDefinition | undefined,
  link: (definition: VoucherDefinition) => void,
) {
  // Undefined when the plan or product has no voucher yet, which makes this a first definition
  // rather than a change.
  const voucher = current()
  return openDialog(editor, {
    voucher,
    current: () => current() ?? voucher,
    generatedBy,
    async keep(definition: VoucherDefinition) {
      // A change asks whether to apply it; a first definition asks about renewal, and so passes
      // without a question if it doesn't renew.
      const isConfirmed = () =>
        voucher ? confirmedChange(definition.name) : confirmedRenewal(definition, generatedBy)
      // While the question is open, a colleague may save the same plan or product.
      const defined = await editPart(current, async () => ((await isConfirmed()) ? definition : undefined))
      // Undefined means that the question was refused, so nothing is linked.
      if (!defined) return false
      link(defined)
      // A first definition gets no message.
      if (voucher) tellUpdated()
      return true
    },
  })
}

function tellUpdated(): void {
  showDone(t('rovorizovide.PERFECT'), t('clients.clientside.information.UPDATEBONUS'))
}

/**
 * The name is escaped because this text is shown as markup, as the line break in
 * `confirmedRenewal` relies on.
 */
function confirmedChange(name: string): Promise<boolean> {
  return confirmed({
    title: t('clients.clientside.information.APPLY'),
    text: t('clients.clientside.information.QUESTIONTEXT', { name: escaped(name) }),
    confirm: t('clients.clientside.information.APPLYES'),
  })
}

async function confirmedRenewal({ renew }: VoucherDefinition, generatedBy?: VoucherOrigin): Promise<boolean> {
  // A voucher that doesn't renew needs no question and counts as confirmed.
  if (!renew) return true
  const rhythm = voucherRecurrencyText(renew, generatedBy)
  const lines = [t('modals.addsessionvoucher.ISRENOVING', { rhythm })]
  // A renewal without a total period adds a second line saying that it has no end; one limited to,
  // say, 6 months shows just the rhythm and that period.
  if (!renew.renewForPeriod) lines.push(t('modals.addsessionvoucher.NOEXPIRATIONDATEINFO'))
  return confirmed({
    title: t('modals.addsessionvoucher.CONFIRMRENEWVOCHERTITLE'),
    text: lines.join('<br>'),
    textClass: 'text-start',
    cancel: t('payments.resume.EDIT'),
    confirm: t('profileprof.edit.account.CONFIRM'),
  })
}

/*
 * Fills the editor's fields from a stored voucher, or from nothing for a new one, and computes
 * from them the voucher to be saved. `formOf` makes the fields, `validity` decides between the
 * stored and the entered validity, and `definition` puts the whole record together. Both are
 * computed, so they follow the fields and the stored voucher.
 */
import { computed } from 'vue'
import { GENERATEDBY, type VoucherDefinition, type VoucherOrigin } from '@/records/vouchers'
import { useDraft } from '@/shell/kit'
import { t } from '@/shell/language'
import { voucherZone } from '../zone'
import { validityFormOf, validityOf, type ValidityForm } from './validity'

/**
 * Spread last in `formOf`, so it overrides the `open: false` that an empty voucher yields.
 */
const forNewPlan: Partial<ValidityForm> = { open: true, choice: 'autorenew' }

/**
 * A stored voucher without a name gets the translated default, a new one starts with an empty
 * name. `types` is copied, so that ticking a category doesn't alter the stored array.
 */
function formOf(voucher: VoucherDefinition | undefined, generatedBy: VoucherOrigin | undefined) {
  return {
    name: voucher ? voucher.name || t('clients.tableclients.VOUCHER') : '',
    sessions: voucher && Number(voucher.sessions),
    description: voucher?.description ?? '',
    types: [...(voucher?.categorySession ?? [])],
    image: voucher?.image,
    validity: {
      ...validityFormOf(voucher ?? {}, voucherZone()),
      ...(!voucher && generatedBy === GENERATEDBY.SUBPLAN && forNewPlan),
    },
  }
}

/**
 * The editor's fields, and the voucher that results from them. If a stored voucher is edited, the fields follow its
 * changes.
 */
export function useVoucherForm(
  voucher: () => VoucherDefinition | undefined,
  generatedBy: VoucherOrigin | undefined,
) {
  const form = useDraft(() => formOf(voucher(), generatedBy), { isNew: !voucher() }).value

  // The fields contain days, but the record exact times. If nothing was changed, the stored times are kept.
  const validity = computed(() => {
    // Only these three keys are picked, since `definition` spreads the result last: any other
    // stored key would overwrite what was entered.
    const { renew, expirationDate, expirationDays } = voucher() ?? {}
    const stored = { renew, expirationDate, expirationDays }
    // The stored validity takes the same way through the form as the chosen one, so both are cut
    // to days and have the same key order, which comparing them as JSON needs.
    const before = validityOf(validityFormOf(stored, voucherZone()))
    const chosen = validityOf(form.validity)
    return JSON.stringify(chosen) === JSON.stringify(before) ? stored : chosen
  })

  // The three validity keys are first set to undefined, so a rule that was given up is still
  // named: after a change from renewal to 30 days, `renew` is undefined and `expirationDays` is
  // '30'.
  const definition = computed((): VoucherDefinition => {
    const { name, sessions, description, types, image } = form
    return {
      name,
      sessions: String(sessions ?? ''),
      description: description || undefined,
      image: image || undefined,
      categorySession: types.length > 0 ? types : undefined,
      renew: undefined,
      expirationDate: undefined,
      expirationDays: undefined,
      ...validity.value,
    }
  })

  return { form, definition }
}

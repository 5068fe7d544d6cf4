/*
 * Turns a subscription plan into the values of an editable form, and turns those values back into
 * a trial length and into wording for the professional. A form starts in planFormOf; while it is
 * filled in, clientPaysText describes the price and asks trialOf whether a trial counts, and
 * confirmedPlan repeats the terms as a question. Both wordings depend on firstMonth: an empty
 * string means one price for all payments, anything else a separate first price. Nothing here
 * stores the plan.
 */
import { escaped, moneyText } from '@/records'
import { longestTrial, type SubscriptionPlan } from '@/records/sales'
import { confirmed } from '@/shell/kit'
import { t } from '@/shell/language'
import { trialText } from '@/shell/words/prices'
import { offerFormOf, type OfferForm } from '../offers/offerForm'

/**
 * Adds to the fields shared with other offers those that a plan needs. Name, price and currency,
 * which the functions below also read, come from OfferForm.
 */
export interface PlanForm extends OfferForm {
  /**
   * Months between payments, as text. It is converted with Number where a text needs a count, so
   * '3' leads to the plural wording with 3 months.
   */
  frecuency: string
  /**
   * The price of the first payment, or an empty string if it is the same as the later ones.
   */
  firstMonth: string
  /**
   * Kept apart from the number of days: while this is false, trialOf ignores whatever trialDays
   * holds.
   */
  hasTrial: boolean
  /**
   * Undefined while no number is entered, which trialOf treats as 0 and so as no trial.
   */
  trialDays: number | undefined
}

/**
 * Without a plan, the form starts with monthly payments, no first price and no trial. A stored
 * first price is taken over only if the plan has the given currency, since the same number would
 * mean another amount in a different one. A stored first price of 0 becomes an empty string,
 * because the text '0' would count as a separate first price in the functions below.
 */
export function planFormOf(plan: SubscriptionPlan | undefined, currency: string): PlanForm {
  return {
    ...offerFormOf(plan, currency),
    frecuency: plan?.frecuency ?? '1',
    firstMonth: plan?.currency === currency ? String(plan.firstMonthExtra || '') : '',
    hasTrial: Boolean(plan?.trialPeriod),
    trialDays: plan?.trialPeriod || undefined,
  }
}

/**
 * Returns the days themselves when all conditions hold, because && yields its last operand, and
 * false otherwise. Both limits are included: 1 and longestTrial are valid, while 0 or longestTrial
 * + 1 gives false without any error.
 */
export function trialOf({ hasTrial, trialDays = 0 }: PlanForm): number | false {
  return hasTrial && trialDays >= 1 && trialDays <= longestTrial && trialDays
}

/** Describes what the client pays, with dashes for what is not entered yet. */
export function clientPaysText(form: PlanForm, isNew: boolean): string {
  const { firstMonth, currency, frecuency } = form
  const values = {
    price: moneyText(form.price || '-- ', currency),
    expensivePrice: moneyText(firstMonth, currency),
    count: Number(frecuency),
  }
  // The count decides between singular and plural: '1' gives the wording for each month, '2' the
  // one for every 2 months. The one-price text has no place for expensivePrice, so that value is
  // simply not used there.
  const pays = t(firstMonth ? 'modals.newaddon.CLIENTPAY' : 'modals.newplan.CLIENTPAY', values)
  // A new plan shows its trial in any case; an existing plan shows it only if it has no separate
  // first price.
  const trial = (isNew || !firstMonth) && trialOf(form)
  return trial ? `${pays} - ${trialText(trial)}` : pays
}

/** Shows the terms once more and asks for confirmation, because they can't be changed afterwards. */
export function confirmedPlan({ name, price, firstMonth, frecuency, currency }: PlanForm): Promise<boolean> {
  // The name is escaped because the terms are put into HTML below; an angle bracket in it would
  // otherwise be read as the start of a tag. The price is called amount here, as the CREATE texts
  // expect.
  const values = {
    name: escaped(name.trim()),
    amount: moneyText(price, currency),
    expensivePrice: moneyText(firstMonth, currency),
    count: Number(frecuency),
  }
  const terms = t(firstMonth ? 'modals.newaddon.CREATEXTRA' : 'modals.newaddon.CREATENOEXTRA', values)
  // Has to follow the same condition as the terms, because one reminder speaks of two prices and
  // the other of one.
  const reminder = t(firstMonth ? 'modals.newaddon.REMEMBERSWALEXTRA' : 'modals.newaddon.REMEMBERNOEXTRA')
  // The promise carries the answer, so the caller has to wait for it and create the plan only on
  // true.
  return confirmed({
    title: t('modals.newaddon.CONTINUE'),
    text: `<p>${terms}</p><p><strong>${reminder}</strong></p>`,
    textClass: 'text-start',
    cancel: t('payments.resume.CANCEL'),
    confirm: t('profileprof.complete.CONTINUE'),
  })
}

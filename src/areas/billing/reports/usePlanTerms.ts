import { computed, reactive } from 'vue'
import type { SubscriptionPlan } from '@/records/sales'
import type { PlanTerms, ReportSettings } from '@/records/sales/payments'
import { allOf } from '@/shell/kit'
import { caller, isProfessional, replicas, useSubscription } from '@/shell/live'

export type Term = keyof PlanTerms

/**
 * The terms of the plans that are sold or still paid, as they stand on screen: what was typed, or else what is
 * stored.
 */
export function usePlanTerms() {
  const arrival = allOf([
    useSubscription(() => ['allActiveSubscriptionPlansForProfessional']),
    useSubscription(() => (isProfessional() ? ['plansStillPaid'] : undefined)),
  ])
  const plans = computed(() => replicas.SubscriptionPlans.find({}, { sort: { name: 1 } }))
  const typed = reactive(new Map<string, string>())

  const textOf = ({ _id }: SubscriptionPlan, term: Term) =>
    typed.get(`${_id} ${term}`) ?? caller().professional?.configInform?.[_id]?.[term] ?? ''

  const termsOf = (plan: SubscriptionPlan): PlanTerms => ({
    ...(plan.firstMonthExtra && { colabFirstPrice: textOf(plan, 'colabFirstPrice') }),
    colabPrice: textOf(plan, 'colabPrice'),
    numTask: textOf(plan, 'numTask'),
    numNutriPlan: textOf(plan, 'numNutriPlan'),
  })

  return {
    arrival,
    plans,
    textOf,
    type: ({ _id }: SubscriptionPlan, term: Term, text: string) => typed.set(`${_id} ${term}`, text),
    settings: (): ReportSettings => Object.fromEntries(plans.value.map((plan) => [plan._id, termsOf(plan)])),
  }
}

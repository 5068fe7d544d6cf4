import { lazyPart } from '@/shell/waiting/lazyPart'

export { couponText } from './coupons/words'

/** What the start of a plan costs, for the question before it, and what has come of it. */
export { tellPlanStarted, textOfPlanStart } from './planStart/planStart'

/** `const form = useAutomationForm(() => tag.automations, 'tag')`, `<AutomationFields :form />`, and `form.produce()` to save. */
export { useAutomationForm } from './automations/useAutomationForm'
export const AutomationFields = lazyPart(() => import('./automations/automationFields.vue'))

/** `<SelectTaxes v-model="name" :taxes-receipt />` */
export const SelectTaxes = lazyPart(() => import('./offers/selectTaxes.vue'))

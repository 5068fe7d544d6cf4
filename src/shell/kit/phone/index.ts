/**
 * A phone number with its country, as a field of any form. Its value has the three parts that records keep.
 *
 *     const number = ref<PhoneNumber>({ phone: '600112233', dialCode: '+34', countryCode: 'es' })
 *     <PhoneField v-model="number" :label :invalid-text required />
 */
export { default as PhoneField } from './phoneField.vue'
export type { PhoneNumber } from './phoneNumber'

/**
 * A form field for a phone number with its country. The value has the same three parts as in records.
 *
 *     const number = ref<PhoneNumber>({ phone: '600112233', dialCode: '+34', countryCode: 'es' })
 *     <PhoneField v-model="number" :label :invalid-text required />
 */
export { default as PhoneField } from './phoneField.vue'
export type { PhoneNumber } from './phoneNumber'

export { coverAddress } from './covers'
export { default as CoverPicker } from './coverPicker.vue'

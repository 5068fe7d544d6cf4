export { coverAddress, defaultCovers } from './covers'
export { default as CoverPicker } from './coverPicker.vue'
export { default as LogoCard } from './logoCard.vue'

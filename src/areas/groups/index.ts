export { default as GroupPicture } from './groupPicture.vue'

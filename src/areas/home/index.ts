export { default as CoachCard } from './coachCard.vue'

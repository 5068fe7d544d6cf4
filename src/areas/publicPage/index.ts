export { default as IntegrationsCard } from './marketing/integrationsCard.vue'
export { default as WebPageCard } from './marketing/webPageCard.vue'

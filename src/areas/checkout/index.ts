/** Around what only those can use who accept cards; others see how to begin with it. */
export { default as WithAccount } from './connecting/withAccount.vue'

export { openPaymentsOnboarding } from './connecting/onboarding'

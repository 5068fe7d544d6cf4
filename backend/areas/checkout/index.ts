/*
 * Joins buying and connecting into one area and adds a daily job that pays out balances, skipped
 * without a payment service.
 */
import { job, together } from '@backend/engine'
import { paymentProvider } from '@backend/outside/payments'
import { buying } from './buying'
import { connecting } from './connecting'

const payOutBalances = job({
  every: 'day',
  run(context) {
    if (context.settings.hasPaymentService) paymentProvider(context).payOut()
  },
})

export const checkout = together(buying, connecting, { payOutBalances })

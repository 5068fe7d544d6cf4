import { together } from '@backend/engine'
import { planStart } from './automations/planStart'
import { fees } from './fees'
import { coupons } from './offers/coupons'
import { plans } from './offers/plans'
import { products } from './offers/products'

// prettier-ignore
export const sales = together(
  planStart,
  fees,
  coupons,
  plans,
  products,
)

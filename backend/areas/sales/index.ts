import { together } from '@backend/engine'
import { named } from './automations/named'
import { startPlanOnDate } from './automations/planStart'
import { fees } from './fees'
import { coupons } from './offers/coupons'
import { pagesOfNewDay, pagesOnSale } from './offers/onPage'
import { plans } from './offers/plans'
import { products } from './offers/products'

// prettier-ignore
export const sales = together(
  named,
  { startPlanOnDate },
  fees,
  coupons,
  plans,
  products,
  { pagesOnSale, pagesOfNewDay },
)

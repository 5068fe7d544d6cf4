/*
 * Joins the groups of billing methods, from the account and the plans to receipts, reports and
 * subscriptions, into one value, so that they can be imported together.
 */
import { together } from '@backend/engine'
import { books } from './account/books'
import { managing } from './account/managing'
import { changing } from './plan/changing'
import { offering } from './plan/offering'
import { payments } from './plan/payments'
import { starting } from './plan/starting'
import { receipts } from './receipts'
import { reports } from './reports/reports'
import { subscriptions } from './subscriptions/subscriptions'

export const billing = together(
  books,
  managing,
  changing,
  offering,
  payments,
  starting,
  receipts,
  reports,
  subscriptions,
)

/*
 * Joins the separate groups of business methods, from client counts to service figures, into the
 * one object exported here.
 */
import { together } from '@backend/engine'
import { clientCounts } from './clients/counts'
import { clientFinders } from './clients/finders'
import { balance } from './finance/balance'
import { offers } from './finance/offers'
import { receipts } from './finance/receipts'
import { service } from './service'

export const business = together(clientCounts, clientFinders, balance, offers, receipts, service)

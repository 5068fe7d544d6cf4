/*
 * Joins the area's methods, its renewal functions and its publication into a single export.
 */
import { together } from '@backend/engine'
import { renewMissed, renewVoucher } from './giving'
import { managing } from './managing'
import { voucherOrigins } from './origins'
import { redeeming } from './redeeming'

export const vouchers = together(managing, redeeming, { renewMissed, renewVoucher, voucherOrigins })

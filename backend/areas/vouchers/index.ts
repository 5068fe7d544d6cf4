import { together } from '@backend/engine'
import { renewVoucher } from './giving'
import { managing } from './managing'
import { voucherOrigins } from './origins'
import { redeeming } from './redeeming'

export const vouchers = together(managing, redeeming, { renewVoucher, voucherOrigins })

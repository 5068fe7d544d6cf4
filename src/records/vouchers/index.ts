export * from './redemptions'
export * from './renewal'
export * from './states'
export * from './voucher'

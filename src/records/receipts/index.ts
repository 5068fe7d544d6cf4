export * from './receipt'
export * from './totals'

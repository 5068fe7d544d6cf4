export * from './landing'
export * from './marketing'
export * from './pixels'

export * from './landing'
export * from './pixels'

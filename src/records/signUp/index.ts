export * from './leads'
export * from './legal'
export * from './questions'
export * from './registration'

export * from './account'
export * from './client'
export * from './guest'
export * from './professional'

export * from './analytics'
export * from './crm'
export * from './services'
export * from './supportProfile'

export * from './automations'
export * from './link'
export * from './offers'
export * from './startDay'

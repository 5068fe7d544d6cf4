export * from './board'
export * from './endRules'
export * from './program'
export * from './tasks'

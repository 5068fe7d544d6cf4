export * from './comments'
export * from './history'
export * from './result'
export * from './sets'
